import { queryOptions, useMutation, useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { lastingList, listOf, type ServerList } from '@/components/fields/serverList';
import { useAppState } from '@/Store/store';
import { type CallFailure, Obstacle, orNone } from '@/services/failures';
import { once, queryClient, staysOpen } from '@/services/queries';
import type { BeneficiarySearchRecord, PincodeEntry } from '@/services/replies/hospitalReplies';
import type { SentCodeReply } from '@/services/replies/mobileReplies';
import { riru } from '@/services/riru';
import { pincode as wholePincode } from '@/settings/patterns';
import type { Maybe } from '@/settings/records';
import { blank, changed, type Form } from './form';
import { type Registration, registrationRequest } from './request';

/** What the alert says if an attendant's mobile number is refused. The keys are the server's own messages. */
const refusals: Readonly<Record<string, string>> = {
  'User is already existing.Please Login': 'Please try with new number',
  "Operator's mobile number can't be used while registering patient":
    "Operator's mobile number can't be used while registering patient",
};

/**
 * Gives a refusal the alert that belongs to it. The server sends its message either in `error` or directly in the body.
 */
function explained(error: unknown): unknown {
  const { message, data } = error as Partial<CallFailure>;
  const own = (data as Maybe<{ message?: unknown }>)?.message;
  const words = refusals[String(own ?? message)];
  return words === undefined ? error : new Obstacle('ERROR', words, { button: 'Ok' });
}

/** The query for the places that a pincode serves. */
const placesAt = (pincode: string) =>
  queryOptions({
    ...lastingList,
    queryKey: ['pincode', pincode],
    queryFn: () => riru.getDataFromPincode({ pincode }).catch(orNone<PincodeEntry[]>([])),
    meta: { ...staysOpen, alert: false, overlay: false },
  });

export interface PatientForm {
  form: Form;
  /** Whether anything was typed or chosen. A text that a field has refused counts too, although `form` doesn't hold it. */
  isTouched: boolean;
  change: (change: Partial<Form>) => void;
  /** The places that the typed pincode serves. */
  places: ServerList<PincodeEntry>;
  askCode: () => void;
  /** The answer of the call that has sent a code to the attendant; undefined if no code is expected. */
  code: SentCodeReply | undefined;
  forgetCode: () => void;
  register: () => void;
  isRegistered: boolean;
}

/** Holds what is typed for a registration, and sends it. */
export function useRegistration(
  patient: BeneficiarySearchRecord,
  proof: Registration['proof'],
): PatientForm {
  const currentUserRole = useAppState('currentUserRole');
  const decryptResponse = useAppState('decryptResponse');
  const { transactionid } = useAppState('validateResponse');
  const [form, setForm] = useState(blank);
  const [isTouched, setTouched] = useState(false);
  const { isCardAddress, pincode, mobile } = form;
  const places = listOf(
    useQuery({
      ...placesAt(pincode),
      enabled: !isCardAddress && wholePincode.test(pincode),
    }),
  );
  const checking = useMutation({
    mutationFn: () =>
      riru
        .mobileCheckRiru({ transactionid, mobileNumber: mobile, forgotPasswordflag: '' })
        .catch((error) => Promise.reject(explained(error))),
    meta: { ...staysOpen, button: 'Ok' },
  });
  const registering = useMutation({
    mutationFn: async () => {
      // The address gets its state and district from the places of the pincode. If they are still loading, the
      // registration waits for them. If they can't be loaded, it goes out without them.
      const served = places.isLoading
        ? await queryClient.query(placesAt(pincode)).catch(() => [])
        : places.items;
      return riru.registerBeneficiary(
        registrationRequest(
          { form, patient, proof, places: served },
          { currentUserRole, decryptResponse },
          new Date(),
        ),
      );
    },
    meta: staysOpen,
  });
  return {
    form,
    isTouched,
    change: (change) => {
      setTouched(true);
      setForm((now) => changed(now, change));
    },
    places,
    askCode: once(() => checking.mutate()),
    code: checking.data,
    forgetCode: checking.reset,
    register: once(() => registering.mutate()),
    isRegistered: registering.isSuccess,
  };
}
