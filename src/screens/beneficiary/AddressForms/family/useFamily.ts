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
 * Who belongs to a new family: the primary member, who proves it by a document, and any others. `head`: the number by
 * which the primary member has proved who they are.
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
    /** Others follow once the primary member is complete. */
    takesOthers: members.isOpen || missingOfHead.length === 0,
    /** What keeps the family from being enrolled. */
    missing,
    /** What the request takes of the family, once nothing is missing. */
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
