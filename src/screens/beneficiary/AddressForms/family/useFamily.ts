import { useState } from 'react';
import { missingIn } from '@/components/fields/MissingInfo';
import { newFamilyHead } from '@/features/demographicMatch/rules';
import { useDemographicMatch } from '@/features/demographicMatch/useDemographicMatch';
import { useStrings } from '@/Store/useStrings';
import { useDocumentTypes } from '@/screens/beneficiary/idDocument/useDocumentTypes';
import type { NewFamilyEligibilityRecord } from '@/screens/beneficiary/newFamily';
import { familyGaps, nothingTyped, type PrimaryMember, titlesOf } from './rules';
import { useFurtherMembers } from './useFurtherMembers';

/** Who belongs to a new family: the primary member, who proves it by a document, and any others. */
export function useFamily({
  stateCode: { stateCode },
  schemeCode: { schemecode },
}: Pick<NewFamilyEligibilityRecord, 'stateCode' | 'schemeCode'>) {
  const demographics = useDemographicMatch();
  const [typed, setTyped] = useState(nothingTyped);
  const documentTypes = useDocumentTypes({
    state_code: stateCode,
    scheme_code: schemecode,
    process: 'add member',
  });
  const members = useFurtherMembers();

  const { claim, match } = demographics;
  const { relation, pincode, document, attachment } = typed;
  const titles = titlesOf(useStrings());
  const missing = missingIn(familyGaps, { ...typed, claim, match }).map((field) => titles[field]);
  return {
    demographics,
    typed,
    change: (part: Partial<PrimaryMember>): void => setTyped((now) => ({ ...now, ...part })),
    documentTypes,
    members,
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
