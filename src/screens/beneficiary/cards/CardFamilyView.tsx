import { useNavigation } from '@react-navigation/native';
import type { ReactElement, ReactNode } from 'react';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { Dropdown } from '@/components/fields/Dropdown';
import { ExchangePanel } from '@/features/aadhaarExchange/ExchangePanel';
import { FamilyTabbedView } from '@/features/member/FamilyTabbedView';
import { MainBenCard } from '@/features/member/MainBenCard';
import { isDelivered, selectionFor } from '@/features/member/memberStrip';
import { AppText } from '../../../components/AppText';
import { Button } from '../../../components/Button';
import { Card } from '../../../components/Card';
import { useAppState } from '../../../Store/store';
import { useStrings } from '../../../Store/useStrings';
import { inLanguage } from '../../../settings/inLanguage';
import type { CardFamily } from './useCardFamily';

interface Props {
  family: CardFamily;
  /** It tells the strip what the ticks are for. */
  tab: string;
  /** What the person proves who they are for, as they read it afterwards. */
  reason?: string;
  /** What follows once the person is accepted. */
  children: ReactNode;
}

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
        <>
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
            <Missing family={family} tab={tab} />
          </Card>
        </>
      )}
      {exchange.state.step === 'accepted' ? (
        children
      ) : (
        <Button kind="outline" onPress={() => navigation.goBack()} title={strings.cancel} />
      )}
    </>
  );
}

const hints = {
  person: [
    'Tap the member who will authenticate.',
    'जिस सदस्य का प्रमाणीकरण होगा, उसे दबाएं।',
    'ज्या सदस्याचे प्रमाणीकरण होईल, त्याला दाबा.',
  ],
  ticks: [
    'Tick the cards in the row of members above.',
    'ऊपर सदस्यों की कतार में कार्ड पर निशान लगाएं।',
    'वर सदस्यांच्या रांगेत कार्डांवर खूण करा.',
  ],
  cards: [
    'All cards of this family have been handed over.',
    'इस परिवार के सभी कार्ड दिए जा चुके हैं।',
    'या कुटुंबाची सर्व कार्डे दिली गेली आहेत.',
  ],
} as const;

/** What the person has to do before the buttons below can help them. */
function Missing({ family, tab }: Pick<Props, 'family' | 'tab'>): ReactElement | null {
  const language = useAppState('localLang');
  const missing = missingIn(family, tab);
  return missing ? <AppText tone="quiet">{inLanguage(language, hints[missing])}</AppText> : null;
}

function missingIn({ members, ticked, person }: CardFamily, tab: string) {
  if (!selectionFor(tab)) {
    return person ? undefined : 'person';
  }
  if (ticked.length > 0) {
    return undefined;
  }
  return members.every((member) => isDelivered(tab, member)) ? 'cards' : 'ticks';
}
