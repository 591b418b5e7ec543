/*
 * Holds the state of a grievance form and works out the rest from it on each render. The reducer
 * keeps what was typed and the card's record; the queries add lists, each asked for once the
 * choice before it is found. Typed values, rows found on the lists and values known from servers
 * are then laid over each other in that order, and the result decides which fields are open and
 * what is registered. The hooks run in a fixed order because later ones need earlier results:
 * gender, nature, home place, then the entity reported.
 */
import { skipToken, useMutation, useQuery } from '@tanstack/react-query';
import { useReducer, useState } from 'react';
import type { Routes } from '@/app/routes';
import { useAppState } from '@/Store/store';
import { aesUtil } from '@/services/ciphers';
import { once } from '@/services/queries';
import { zelvo } from '@/services/zelvo';
import { entriesOf, recordOf } from '@/settings/helpers';
import type { Identifier, Maybe } from '@/settings/records';
import { traitsOf } from '@/settings/schemes';
import {
  blank,
  type Form,
  type FormEvent,
  type Retrieved,
  type Row,
  reduce,
  type Values,
} from './form';
import { fingerprint, type Grievance, registrationRequest, textOf } from './grievance';
import { type Deciders, type FieldKey, isOpen } from './grievanceFields';
import { accused } from './ids';
import { interruptedForm, useInterruption } from './interrupted';
import {
  caseQuestion,
  filerIn,
  givenByCard,
  givenByCase,
  hospitalIn,
  hospitalRows,
  idOf,
} from './known';
import {
  chosenIn,
  formCall,
  type Place,
  type RowList,
  useLookUp,
  usePlace,
  useRows,
  useStates,
} from './lists';

type Opened = NonNullable<Routes['RegisterGrievance']>;

const isCapf = ({ selectedMasterScheme }: Opened): boolean =>
  traitsOf(selectedMasterScheme?.labelCd).hasForces;

interface PetitionerQuestion {
  selectedScheme: Maybe<Identifier>;
  /** The kind of petitioner. It is missing while this isn't known yet. */
  grievanceBy: Maybe<Identifier>;
  isHysterectomy: boolean;
}

/** The types of petitioner that a scheme has for the person who files. For a hysterectomy it may have other types. */
function usePetitionerType({
  selectedScheme,
  grievanceBy,
  isHysterectomy,
}: PetitionerQuestion): RowList {
  const usual = { selectedScheme, grievanceBy };
  // For the scheme REVOZ this asks about `REVOZ-HYSTERECTOMY`. The question is part of the query
  // key, so the usual and the special answers are kept apart.
  const special = { selectedScheme: `${selectedScheme}-HYSTERECTOMY`, grievanceBy };
  const usuals = useRows({
    key: ['petitionerType', usual],
    ask: Boolean(grievanceBy) && (async () => [await zelvo.getSchemeGrievByMpgIdV2(usual)]),
  });
  const specials = useRows({
    key: ['petitionerType', special],
    ask: isHysterectomy && Boolean(grievanceBy) && (() => zelvo.findPetitionerTypes(special)),
  });
  // The usual types stay while the special ones load, so the choices below them don't vanish in
  // between. An empty special answer means that the scheme has no types of its own for this.
  if (!isHysterectomy || specials.isLoading || specials.isEmpty) {
    return usuals;
  }
  // If the special types can't be loaded, the form goes on with the usual ones. The person can still ask again.
  return specials.items.length > 0
    ? specials
    : { ...usuals, retry: usuals.retry ?? specials.retry };
}

