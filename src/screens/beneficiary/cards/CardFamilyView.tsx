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
  /** The open tab. It decides whether cards can be ticked, and for what. */
  tab: Tab;
  /** The end of the sentence that is shown after the authentication: "Authenticated by … for …". */
  reason?: string;
  /** What is shown once the member has proven who they are. */
  children: ReactNode;
}

const personGaps: readonly Gap<CardFamily>[] = [['tapWhoAuthenticates', ({ person }) => !person]];

const tickGaps: readonly Gap<CardFamily & { tab: Tab }>[] = [
  ['allCardsDelivered', ({ members, tab }) => members.every((member) => isDelivered(tab, member))],
  ['tickCards', ({ ticked }) => ticked.length === 0],
];

/** Shows the members of a family and lets one of them prove who they are, mostly for the cards that are ticked. */
export function CardFamilyView({
  family,
  tab,
  reason = 'downloading card',
  children,
}: Props): ReactElement {
  const strings = useStrings();
  const navigation = useNavigation();
  // Where cards are ticked, a separate field asks who proves who they are. It may be a member whose own card isn't
  // ticked.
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
