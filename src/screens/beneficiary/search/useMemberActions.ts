import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import type { ScreenProps } from '@/app/routes';
import { recallProof } from '@/features/aadhaarExchange/familyProof';
import { cameByMobile, refusals } from '@/features/member/refusals';
import { saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import { showAlert } from '@/services/alerts';
import { kwyx } from '@/services/kwyx';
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

const opening = ['member'];

/** Asks the servers what may be done for a member. It depends on the source list that the member comes from. */
function fetchFlags(member: BenMemberRecord): Promise<ActiveTabs> {
  const state = store.getState();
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

/** What the buttons in the rows of the members do. `criteria` are those of the search that found the members. */
export function useMemberActions(
  criteria: Criteria | undefined,
  navigation: Pick<ScreenProps<'DashboardScreen'>['navigation'], 'isFocused' | 'navigate'>,
) {
  const queryClient = useQueryClient();
  /**
   * What may be done for the members of each family. The servers are asked at the first press on a button in the
   * family.
   */
  const [known] = useState(() => new WeakMap<BenFamilyRecord, ActiveTabs>());
  const [toProve, prove] = useState<Press>();

  const { mutate, isPending, variables } = useMutation({
    mutationKey: opening,
    mutationFn: ({ member }: Press) => fetchFlags(member),
    meta: { overlay: false },
  });

  const follow = (press: Press, flags: ActiveTabs): void => {
    const { member, family } = press;
    // The user may have left the screen while the answer was on its way.
    if (!navigation.isFocused()) {
      return;
    }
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

  /** Puts the codes of this search into the session again, since another screen may have changed them. */
  const keepCodes = (): void => {
    store.dispatch(saveTogether(criteria ? codesOf(criteria) : {}));
  };

  const press = (pressed: Press): void => {
    if (!criteria || queryClient.isMutating({ mutationKey: opening }) > 0) {
      return;
    }
    keepCodes();
    const flags = known.get(pressed.family);
    if (flags) {
      follow(pressed, flags);
    } else {
      mutate(pressed, {
        onSuccess: (fetched) => {
          known.set(pressed.family, fetched);
          follow(pressed, fetched);
        },
      });
    }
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
