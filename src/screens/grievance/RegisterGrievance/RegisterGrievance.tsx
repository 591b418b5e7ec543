/*
 * Draws the screen on which a grievance is filled in, previewed and sent. `useGrievance` keeps the
 * form, and its result `at` is handed down to the cards, whose inputs send their changes back as
 * events through `at.dispatch`. Submitting takes two things: no field may be missing, and the
 * preview must have been opened, which `at.markPreviewed` records. Once `at.isRegistered` is true,
 * the result sheet opens, and closing it leaves the screen.
 */
import { type ReactElement, useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '@/app/routes';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { CheckBoxComponent } from '@/components/fields/CheckBoxComponent';
import { CustomAudioVideoFilePicker, CustomFilePicker } from '@/components/fields/CustomFilePicker';
import { Dropdown } from '@/components/fields/Dropdown';
import { SendButton } from '@/components/fields/MissingInfo';
import { ToggleViewWithoutLabel } from '@/components/fields/ToggleViewWithoutLabel';
import { HeaderBarSmall } from '@/components/HeaderBand';
import { ScrollPage } from '@/components/NextStep';
import { PrimaryModal } from '@/components/PrimaryModal';
import { ResultSheet } from '@/components/ResultSheet';
import { useLeaveQuestion } from '@/components/useLeaveQuestion';
import { useStrings } from '@/Store/useStrings';
import { showAlert } from '@/services/alerts';
import { attachmentFromPick, type FileAnswer, showAttachment } from '@/services/attachments';
import { goBackOrHome } from '@/services/navigation';
import { constants } from '@/settings/constants';
import { hysterectomyExplained } from '@/settings/strings/everyLanguage';
import { colors, space, themeColors } from '@/settings/theme';
import { caseTypes } from './form';
import { GrievanceFields } from './GrievanceFields';
import { GrievancePreview } from './GrievancePreview';
import { emptyFields } from './grievance';
import { fieldsOf } from './grievanceFields';
import { type GrievanceForm, useGrievance } from './useGrievance';

/** The form for a grievance, an enquiry, a request or a suggestion to the people who run the scheme. */
export function RegisterGrievance({
  navigation,
  route: { params = {} },
}: ScreenProps<'RegisterGrievance'>): ReactElement {
  const strings = useStrings();
  const { bottom } = useSafeAreaInsets();
  // The route may come without parameters; the default above then makes them an empty object.
  const at = useGrievance(params);
  // The question about lost input ends with the registration. Otherwise it would also come up when
  // the result sheet is closed and the screen is left.
  useLeaveQuestion(at.isTouched && !at.isRegistered, 'leaveGrievance', 'filledInLost');
  const [isPreviewing, setPreviewing] = useState(false);
  // The callback must keep its identity, because the preview takes the back key anew whenever
  // `onClose` changes.
  const closePreview = useCallback(() => setPreviewing(false), []);
  const [isDeclared, setDeclared] = useState(false);
  // The titles of the fields that still have to be filled, in the person's language, worked out
  // again at each drawing. If only the type of the petitioner is open, the English list is
  // ['Petitioner Type']. An empty list unlocks the declaration and is one of the two conditions
  // for submitting.
  const missing = emptyFields(at.grievance, strings);
  const reset = async (): Promise<void> => {
    // The answer 1 is the second button, reset. With any other answer the form stays as it is.
    if ((await showAlert(strings.resetQuestion, '', [strings.cancel, strings.reset])) === 1) {
      at.dispatch({ type: 'reset' });
    }
  };
  return (
    <View style={styles.screen}>
      {isPreviewing && <GrievancePreview grievance={at.grievance} onClose={closePreview} />}
      {/* The preview only hides the form. If the form were removed, its fields would lose what they show. */}
      <View style={isPreviewing ? styles.hidden : styles.screen}>
        <HeaderBarSmall navigation={navigation} title={strings.raiseGrievance} />
        <ScrollPage contentContainerStyle={[styles.page, { paddingBottom: bottom + space.large }]}>
          <Cards at={at} />
          <CheckBoxComponent
            disableEditing={missing.length > 0}
            isChecked={isDeclared}
            label2="I hereby declare that the facts mentioned above are true to best of my knowledge and belief"
            setChecked={setDeclared}
          />
          <SendButton
            kind={at.isPreviewed ? 'outline' : 'main'}
            missing={missing}
            namesAll
            onPress={() => {
              // This makes `at.isPreviewed` true, which enables submitting and moves the emphasis:
              // the preview button turns to 'outline' and the submit button to 'main'.
              at.markPreviewed();
              setPreviewing(true);
            }}
            title={strings.preview}
          />
          <Button kind="plain" onPress={reset} title={strings.reset} />
          <Button
            disabled={!at.isPreviewed || missing.length > 0}
            kind={at.isPreviewed ? 'main' : 'outline'}
            onPress={at.register}
            title={strings.submit}
          />
        </ScrollPage>
      </View>
      <ResultSheet
        message={[
          'Grievance registered successfully.',
          at.ugn ? `${at.ugn} is your UGN number for future reference.` : strings.noUgnNumber,
        ].join('\n')}
        onClose={goBackOrHome}
        open={at.isRegistered}
      />
    </View>
  );
}

interface Props {
  at: GrievanceForm;
}

/**
 * The groups of fields need no condition here, since `GrievanceFields` leaves out the closed ones.
 * Headings and cards do need one, because they would stand there even with no field beneath them.
 * `Explanation` is always mounted, as it has to notice when the answer is taken back.
 */
function Cards({ at }: Props): ReactElement {
  const strings = useStrings();
  const { by } = at.grievance;
  return (
    <>
      <Card title={strings.grievanceDetails}>
        <Dropdown
          items={caseTypes}
          mandatory
          mode={at.form.caseType}
          setMode={(caseType) => at.dispatch({ type: 'caseType', caseType })}
          title={strings.caseType}
        />
      </Card>
      <Card title={strings.grievanceBy}>
        <Petitioner at={at} />
        <GrievanceFields at={at} fields={fieldsOf('by')} />
        {by.isForOther && <Heading text={strings.petitionBy} />}
        <GrievanceFields at={at} fields={fieldsOf('filer')} />
      </Card>
      <Card title={strings.grievanceDetails}>
        <Heading text={strings.natureofGrievance} />
        <GrievanceFields at={at} fields={fieldsOf('nature')} />
        <Files at={at} />
        <Heading text={strings.petitionBy} />
        <GrievanceFields at={at} fields={fieldsOf('against')} />
      </Card>
      {by.isHysterectomy && (
        <Card title={strings.hysterectomyDetails}>
          <GrievanceFields at={at} fields={fieldsOf('hysterectomy')} />
        </Card>
      )}
      <Explanation isAsked={by.isHysterectomy} />
    </>
  );
}

/**
 * The role tells screen readers that this is a heading, which strong type alone doesn't.
 */
const Heading = ({ text }: { text: string }): ReactElement => (
  <AppText accessibilityRole="header" strong>
    {text}
  </AppText>
);

/** Asks whether a person files for themselves or for somebody else. */
function Petitioner({ at: { form, dispatch } }: Props): ReactElement {
  const strings = useStrings();
  // Both words and the toggle end here. Choosing the side that is already chosen changes nothing,
  // because `reduce` then returns the same form. A real change empties the fields of the filer, so
  // switching there and back loses them.
  const choose = (isForOther: boolean): void => dispatch({ type: 'isForOther', isForOther });
  const side = (isForOther: boolean, word: string): ReactElement => (
    <AppText
      onPress={() => choose(isForOther)}
      style={styles.side}
      strong={form.isForOther === isForOther}
      tone={form.isForOther === isForOther ? 'accent' : 'quiet'}
    >
      {word}
    </AppText>
  );
  return (
    <View style={styles.petitioner}>
      <AppText kind="label" strong style={styles.title}>
        {strings.petitioner}
      </AppText>
      {side(false, strings.self)}
      <ToggleViewWithoutLabel
        activeStateColor={themeColors.color2}
        inActiveStateColor={themeColors.color2}
        isEnable={form.isForOther}
        label={`${strings.petitioner}: ${strings.other}`}
        setIsEnable={choose}
        slidderColor={themeColors.color3}
      />
      {side(true, strings.other)}
    </View>
  );
}

function Files({ at: { form, dispatch } }: Props): ReactElement {
  const strings = useStrings();
  // Makes the handler for one of the two files. The default for `rules` leaves the document to the
  // ordinary rules of `attachmentFromPick`, while the recording passes an empty list of documents
  // and a size limit of its own.
  const take =
    (file: 'document' | 'recording', rules = {}) =>
    async (answer: FileAnswer): Promise<void> => {
      // If no attachment comes out of the answer, no event is sent and the file chosen earlier
      // stays. Otherwise the new file takes its place, since the form keeps one for each of the
      // two names.
      const attachment = await attachmentFromPick(answer, rules);
      if (attachment) {
        dispatch({ type: 'attach', file, attachment });
      }
    };
  const { document, recording } = form;
  return (
    <>
      <CustomFilePicker
        attachment={document}
        fileName={document?.attachmentname}
        setFile={take('document')}
        showFile={showAttachment}
        title={strings.uploadSupportDocument}
      />
      <CustomAudioVideoFilePicker
        attachment={recording}
        fileName={recording?.attachmentname}
        setFile={take('recording', {
          documents: [],
          largest: constants.allowedAudioVideoFileSize,
        })}
        showFile={showAttachment}
        title={strings.uploadAudioOrVideo}
      />
    </>
  );
}

/** Explains what a hysterectomy is as soon as the person says that the grievance is about one. */
function Explanation({ isAsked }: { isAsked: boolean }): ReactElement {
  const strings = useStrings();
  const [isRead, setRead] = useState(false);
  // The state is set while drawing, so React draws again at once, and the condition is then false,
  // which prevents a loop. It makes the explanation return: after yes and okay `isRead` is true, a
  // no sets it back to false, and the next yes opens the modal again.
  if (isRead && !isAsked) {
    setRead(false);
  }
  // The button and the modal's own closing both count as having read the text. Whatever value
  // `setOpen` passes is ignored.
  const close = (): void => setRead(true);
  return (
    <PrimaryModal
      childView={
        <View style={styles.words}>
          {hysterectomyExplained.map((text) => (
            <AppText key={text}>{text}</AppText>
          ))}
        </View>
      }
      footer={<Button onPress={close} title={strings.okay} />}
      open={isAsked && !isRead}
      setOpen={close}
      title="Hysterectomy"
    />
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.ground, flex: 1 },
  hidden: { display: 'none' },
  page: { gap: space.medium, padding: space.medium },
  petitioner: { alignItems: 'center', flexDirection: 'row', gap: space.small },
  title: { flex: 1 },
  // This makes each word as tall as a button, so that a finger can hit it.
  side: { paddingVertical: space.medium },
  words: { gap: space.medium },
});
