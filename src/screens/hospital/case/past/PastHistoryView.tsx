/*
 * Shows one earlier case of a patient, with the patient's details, the claim, the filled forms and
 * the log. The case id in the route drives all the queries: the claim is asked for by the whole
 * id, the rest by the registration id cut from its end. The answers go to `PastCase`, partly as
 * queries and partly as finished sections.
 */
import { useQuery } from '@tanstack/react-query';
import { type ReactElement, useState } from 'react';
import type { ScreenProps } from '@/app/routes';
import { Answer } from '@/components/Answer';
import { RowList } from '@/features/caseRows/RowList';
import { CasePatient, pastDetails } from '../CasePatient';
import * as ask from '../facts/queries';
import { ReadOnlyForms } from '../forms/ReadOnlyForms';
import { pastLogRow } from '../rows/rowKinds';
import { PastCase } from './PastCase';

/** An earlier case of a hospital's patient. */
export function PastHistoryView({
  navigation,
  route,
}: ScreenProps<'PastHistoryView'>): ReactElement {
  const { caseid } = route.params.selectedPastHistoryDetail;
  // The part after the last slash is taken: 'A/12/77' gives '77', and an id without a slash stays
  // whole.
  const registrationid = String(caseid ?? '')
    .split('/')
    .at(-1);
  const person = useQuery(ask.person(registrationid));
  const image = person.data?.image;
  // The photo needs `image` from the person's reply, so this query stays idle until then, and for
  // good if the reply names no image.
  const photo = useQuery({ ...ask.photo(registrationid, image), enabled: Boolean(image) });
  const claim = useQuery(ask.claimView(caseid));
  const log = useQuery(ask.log(registrationid));
  const forms = useQuery(ask.filledForms(registrationid));
  const fold = useState(0);
  return (
    <PastCase
      caseid={caseid}
      claim={claim}
      forms={<Answer query={forms}>{(filled) => <ReadOnlyForms forms={filled} />}</Answer>}
      head={
        <CasePatient
          details={pastDetails}
          person={person.data}
          photo={photo.data}
          registrationid={registrationid}
        />
      }
      log={
        <Answer query={log}>
          {(entries) => <RowList fold={fold} kind={pastLogRow} records={entries} />}
        </Answer>
      }
      navigation={navigation}
      needed={[person]}
      title="Past History"
    />
  );
}
