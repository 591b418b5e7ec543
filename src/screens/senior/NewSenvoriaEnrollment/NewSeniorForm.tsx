/*
 * Supplies the shared form `SeniorDetails` with what is particular to a senior citizen who is on
 * no list: the family, the declaration and their own relation. The family is state of this
 * component and is changed through `FamilySection`. It becomes part of an enrolment only when
 * `enrolee` is called. Until the family is ticked as complete, one gap is reported to
 * `SeniorDetails`.
 */
import { type ReactElement, useState } from 'react';
import { Card } from '@/components/Card';
import { useStateNamed } from '@/features/area/useAreaLists';
import { seniorOtherMember } from '@/features/demographicMatch/rules';
import { useRelations } from '@/features/memberDetails/useRelations';
import { useAppState } from '@/Store/store';
import { useStrings } from '@/Store/useStrings';
import { EkycDetailsView } from '@/screens/senior/enrolment/EkycDetailsView';
import { newSenior, type SeniorEnrolment } from '@/screens/senior/enrolment/enrolees';
import { SeniorDetails } from '@/screens/senior/enrolment/SeniorDetails';
import { aesUtil } from '@/services/ciphers';
import { fillText } from '@/settings/helpers';
import { type Declaration, declaredAs } from './declaration';
import { FamilySection } from './FamilySection';
import { noFamily } from './family';

interface Props extends Pick<SeniorEnrolment, 'identity' | 'ekyc'> {
  declaration: Declaration;
}

/**
 * The form for a senior citizen who is on no list of the scheme. They are the head of the family that is enrolled with
 * them.
 */
export function NewSeniorForm({ identity, ekyc, declaration }: Props): ReactElement {
  const strings = useStrings();
  // Goes into the encryption of each member's Aadhaar number, together with the number itself.
  const login = useAppState('validateResponse').transactionid ?? '';
  // Loaded once for two uses. `FamilySection` offers the list for the members, and the senior
  // citizen's own relation is looked up in it by the name SELF or self. If the list has neither,
  // that relation is undefined.
  const relations = useRelations();
  const [family, setFamily] = useState(noFamily);
  const { members, isComplete } = family;
  // `Promise.all` keeps the order of the members, whichever encryption ends first. If one of them
  // fails, the call to `enrolee` fails as a whole, so no enrolment is built that lacks a member.
  return (
    <SeniorDetails
      ekyc={ekyc}
      enrolee={async () =>
        newSenior({
          others: await Promise.all(
            members.map(async (member) =>
              seniorOtherMember(
                member,
                member.relation,
                await aesUtil.encrypt(login, member.aadhaar),
              ),
            ),
          ),
          declared: declaredAs(declaration),
        })
      }
      family={{
        fields: (
          <FamilySection
            family={family}
            own={identity.aadhaar}
            relations={relations}
            setFamily={setFamily}
          />
        ),
        missing: isComplete
          ? []
          : [fillText(strings.tickFamilyNote, { note: strings.declareFamilyNote })],
        isBegun: isComplete || members.length > 0,
      }}
      home={{ states: useStateNamed(ekyc.state) }}
      identity={identity}
      mobileTitle={strings.benMobileNumber}
      relation={relations.items.find(({ relationname }) =>
        ['SELF', 'self'].includes(relationname ?? ''),
      )}
    >
      <Card title={strings.ekycDetails}>
        <EkycDetailsView ekycData={ekyc} />
      </Card>
    </SeniorDetails>
  );
}
