/*
 * Collects a contact number, a rating and a remark, and sends them as one piece of feedback. The
 * screen holds the three values as text; the fields and the row of faces only show them and report
 * changes. `send` passes them to the mutation, whose success opens a sheet with the server's
 * reply. Closing that sheet leaves the screen.
 */
import { useMutation } from '@tanstack/react-query';
import { type ReactElement, useState } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import images from '@/Assets/Images';
import type { ScreenProps } from '@/app/routes';
import { AppText } from '@/components/AppText';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { FieldTitle } from '@/components/fields/FieldTitle';
import { SendButton } from '@/components/fields/MissingInfo';
import { Toggle } from '@/components/fields/Toggle';
import { mobileText } from '@/components/fields/typedText';
import { HeaderBarSmall } from '@/components/HeaderBand';
import { ScrollPage } from '@/components/NextStep';
import { ResultSheet } from '@/components/ResultSheet';
import { useStrings } from '@/Store/useStrings';
import { goBackOrHome } from '@/services/navigation';
import { once } from '@/services/queries';
import { zelvo } from '@/services/zelvo';
import type { StringKey } from '@/settings/AppString';
import { colors, space } from '@/settings/theme';

/**
 * One face in the row. What is sent and what is shown are separate, so translating a label does
 * not change the data.
 */
interface Rating {
  /** The word that is sent. It is the same in every language. */
  word: string;
  /**
   * A key into the strings, not the text itself. It is looked up on rendering, so the label
   * follows the language in use.
   */
  label: StringKey;
  picture: ImageSourcePropType;
  /**
   * Replaces `picture` while this rating is selected.
   */
  chosen: ImageSourcePropType;
}

/**
 * The order here is the order on the screen. Each word must be unique, because it serves as the
 * React key and decides which face is selected.
 */
const ratings: readonly Rating[] = [
  {
    word: 'Terrible',
    label: 'terrible',
    picture: images.Terriblegrey,
    chosen: images.Terribleyellow,
  },
  { word: 'Bad', label: 'bad', picture: images.BadGrey, chosen: images.BadYellow },
  { word: 'Okay', label: 'okay', picture: images.OkayGrey, chosen: images.OkayYellow },
  { word: 'Good', label: 'good', picture: images.GoodGrey, chosen: images.GoodYellow },
  { word: 'Amazing', label: 'amazing', picture: images.Amazinggrey, chosen: images.Amazingyellow },
];

/**
 * The anchors make the pattern cover the whole remark: 29 letters are too few, and one '!' among
 * 40 letters is refused. The upper limit of 1000 matches the maximum given to the input field, so
 * change both together.
 */
const remarkRules = {
  validation: /^[A-Za-z0-9 ,._-]{30,1000}$/,
  errorMsg: 'Value should be at least 30 characters and only ,._- special characters are allowed',
};

/** Asks how satisfied the user is with the scheme, and why. */
export function FeedbackView({ navigation }: ScreenProps<'FeedbackView'>): ReactElement {
  const strings = useStrings();
  const { bottom } = useSafeAreaInsets();
  // Kept as text while it is typed and turned into a number only on sending.
  const [contact, setContact] = useState('');
  // Holds the `word` of a rating. The initial '' equals none of them, so no face is selected at
  // first.
  const [rating, setRating] = useState('');
  const [remark, setRemark] = useState('');
  // `data` is the server's reply and becomes the message of the sheet. If it is empty, the sheet
  // falls back to the app's own text.
  const { mutate, data, isSuccess } = useMutation({
    mutationFn: zelvo.saveUserFeedback,
    meta: { rejected: { title: 'Error' } },
  });
  // Reads the three values of the current render, so what is sent is what the screen shows at the
  // press.
  const send = once(() =>
    mutate({ contactNum: Number(contact), userExperience: rating, userRemark: remark }),
  );
  // The bottom inset is added to the page's padding, so the submit button can scroll clear of the
  // system's bar. The button's list of missing values trims the remark first: thirty spaces would
  // fit the pattern, but are listed as missing.
  return (
    <View style={styles.screen}>
      <HeaderBarSmall navigation={navigation} title={strings.feedback} />
      <ScrollPage contentContainerStyle={[styles.page, { paddingBottom: bottom + space.large }]}>
        <CustomTextInputWithTitle
          {...mobileText}
          hideCharCount
          mandatory
          setText={setContact}
          text={contact}
          title={strings.contactNum}
        />
        <View>
          <FieldTitle mandatory title={strings.feedbackQuestion} />
          <Ratings choose={setRating} rating={rating} />
        </View>
        <CustomTextInputWithTitle
          {...remarkRules}
          hideCharCount
          inEnglish
          isMultiLine
          mandatory
          maxCharaterAllowed={1000}
          setText={setRemark}
          text={remark}
          textInputHeight={110}
          title={strings.feedbackQuestion2}
        />
        <SendButton
          missing={remark.trim() === '' ? [strings.feedbackQuestion2] : []}
          onPress={send}
          title={strings.submit}
        />
      </ScrollPage>
      <ResultSheet message={data || strings.Submitted} onClose={goBackOrHome} open={isSuccess} />
    </View>
  );
}

interface RatingsProps {
  /**
   * The selected word, or '' if there is none.
   */
  rating: string;
  choose: (word: string) => void;
}

/**
 * Keeps no selection of its own. A press reports the word to the parent, and the new `rating` then
 * redraws the row, so at most one face is selected.
 */
function Ratings({ rating, choose }: RatingsProps): ReactElement {
  const strings = useStrings();
  return (
    <View accessibilityLabel={strings.feedbackQuestion} role="radiogroup" style={styles.ratings}>
      {ratings.map(({ word, label, picture, chosen }) => {
        // Compares the words and not the labels, so the selection survives a change of language.
        const isChosen = word === rating;
        // The label goes to the toggle as well as into the visible text. The picture is hidden
        // from screen readers, as it would add nothing to that label.
        return (
          <Toggle
            checked={isChosen}
            key={word}
            label={strings[label]}
            onPress={() => choose(word)}
            role="radio"
            style={styles.rating}
          >
            <Image accessible={false} source={isChosen ? chosen : picture} style={styles.face} />
            <AppText
              align="center"
              kind="small"
              strong={isChosen}
              tone={isChosen ? 'normal' : 'quiet'}
            >
              {strings[label]}
            </AppText>
          </Toggle>
        );
      })}
    </View>
  );
}

/**
 * With `flex: 1`, the ratings share the width of the row equally, whatever the length of their
 * labels.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: colors.ground, flex: 1 },
  page: { gap: space.large, padding: space.medium },
  ratings: { flexDirection: 'row' },
  rating: { alignItems: 'center', flex: 1, gap: space.hair, paddingVertical: space.small },
  face: { height: 48, width: 48 },
});