/** The types of the petitioner and of the grievance. Each list depends on what was chosen in the list before it. */
function useNature({ typed }: Form, opened: Opened, isHysterectomy: boolean) {
  const scheme = opened.selectedMasterScheme;
  const selectedScheme = scheme?.labelValue;
  const filers = useRows({
    key: ['filers', selectedScheme],
    ask: Boolean(selectedScheme) && (() => zelvo.getGrievByLookupValues({ selectedScheme })),
  });
  // Until the rows have come there is no filer, so `grievanceBy` is missing and the petitioner
  // types aren't asked for.
  const filer = filerIn(filers.items, {
    isCapf: isCapf(opened),
    scheme: opened.selectedScheme,
    member: opened.Beninfo,
  });
  const petitionerTypes = usePetitionerType({
    selectedScheme,
    grievanceBy: filer?.labelValue,
    isHysterectomy,
  });
  // The person doesn't choose this one: the first row counts, and its `labelId` leads to the
  // grievance types.
  const [petitionerType] = petitionerTypes.items;
  const schemegrievByMpgId = petitionerType?.labelId;
  const types = useRows({
    key: ['types', schemegrievByMpgId],
    ask: petitionerType && (() => zelvo.getGrievanceTypesofGB({ schemegrievByMpgId })),
  });
  // The typed choice counts only while it is on the current list. If another petitioner type
  // brings a list without it, `type` is undefined, the sub-types are no longer asked for, and
  // everything below falls away with them.
  const type = chosenIn(types, typed.grievanceType);
  const grievanceTypeId = type?.labelId;
  const subTypes = useRows({
    key: ['subTypes', grievanceTypeId],
    ask: Boolean(grievanceTypeId) && (() => zelvo.getGrievanceSubTypes({ grievanceTypeId })),
  });
  const subType = chosenIn(subTypes, typed.grievanceSubType);
  const gtgstMpgId = subType?.labelId;
  const againsts = useRows({
    key: ['against', gtgstMpgId],
    ask:
      Boolean(gtgstMpgId) && (async () => [await zelvo.getGrievanceAgainstValue({ gtgstMpgId })]),
  });
  // The petitioner's field shows the list that can be retried: the petitioner types if they have a
  // retry, otherwise the filers that they depend on. The entity's type is the same row as what the
  // grievance is against.
  return {
    lists: {
      petitionerType: petitionerTypes.retry ? petitionerTypes : filers,
      grievanceType: types,
      grievanceSubType: subTypes,
      grievanceAgainst: againsts,
    },
    values: {
      scheme,
      petitionerType,
      grievanceType: type,
      grievanceSubType: subType,
      grievanceAgainst: againsts.items[0],
      entityType: againsts.items[0],
    },
  };
}

/** The list of entities that a grievance may be against. Hospitals are listed by district. */
function useEntities(against: number, { state, district }: Place): RowList {
  // Without a place these are the text "undefined", but that reaches only the query key. The call
  // waits for a district, and a district is found only on a list loaded for a state.
  const statecode = String(state?.labelCd);
  const districtcode = String(district?.labelCd);
  const hospitals = useRows({
    key: ['hospitals', statecode, districtcode],
    ask:
      against === accused.hospital &&
      district &&
      (async () =>
        hospitalRows(await zelvo.getHospitalsByStateDistrict({ statecode, districtcode }))),
    meta: formCall,
  });
  const agencies = useLookUp('(ISA)/TPA Name', against === accused.supportAgency);
  const callCentres = useLookUp('CALL_CENTRE', against === accused.callCentre);
  // `against` is NaN until the last list of the nature has loaded. NaN matches no key below, so
  // the field gets this list, which is neither loading nor empty.
  const none = { items: [], isLoading: false, isEmpty: false, retry: undefined };
  const lists: Readonly<Record<number, RowList>> = {
    [accused.supportAgency]: agencies,
    [accused.hospital]: hospitals,
    [accused.callCentre]: callCentres,
  };
  return lists[against] ?? none;
}

interface Reported {
  form: Form;
  opened: Opened;
  states: RowList;
  /**
   * The petitioner's own place. Its state goes into the question about the last case; the entity's
   * place is worked out separately.
   */
  home: Place;
  against: number;
}

/**
 * The entity that a grievance is against. If it is a hospital, what is known of the petitioner's last case is added.
 */
