import { useMutation } from '@tanstack/react-query';
import { missingIn } from '@/components/fields/MissingInfo';
import { isUnused, UsedNumber } from '@/features/aadhaarExchange/calls';
import { store } from '@/Store/store';
import { useStrings } from '@/Store/useStrings';
import { showAlert } from '@/services/alerts';
import { CallFailure } from '@/services/failures';
import { kwyx } from '@/services/kwyx';
import { once } from '@/services/queries';
import type { Relation } from '@/services/replies/enrolmentReplies';
import {
  type Described,
  demographicRequest,
  gapText,
  hasCard,
  isRefuted,
  type Match,
  matchOf,
  personGaps,
  type TypedPerson,
} from './rules';

export interface MatchOptions {
  described: Described;
  /** Changes the details. It takes a function, because an answer may come after the person has typed more. */
  setDescribed: (change: (now: Described) => Described) => void;
  /** The Aadhaar numbers that are in the family already. */
  taken?: readonly string[];
  /** Why this number can't be that of the person. */
  problem?: string | undefined;
  /** The label of the button that takes the person out of the family. The head of the family has no such button. */
  remover?: string;
  /**
   * Set for the family of a senior citizen. The servers are then first asked whether the number has a card, the number
   * is hidden, and an alert tells if the details don't match. For other families a line below the number tells it.
   */
  ofSenior?: boolean;
}

export interface DemographicMatch extends Pick<Described, 'person' | 'relation'> {
  change: (part: Partial<TypedPerson>) => void;
  relate: (relation: Relation) => void;
  match: Match | undefined;
  /** The details were compared as they are now, and are not those of the number's holder. */
  isRefuted: boolean;
  problem: string | undefined;
  /** Set if the number has a card already. Each press on "Verify" makes a new object, so that the page moves to it. */
  cardFound: object | undefined;
  ofSenior: boolean;
  canVerify: boolean;
  verify: () => void;
}

export const notMatched = 'Entered demographic details not matched';

/** Asks the servers whether the details are those of the number's holder. The result is undefined if they are not. */
async function proofOf(
  person: TypedPerson,
  ofSenior: boolean,
): Promise<Pick<Match, 'txn' | 'code'> | undefined> {
  if (ofSenior) {
    await isUnused(person.aadhaar, store.getState().validateResponse.transactionid ?? '');
  }
  const reply = await kwyx.DemoAuth(demographicRequest(person));
  const status = String(reply.status);
  if (status === 'NO') {
    throw new UsedNumber();
  }
  if (status !== 'true') {
    return undefined;
  }
  if (!reply.txn) {
    // Without the `txn` the servers could not find the match again.
    throw CallFailure.unreadable(reply);
  }
  return { txn: String(reply.txn), code: String(reply.code ?? '') };
}

/**
 * Compares the details of a person with those of the holder of their Aadhaar number. The person need not be present.
 * `PersonFields` and `PersonNumber` draw the form.
 */
export function useDemographicMatch({
  described,
  setDescribed,
  taken = [],
  remover,
  ofSenior = false,
  ...given
}: MatchOptions): DemographicMatch {
  const strings = useStrings();
  const { person, relation } = described;
  const cardFound = remover && hasCard(described) ? described.verdict : undefined;
  const problem =
    given.problem ?? (remover && cardFound && gapText(strings, 'memberHasCard', remover));
  const { mutate } = useMutation({
    mutationFn: (about: TypedPerson) => proofOf(about, ofSenior),
    onSuccess: async (proof, about) => {
      setDescribed((now) => ({ ...now, verdict: { about, proof } }));
      if (ofSenior && !proof) {
        await showAlert('ERROR', notMatched);
      }
    },
    onError: (error, about) => {
      if (error instanceof UsedNumber) {
        setDescribed((now) => ({ ...now, verdict: { about, proof: undefined, hasCard: true } }));
      }
    },
  });
  return {
    person,
    relation,
    change: (part) => setDescribed((now) => ({ ...now, person: { ...now.person, ...part } })),
    relate: (chosen) => setDescribed((now) => ({ ...now, relation: chosen })),
    match: matchOf(described),
    isRefuted: isRefuted(described),
    problem,
    cardFound,
    ofSenior,
    canVerify: !problem && missingIn(personGaps, described).length === 0,
    verify: once(() => {
      if (taken.includes(person.aadhaar)) {
        void showAlert('ERROR', strings.numberInFamily);
      } else {
        mutate({ ...person, name: person.name.trim() });
      }
    }),
  };
}
