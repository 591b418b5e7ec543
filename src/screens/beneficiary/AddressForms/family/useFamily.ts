import { useState } from 'react';
import { missingIn } from '@/components/fields/MissingInfo';
import { matchOf, newFamilyHead, nobody } from '@/features/demographicMatch/rules';
import { useDemographicMatch } from '@/features/demographicMatch/useDemographicMatch';
import { useStrings } from '@/Store/useStrings';
import { useDocumentTypes } from '@/screens/beneficiary/idDocument/useDocumentTypes';
import type { NewFamilyEligibilityRecord } from '@/screens/beneficiary/newFamily';
import { familyGaps, isOther, nothingTyped, type PrimaryMember, titlesOf } from './rules';
import { useFurtherMembers } from './useFurtherMembers';

/**
 * The members of a new family: the head, whom the screen calls the primary member, and any others. `head` is the
 * Aadhaar number of the accepted e-KYC.
 */
export function useFamily(
  {
    stateCode: { stateCode },
    schemeCode: { schemecode },
  }: Pick<NewFamilyEligibilityRecord, 'stateCode' | 'schemeCode'>,
  head: string,
) {
  const strings = useStrings();
  const [described, setDescribed] = useState(nobody);
  const demographics = useDemographicMatch({
    described,
    setDescribed,
    problem: isOther({ ...described, head }) ? strings.notTheHead : undefined,
  });
  const [typed, setTyped] = useState(nothingTyped);
  const documentTypes = useDocumentTypes({
    state_code: stateCode,
    scheme_code: schemecode,
    process: 'add member',
  });
  const members = useFurtherMembers(head);

  const match = matchOf(described);
  const { relation } = described;
  const { pincode, document, attachment } = typed;
  const titles = titlesOf(strings);
  const missingOfHead = missingIn(familyGaps, { ...typed, ...described, head }).map(
    (field) => titles[field],
  );
  const missing = [...missingOfHead, ...members.missing];
  return {
    demographics,
    typed,
    change: (part: Partial<PrimaryMember>): void => setTyped((now) => ({ ...now, ...part })),
    documentTypes,
    members,
    /** Further members can be added once nothing is missing for the head. */
    takesOthers: members.isOpen || missingOfHead.length === 0,
    /** What the user still has to fill in or correct before the family can be enrolled. */
    missing,
    /** The family's part of the request. Undefined while something is missing. */
    entries:
      match && relation && document && missing.length === 0
        ? {
            relation,
            aadhaar: match.aadhaar,
            hodMemberDtls: newFamilyHead(match, relation, pincode),
            otherMemberDtls: members.entries,
            document: { doc_id: document.doc_id, attachment },
          }
        : undefined,
  };
}

export type Family = ReturnType<typeof useFamily>;
