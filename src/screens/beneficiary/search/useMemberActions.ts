import { useIsFocused } from '@react-navigation/native';
import { useMutation } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import type { ScreenProps } from '@/app/routes';
import { sameValues } from '@/components/fields/steady';
import { recallProof } from '@/features/aadhaarExchange/familyProof';
import { cameByMobile, refusals } from '@/features/member/refusals';
import { saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import { showAlert } from '@/services/alerts';
import { kwyx } from '@/services/kwyx';
import { beside, reportFailure } from '@/services/queries';
import type { ActiveTabs } from '@/services/replies/searchReplies';
import { entriesOf } from '@/settings/helpers';
import type { BenFamilyRecord, BenMemberRecord, Identifier, Maybe } from '@/settings/records';
import { sessionStateCode, traitsOf } from '@/settings/schemes';
import { type Criteria, codesOf } from './criteria';
import { handOver, outcomeOf } from './memberRoute';

interface Press {
  member: BenMemberRecord;
  family: BenFamilyRecord;
}

/** A press whose answer is on its way. */
interface Waiting {
  member: BenMemberRecord;
  flags: Promise<ActiveTabs>;
  /** What the person saw when they pressed the button. */
  shown: object;
}

/**
 * Asks the servers what may be done for a member. It depends on the source list that the member comes from, and on the
 * codes of the search that found the member.
 */
function fetchFlags(member: BenMemberRecord, criteria: Criteria): Promise<ActiveTabs> {
  const state = { ...store.getState(), ...codesOf(criteria) };
  const { selectedMasterSchemeCode: master } = state;
  return kwyx.getActiveTabs({
    stateCd: String(sessionStateCode(state, state.benSelectedStateCode)),
    sourceId: (traitsOf(master).hasSubSchemes ? member.sourceType : master) ?? '',
    role: state.currentUser,
  });
}

/**
 * Whether the signed-in user may act for a family. If a member of it has proven who they are in this session, that
 * proof is used again from now on.
 */
function standingOf(familyId: Maybe<Identifier>): 'open' | 'proven' | 'closed' {
  if (!cameByMobile(store.getState())) {
    return 'open';
  }
  return recallProof(familyId) ? 'proven' : 'closed';
}

/**
 * What the buttons in the rows of the members do. `criteria` are those of the search that found the members. `page` holds
 * everything else that the person can change on the screen, such as the form of the search: if any of it changes while a
 * button waits for its answer, the person has gone on, and the member doesn't open any more.
 */
export function useMemberActions(
  criteria: Criteria | undefined,
  page: object,
  navigation: Pick<ScreenProps<'DashboardScreen'>['navigation'], 'isFocused' | 'navigate'>,
) {
  /**
   * What may be done for the members of each family. The servers are asked at the first press on a button in the
   * family, and again after a failure.
   */
  const [known] = useState(() => new WeakMap<BenFamilyRecord, Promise<ActiveTabs>>());
  const [toProve, prove] = useState<Press>();

  const isVisible = useIsFocused();
  const shown = { ...page, isVisible };
  const { mutate, reset, isPending, variables } = useMutation({
    mutationFn: ({ flags }: Waiting) => flags,
    meta: beside,
  });
  const hasGoneOn = isPending && !sameValues(shown, variables.shown);
  useEffect(() => {
    if (hasGoneOn) {
      reset();
    }
  }, [hasGoneOn, reset]);

  /** Puts the codes of this search into the session again, since another screen may have changed them. */
  const keepCodes = (): void => {
    store.dispatch(saveTogether(criteria ? codesOf(criteria) : {}));
  };

  const follow = (press: Press, flags: ActiveTabs): void => {
    const { member, family } = press;
    // After a quick second press, the member is open already.
    if (!navigation.isFocused()) {
      return;
    }
    keepCodes();
    const role = store.getState().currentUser;
    const outcome = outcomeOf(member, { role, family: standingOf(member.familyId), flags });
    if (outcome === 'authenticate') {
      prove(press);
    } else if (typeof outcome === 'string') {
      const [title, message] = refusals[outcome];
      void showAlert(title, message);
    } else {
      navigation.navigate('OperatorActionView', {
        ...handOver(member, entriesOf(family.familyMember)),
        currentTab: outcome.open,
        schemecode: criteria?.scheme?.schemecode ?? undefined,
        activeTabList: flags,
      });
    }
  };

  const press = (pressed: Press): void => {
    if (!criteria) {
      return;
    }
    const { member, family } = pressed;
    const flags = known.get(family) ?? fetchFlags(member, criteria);
    known.set(family, flags);
    flags.catch(() => known.delete(family));
    // These callbacks are called only for the last press. An earlier one neither opens its member nor tells its failure.
    mutate(
      { member, flags, shown },
      {
        onSuccess: (answer) => follow(pressed, answer),
        onError: (error) => void reportFailure(error),
      },
    );
  };

  return {
    press,
    openServices: (member: BenMemberRecord): void => {
      keepCodes();
      navigation.navigate('OtherServices', { Beninfo: member });
    },
    /** The member whose button waits for an answer. */
    waiting: isPending ? variables.member : undefined,
    toProve: toProve?.member,
    endProof: () => prove(undefined),
    openProven: () => {
      prove(undefined);
      if (toProve) {
        press(toProve);
      }
    },
  };
}

export type MemberActions = ReturnType<typeof useMemberActions>;
