import { useNavigation } from '@react-navigation/native';
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../components/AppText';
import { ExchangePanel } from '../../../components/aadhaarExchange/ExchangePanel';
import { Button } from '../../../components/Button';
import { Card } from '../../../components/Card';
import { CustomTextInputWithTitle } from '../../../components/CustomTextInputWithTitle';
import { Dropdown } from '../../../components/Dropdown';
import { FamilyTabbedView } from '../../../components/FamilyTabbedView';
import { MainBenCard } from '../../../components/MainBenCard';
import { selectionFor } from '../../../components/memberStrip';
import { useAppState } from '../../../Store/store';
import { useStrings } from '../../../Store/useStrings';
import { inLanguage } from '../../../settings/inLanguage';
import type { BenMemberRecord } from '../../../settings/records';
import { space } from '../../../settings/theme';
import type { CardFamily } from './useCardFamily';

interface Props {
  family: Omit<CardFamily, 'ticked'>;
  familyId: BenMemberRecord['familyId'];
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
  familyId,
  tab,
  reason = 'downloading card',
  children,
}: Props): ReactElement {
  const strings = useStrings();
  const language = useAppState('localLang');
  const navigation = useNavigation();
  // Whose cards are ticked and who answers for them are two questions.
  const isTicking = selectionFor(tab) !== undefined;
  const { members, setMembers, search, person, place, pick, exchange } = family;
  return (
    <>
      <Card title={strings.searchBeneficiary}>
        <CustomTextInputWithTitle
          disableEditing
          mandatory
          text={familyId}
          title={strings.familyID}
        />
        <Button icon="search" kind="outline" onPress={search} title={strings.search} />
      </Card>
      {members.length > 0 && (
        <>
          <View style={styles.strip}>
            <FamilyTabbedView
              action={tab}
              currentTabIndex={place}
              enableScroll
              setBenCardDownloadList={setMembers}
              setCurrentTabIndex={pick}
              tabList={members}
            />
          </View>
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
            {!(person || isTicking) && (
              <AppText tone="quiet">
                {inLanguage(language, [
                  'Tap the member who will authenticate.',
                  'जिस सदस्य का प्रमाणीकरण होगा, उसे दबाएं।',
                  'ज्या सदस्याचे प्रमाणीकरण होईल, त्याला दाबा.',
                ])}
              </AppText>
            )}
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

// From edge to edge: a small phone shows no more than two members at once.
const styles = StyleSheet.create({ strip: { marginHorizontal: -space.medium } });
