import type { ActionTab, Tab } from '@/features/member/actionTabs';
import type { Refusal } from '@/features/member/refusals';
import type { BenMemberRecord, Maybe } from '@/settings/records';

/** What every tab is given. */
export interface TabProps {
  member: BenMemberRecord;
  /** Those for whom something can still be done, and the place of the member among them; -1 for none. */
  family: readonly BenMemberRecord[];
  place: number;
  /** Goes on with another of them. */
  pick: (place: number) => void;
  /** Why nothing can be done for a member who was picked here. */
  refusal: Refusal | undefined;
  schemecode: Maybe<string>;
  tab: ActionTab;
  showTab: (tab: Tab) => void;
}
