/*
 * Lays out the form for a newcomer without keeping any of the typed values itself. The values come
 * in as one object, and each field reports its change to the caller, whose next render shows it.
 */
import type { ReactElement } from 'react';
import { Card } from '@/components/Card';
import { PlainTextField } from '@/components/fields/PlainTextField';
import { GenderField } from '@/features/member/GenderField';
import { RelationFields } from '@/features/memberDetails/RelationFields';
import { useStrings } from '@/Store/useStrings';
import { DocumentFields } from '@/screens/beneficiary/idDocument/DocumentFields';
import { useDocumentTypes } from '@/screens/beneficiary/idDocument/useDocumentTypes';
import type { BenMemberRecord, Maybe } from '@/settings/records';
import type { Typed } from './newcomer';

interface Props {
  typed: Typed;
  /**
   * Receives only the fields that changed, for example just the name. The caller has to merge them
   * into the rest, or the other details would be lost.
   */
  change: (change: Partial<Typed>) => void;
  /** The state of the family. It decides which documents are accepted. */
  stateCode: BenMemberRecord['stateCode'];
  schemecode: Maybe<string>;
}

/** The fields for the details of a newcomer, and for a document that proves them. */
export function NewcomerCard({ typed, change, stateCode, schemecode }: Props): ReactElement {
  const strings = useStrings();
  // The accepted documents depend on the family's state, the scheme and the process, so all three
  // go into the request.
  const types = useDocumentTypes({
    state_code: stateCode,
    scheme_code: schemecode,
    process: 'add member',
  });
  return (
    <Card title={strings.newMemberDetails}>
      <PlainTextField
        setText={(name) => change({ name })}
        text={typed.name}
        title={strings.memberName}
      />
      <GenderField gender={typed.gender} setGender={(gender) => change({ gender })} />
      <RelationFields person={typed} setPerson={change} />
      <DocumentFields change={change} paper={typed} types={types} />
    </Card>
  );
}