function useReported({ form: { typed }, opened, states, home, against }: Reported) {
  const asked = caseQuestion({
    isCapf: isCapf(opened),
    member: opened.Beninfo,
    against,
    schemeID: textOf(typed.schemeID),
    stateCode: home.state?.labelCd,
  });
  const { data } = useQuery({
    queryKey: ['grievance', 'case', asked],
    queryFn: asked ? () => zelvo.getCasestatusInfo(asked) : skipToken,
    meta: formCall,
  });
  // If the person says that the hospital's details are wrong, the answer is ignored but not
  // dropped. The place, the hospital and the case values fall back to what was typed, and another
  // answer brings them back under the same query key.
  const information = typed.isHospitalDetailsCorrect === 'No' ? undefined : data;
  // The order matters: the case names the place, the place decides which hospitals are loaded, and
  // only on that list can the case's hospital be found.
  const place = usePlace({
    states,
    typed: { state: typed.EntityState, district: typed.EntityDistrict },
    known: { state: information?.hospStName, district: information?.hospDistName },
  });
  const entities = useEntities(against, place);
  const hospital = hospitalIn(entities.items, information);
  return {
    lists: { EntityState: states, EntityDistrict: place.districts, entityName: entities },
    values: {
      EntityState: place.state,
      EntityDistrict: place.district,
      entityName: hospital ?? chosenIn(entities, typed.entityName),
    },
    given: {
      ...givenByCase(information),
      ...(place.given.state && { EntityState: place.state }),
      ...(place.given.district && { EntityDistrict: place.district }),
      ...(hospital && { entityName: hospital }),
    },
  };
}

/**
 * Loads the record of a card and hands it to `keep`. The same pass phrase encrypts the card's id
 * on the way out and decrypts the mobile number on the way back.
 */
function useRetrieval(stateCode: string, keep: (retrieved: Retrieved) => void) {
  const { transactionid } = useAppState('validateResponse');
  const passPhrase = String(transactionid);
  return useMutation({
    mutationFn: async (schemeID: string): Promise<Retrieved> => {
      const record = await zelvo.zelvoBeneficiaryInfo({
        uuid: await aesUtil.encrypt(passPhrase, schemeID),
        rationCardDetails: { stateCode },
      });
      const { beneficiaryDetails, district } = recordOf(record);
      const { familySearchDetails } = recordOf(beneficiaryDetails);
      // Only the first member of the first family is used. If there is none, the result still
      // carries its `schemeID` with no member, which is how `isNobody` can tell an empty answer
      // from a question not yet asked.
      const [family] = entriesOf(recordOf(familySearchDetails).family);
      const [member] = entriesOf(family?.familyMember);
      const sealed = member?.mobileNumber;
      // A number that can't be decrypted must not cost the whole record, so it becomes empty, as
      // does anything but exactly ten digits. `givenByCard` leaves an empty number out, and the
      // person can type one.
      const mobile = sealed ? await aesUtil.decrypt(passPhrase, sealed).catch(() => '') : '';
      return {
        schemeID,
        member,
        mobile: /^\d{10}$/.test(mobile) ? mobile : '',
        district: recordOf(district).label,
      };
    },
    onSuccess: keep,
    meta: formCall,
  });
}

