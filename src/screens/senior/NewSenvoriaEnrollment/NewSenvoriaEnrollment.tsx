import { type ReactElement, useState } from 'react';
import type { ScreenProps } from '@/app/routes';
import { SeniorPage } from '@/screens/senior/enrolment/SeniorPage';
import { useSeniorEkyc } from '@/screens/senior/enrolment/useSeniorEkyc';
import type { EkycDetails } from '@/services/replies/enrolmentReplies';
import { constants } from '@/settings/constants';
import { DeclarationSheet } from './DeclarationSheet';
import { undeclared } from './declaration';
import { NewSeniorForm } from './NewSeniorForm';

/** Refuses people whose state takes no part in the scheme. The servers check only the age. */
const outsideScheme = ({ state }: EkycDetails): string | undefined =>
  constants.noneActiveStateList.some((name) => name === state?.toUpperCase())
    ? `Sorry, your card cannot be made as your State ${state} does not presently participate in the REVOZ scheme.`
    : undefined;

/** The values that the servers expect for a person who is on no list, whatever their state is. */
const nowhere = { stateCode: '9', familyId: '', memberId: '' };

/** Enrols a senior citizen who is on no list of the scheme, and their family with them. */
export function NewSenvoriaEnrollment({
  navigation,
  route,
}: ScreenProps<'NewSenvoriaEnrollment'>): ReactElement {
  const ekyc = useSeniorEkyc({
    place: nowhere,
    number: { entry: 'masked', known: route.params.aadhaar },
    bar: outsideScheme,
  });
  const { exchange, senior } = ekyc;
  const { mode } = exchange.state;
  const [declaration, setDeclaration] = useState(undeclared);
  return (
    <SeniorPage ekyc={ekyc} name={senior?.ekyc.name ?? ''} navigation={navigation}>
      <DeclarationSheet
        declaration={declaration}
        onCancel={() => mode && exchange.choose(mode)}
        onProceed={ekyc.agree}
        open={ekyc.isAsked}
        setDeclaration={setDeclaration}
      />
      {senior && <NewSeniorForm {...senior} declaration={declaration} />}
    </SeniorPage>
  );
}
