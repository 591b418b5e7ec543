/*
 * Shows a fixed list of questions with their answers, each pair on a card of its own inside the
 * shared information frame. The numbers are not stored with the questions but come from their
 * order. The title follows the chosen language, while the questions and answers are plain English
 * text.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { useStrings } from '@/Store/useStrings';
import { space } from '@/settings/theme';
import { InformationPage } from './InformationPage';

/**
 * Each row is a question followed by its answer. The as const makes the rows pairs instead of
 * string arrays of any length, so taking them apart below gives exactly two strings. Moving a row
 * renumbers those after it.
 */
const questions = [
  [
    'Who is eligible for the scheme?',
    'Every family that the government’s lists name as eligible. To find out whether yours is one of them, log in as a beneficiary with your mobile number and search for your family, or ask an operator.',
  ],
  [
    'Do I have to pay for the card?',
    'No. The card is free, and so is the treatment that it stands for. If anybody asks you for money, tell our call centre.',
  ],
  [
    'How many cards does a family receive?',
    'Each member of the family gets a card of their own. All of them share the family’s cover.',
  ],
  [
    'Which documents are needed to add a family member?',
    'The new member’s Aadhaar, a photo, and one of the documents that your state accepts. The app names them when you choose one. Somebody in the family whose card is approved has to agree.',
  ],
  [
    'Can I add a family member myself in the app?',
    'Yes, where your state allows it. Find your family, open a member whose card is approved and choose “Add Family Member”. Else an operator can do it for you.',
  ],
  [
    'How do beneficiaries and operators log in?',
    'Beneficiaries log in with their mobile number and a code that is sent to it. Operators log in with their registered mobile number or user id, and with a password, a code, or a scan of finger, eye or face.',
  ],
  [
    'Is there a limit to the size of a family?',
    'No. Every member is covered, however many you are, and whatever their age.',
  ],
  [
    'What can I do with this app?',
    'Find your family, prove who you are, add a member, and download, print or share your cards.',
  ],
  [
    'How do I find a beneficiary or a family?',
    'Choose the scheme and your state, then search by the family’s ID, by an Aadhaar number, by a name, or by the village or town.',
  ],
] as const;

/**
 * The question is the React key, so it may occur only once in the list. The place counts from 0
 * and the shown number from 1: the first row has place 0 and is shown as "1) ".
 */
export const FAQs = (): ReactElement => (
  <InformationPage icon="contact-support" title={useStrings().FAQs}>
    {questions.map(([question, answer], place) => (
      <QnA answer={answer} key={question} no={place + 1} question={question} />
    ))}
  </InformationPage>
);

const QnA = ({
  no,
  question,
  answer,
}: {
  no: number;
  /**
   * Cut off after three lines, so a new question should be short enough to fit on a narrow phone
   * with large text. The answer has no such limit.
   */
  question: string;
  answer: string;
}): ReactElement => (
  <Card style={styles.entry}>
    <AppText strong>{`${no}) `}</AppText>
    <View style={styles.words}>
      <AppText numberOfLines={3} strong>
        {question}
      </AppText>
      <AppText tone="quiet">{answer}</AppText>
    </View>
  </Card>
);

/**
 * The number and the words stand side by side. Because the words take the remaining width, long
 * answers wrap beside the number and not beneath it.
 */
const styles = StyleSheet.create({
  entry: { flexDirection: 'row', gap: space.small },
  words: { flex: 1, gap: space.hair },
});
