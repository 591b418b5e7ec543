import { useNavigation } from '@react-navigation/native';
import type { ReactElement, ReactNode } from 'react';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { Dropdown } from '@/components/fields/Dropdown';
import { type Gap, NextGap, useMissing } from '@/components/fields/MissingInfo';
import { NextStep } from '@/components/NextStep';
import { ExchangePanel } from '@/features/aadhaarExchange/ExchangePanel';
import type { Tab } from '@/features/member/actionTabs';
import { FamilyTabbedView } from '@/features/member/FamilyTabbedView';
import { MainBenCard } from '@/features/member/MainBenCard';
import { isDelivered, selectionFor } from '@/features/member/memberStrip';
import { useStrings } from '@/Store/useStrings';
import type { CardFamily } from './useCardFamily';

interface Props {
  family: CardFamily;
  /** It tells the strip what the ticks are for. */
  tab: Tab;
  /** What the person proves who they are for, as they read it afterwards. */
  reason?: string;
  /** What follows once the person is accepted. */
  children: ReactNode;
}

const personGaps: readonly Gap<CardFamily>[] = [['tapWhoAuthenticates', ({ person }) => !person]];

const tickGaps: readonly Gap<CardFamily & { tab: Tab }>[] = [
  ['allCardsDelivered', ({ members, tab }) => members.every((member) => isDelivered(tab, member))],
  ['tickCards', ({ ticked }) => ticked.length === 0],
];

/** Where a member proves who they are, mostly for ticked cards, with the way back until that is done. */
export function CardFamilyView({
  family,
  tab,
  reason = 'downloading card',
  children,
}: Props): ReactElement {
  const strings = useStrings();
  const navigation = useNavigation();
  // Whose cards are ticked and who answers for them are two questions.
  const isTicking = selectionFor(tab) !== undefined;
  const missing = useMissing(isTicking ? tickGaps : personGaps, { ...family, tab });
  const { members, setMembers, search, isSearching, person, place, pick, exchange } = family;
  return (
    <>
      <Card title={strings.searchBeneficiary}>
        <CustomTextInputWithTitle
          disableEditing
          mandatory
          text={family.id}
          title={strings.familyID}
        />
        <Button
          icon="search"
          kind={members.length > 0 || isSearching ? 'outline' : 'main'}
          onPress={search}
          title={strings.search}
        />
      </Card>
      {members.length > 0 && (
        <NextStep>
          <FamilyTabbedView
            action={tab}
            currentTabIndex={place}
            enableScroll
            setBenCardDownloadList={setMembers}
            setCurrentTabIndex={pick}
            tabList={members}
          />
          {person && <MainBenCard action={tab} item={person} />}
          <Card title={strings.authentication}>
            {isTicking && exchange.state.step !== 'accepted' && (
              <Dropdown
                isObjVal
                items={members}
                labelKey="name"
                mandatory
                mode={person}
                setMode={(_, index) => pick(index)}
                title={strings.authenticationBy}
              />
            )}
            {person && (
              <ExchangePanel
                acceptedText={`Authenticated by ${person.name ?? ''} for ${reason}.`}
                exchange={exchange}
              />
            )}
            <NextGap missing={missing} />
          </Card>
        </NextStep>
      )}
      {exchange.state.step === 'accepted' ? (
        children
      ) : (
        <Button kind="outline" onPress={() => navigation.goBack()} title={strings.cancel} />
      )}
    </>
  );
}