/** A grievance until it is sent: what the person does, what the servers know, and what follows from both. */
export function useGrievance(opened: Opened) {
  const { Beninfo: member } = opened;
  // Read once, at the first render. Later renders must not bring the interrupted form back over
  // newer input.
  const [interrupted] = useState(() => interruptedForm(member));
  const [form, apply] = useReducer(reduce, interrupted ?? blank);
  const [isTouched, setTouched] = useState(interrupted !== undefined);
  // Every event except `reset` and `clearCard` marks the form as touched, a retrieved card
  // included. `clearCard` leaves the mark as it was.
  const dispatch = (event: FormEvent): void => {
    if (event.type === 'reset') {
      setTouched(false);
    } else if (event.type !== 'clearCard') {
      setTouched(true);
    }
    apply(event);
  };
  // The fingerprint of the grievance as last previewed, compared below with the current one. Any
  // change that alters the fingerprint asks for a new preview.
  const [previewed, setPreviewed] = useState('');
  const { typed, retrieved, caseType } = form;

  const card = givenByCard(retrieved);
  const gender = textOf(card.gender ?? typed.gender);
  // The gender on the card goes before the typed one, so an earlier "Yes" has no effect once the
  // gender is not "Female".
  const isHysterectomy = gender === 'Female' && typed.isCaseHysterectomy === 'Yes';
  const nature = useNature(form, opened, isHysterectomy);
  const against = idOf(nature.values.grievanceAgainst);

  const states = useStates();
  const home = usePlace({
    states,
    typed: { state: typed.state, district: typed.district },
    known: { district: retrieved?.member && retrieved.district },
  });
  const filer = usePlace({
    states,
    typed: { state: typed.filerState, district: typed.filerDistrict },
  });
  const reported = useReported({ form, opened, states, home, against });

  const lists: Partial<Record<FieldKey, RowList>> = {
    ...nature.lists,
    state: states,
    district: home.districts,
    filerState: states,
    filerDistrict: filer.districts,
    ...reported.lists,
    categoryofEnquiry: useLookUp('Category_of_Enquiry', caseType === 'Enquiry'),
    numberOfLivingChildren: useLookUp('Number of living Children', isHysterectomy),
    socioEconomicStatus: useLookUp('Socio economic status', isHysterectomy),
    education: useLookUp('Education', isHysterectomy),
    distanceFromHospital: useLookUp('Distance from hospital', isHysterectomy),
  };
  // What the servers know. A key that is set here also makes `isGiven` true for its field.
  const given: Values = {
    ...card,
    ...reported.given,
    ...(home.given.district && { district: home.district }),
  };
  // The order of the spreads is the order of precedence. Rows found on lists come after `typed`,
  // so a choice that has left its list is overwritten with undefined instead of being sent. What
  // the servers know comes last.
  const values: Values = {
    ...typed,
    ...nature.values,
    state: home.state,
    district: home.district,
    filerState: filer.state,
    filerDistrict: filer.district,
    ...reported.values,
    ...given,
  };

  // Built from `values` where a server may know the answer: a discharge date from the case sets
  // `isPatientInHospital` to "No" even if the person typed something else.
  const by: Deciders = {
    isCapf: isCapf(opened),
    caseType,
    isForOther: form.isForOther,
    petitionerType: idOf(nature.values.petitionerType),
    type: idOf(nature.values.grievanceType),
    subType: idOf(nature.values.grievanceSubType),
    against,
    gender,
    isHysterectomy,
    isInHospital: textOf(values.isPatientInHospital),
    children: (values.numberOfLivingChildren as Maybe<Row>)?.labelCd,
  };
  const schemeID = textOf(typed.schemeID);
  // The record counts only for the id that it was asked for. After 1234 is changed to 1235 it no
  // longer does, and `hasMember` and `isNobody` are both false.
  const isRetrieved = retrieved !== undefined && retrieved.schemeID === schemeID;
  const grievance: Grievance = {
    by,
    values,
    isRetrieved,
    ...(form.document && { document: form.document }),
    ...(form.recording && { recording: form.recording }),
  };

  // The same rule as in `caseQuestion`: 91 whenever `isCapf` holds, whatever state was chosen.
  const stateCode = by.isCapf ? '91' : String(home.state?.labelCd);
  const retrieval = useRetrieval(stateCode, (found) =>
    dispatch({ type: 'retrieved', retrieved: found }),
  );
  const registration = useMutation({
    mutationFn: () => zelvo.registerGrievance(registrationRequest(grievance)),
    meta: formCall,
  });
  // The form is handed over only while it is touched and unsent. After a successful registration
  // it must not come back, or the same grievance could be filed twice.
  useInterruption(member, isTouched && !registration.isSuccess ? form : undefined);
  const seen = fingerprint(grievance);
  return {
    form,
    /**
     * Whether anything was typed or chosen since the form was last reset. A text that a field has refused counts too,
     * although `form` doesn't hold it.
     */
    isTouched,
    dispatch,
    grievance,
    lists,
    isOpen: (key: FieldKey) => isOpen(key, by),
    isGiven: (key: FieldKey) => given[key] !== undefined,
    hasMember: isRetrieved && Boolean(retrieved.member),
    isNobody: isRetrieved && !retrieved.member,
    retrieve: once(() => retrieval.mutate(schemeID)),
    isPreviewed: previewed === seen,
    markPreviewed: () => setPreviewed(seen),
    register: once(() => registration.mutate()),
    isRegistered: registration.isSuccess,
    /** The number of the new grievance, if the server has sent one. */
    ugn: registration.data,
  };
}

export type GrievanceForm = ReturnType<typeof useGrievance>;
