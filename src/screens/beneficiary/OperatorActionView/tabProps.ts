import type { ActionTab, Tab } from '@/features/member/actionTabs';
import type { Refusal } from '@/features/member/refusals';
import type { BenMemberRecord, Maybe } from '@/settings/records';

/** The props of every tab. */
export interface TabProps {
  member: BenMemberRecord;
  /**
   * The members that the user can pick from, and the place of `member` among them; -1 if `member` isn't one of them.
   */
  family: readonly BenMemberRecord[];
  place: number;
  /** Shows another member of the family. */
  pick: (place: number) => void;
  /** Why nothing can be done for a member who was picked here. */
  refusal: Refusal | undefined;
  schemecode: Maybe<string>;
  tab: ActionTab;
  showTab: (tab: Tab) => void;
}
