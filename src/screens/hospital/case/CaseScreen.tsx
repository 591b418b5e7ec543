/*
 * Builds the screen of one case from its facts and its `kind`. `CaseScreen` reads the facts and
 * the unsent input; as long as `useUnsent` gives nothing, the case appears without steps. After
 * that, `Opened` sets up the case, its steps and its foot. Both ways draw the same `Frame` with
 * the patient, the title and the message about a failed load. `Body` then fills the current step
 * with a section of the kind or with forms.
 */
import { useNavigation } from '@react-navigation/native';
import { type ReactElement, type ReactNode, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { EmptyState } from '@/components/EmptyState';
import { settleBoxes } from '@/components/fields/openBoxes';
import { SteppedScreen } from '@/components/SteppedScreen';
import { type Steps, useSteps } from '@/components/useSteps';
import { useStrings } from '@/Store/useStrings';
import { getWorkFlowList } from '@/settings/memberStatus';
import { useOpenedCase } from '../chosen';
import { CasePatient } from './CasePatient';
import { isAnswer } from './forms/answers';
import { CaseAround } from './forms/around';
import { DynamicForms } from './forms/DynamicForms';
import { ReadOnlyForms } from './forms/ReadOnlyForms';
import { type CaseKind, isSavedAtOnce } from './kinds/kind';
import { PayersWord } from './sections/PayersWord';
import { type Case, type OpenedCase, useCase } from './useCase';
import { useFacts } from './useFacts';
import { useUnsent } from './useUnsent';
import { formStep } from './view';

/**
 * A hospital's work on one patient's case, step by step. `kind` holds everything in which the screens of a case differ.
 */
export function CaseScreen({ kind }: { kind: CaseKind }): ReactElement {
  const facts = useFacts(useOpenedCase(), kind);
  const unsent = useUnsent(facts, kind);
  // The two ways are separate components because hooks can't be called conditionally: `useCase`
  // must not run before there is unsent input to start from.
  return unsent ? (
    <Opened facts={facts} kind={kind} unsent={unsent} />
  ) : (
    <AskingFirst facts={facts} kind={kind} />
  );
}

function Opened({ facts, kind, unsent }: OpenedCase): ReactElement {
  const navigation = useNavigation();
  const at = useCase({ facts, kind, unsent });
  const steps = useSteps(at.steps, kind.start);
  // The screen must not close while a box refuses what was typed, or that input would be lost.
  const isKept = isSavedAtOnce(kind);
  // `addListener` returns the function that removes the listener, and the effect returns it as its
  // cleanup. Without that, old listeners would pile up and go on blocking with an outdated
  // `isKept`.
  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        // The order matters: `settleBoxes` runs only if the kind saves at once and the user goes
        // back. Other actions that remove the screen pass without settling the boxes here.
        if (isKept && event.data.action.type === 'GO_BACK' && !settleBoxes()) {
          event.preventDefault();
        }
      }),
    [navigation, isKept],
  );
  // The key makes React build a new `Body` for each step, so local state of one step doesn't leak
  // into the next. The foot is missing until the facts are ready.
  return (
    <Frame facts={facts} kind={kind} last={facts.isReady && <kind.Foot at={at} />} steps={steps}>
      {steps.current && <Body at={at} key={steps.current.key} step={steps.current.key} />}
    </Frame>
  );
}

type Reading = Pick<OpenedCase, 'facts' | 'kind'>;

/** The case without its steps, while the clerk decides whether to go on with earlier changes. */
const AskingFirst = (reading: Reading): ReactElement => <Frame {...reading} steps={useSteps([])} />;

interface FrameProps extends Reading {
  steps: Steps;
  last?: ReactNode;
  children?: ReactNode;
}

/**
 * The patient's props come after `kind.card`, so a card can't override them. A failed load shows
 * its message above the step and doesn't replace it.
 */
function Frame({ facts, kind, steps, last, children }: FrameProps): ReactElement {
  return (
    <SteppedScreen
      head={
        <>
          {kind.hasWorkflow && <Workflow log={facts.log} />}
          <CasePatient
            {...kind.card}
            person={facts.person}
            photo={facts.photo}
            registrationid={facts.registrationid}
          />
        </>
      }
      last={last}
      navigation={useNavigation()}
      steps={steps}
      title={kind.title(facts.registrationid)}
    >
      {facts.hasFailed && <Unread onRetry={facts.askAgain} onStartEmpty={facts.startEmpty} />}
      {children}
    </SteppedScreen>
  );
}

/** A step shows a list of the request, or the forms that share its title. */
function Body({ at, step }: { at: Case; step: string }): ReactElement {
  const { bodies, formStatus } = at.kind;
  const { careplanid, property } = at.facts;
  // A section of the kind wins over forms with the same step key. Steps without a section fall
  // through to `StepForms`.
  const Shown = bodies[step];
  return (
    <CaseAround
      value={{
        careplanid,
        statusid: formStatus,
        backDatedDays: property('BackDatedDays'),
      }}
    >
      {Shown ? <Shown at={at} /> : <StepForms at={at} step={step} />}
    </CaseAround>
  );
}

function StepForms({ at, step }: { at: Case; step: string }): ReactElement {
  // `formStep` turns a form's title into its step key, so forms whose titles give the same key
  // appear together.
  const forms = at.forms.filter(({ title }) => formStep(title) === step);
  // One match among the step's forms is enough, and the payer's question still appears just once,
  // above them all.
  const isAsked = forms.some(({ formid }) => isAnswer(at.facts.forms, formid));
  return (
    <>
      {at.kind.isQueried && isAsked && <PayersWord at={at} title="payersQuestion" />}
      {forms.map((form) => {
        // `mayFill` decides for each form on its own, so one step can mix forms to fill in with
        // forms to read.
        const { key, open, isSaved, save, edit } = form;
        return at.mayFill(form) ? (
          <DynamicForms isSaved={isSaved} key={key} onEdit={edit} onSave={save} open={open} />
        ) : (
          <ReadOnlyForms forms={open.forms()} key={key} onlyFillable />
        );
      })}
    </>
  );
}

interface UnreadProps {
  onRetry: () => void;
  /**
   * If undefined, both the button to start empty and the warning above it are left out, and trying
   * again is the only way on.
   */
  onStartEmpty: (() => void) | undefined;
}

function Unread({ onRetry, onStartEmpty }: UnreadProps): ReactElement {
  const strings = useStrings();
  return (
    <>
      <EmptyState icon="error-outline" text={strings.formNotLoaded} />
      <Button icon="refresh" onPress={onRetry} title={strings.tryAgain} />
      {onStartEmpty && (
        <>
          <AppText>{strings.draftMayBeReplaced}</AppText>
          <Button kind="outline" onPress={onStartEmpty} title={strings.startEmpty} />
        </>
      )}
    </>
  );
}

/** A button that opens the history of the case. It is hidden until the log has the patient's registration. */
function Workflow({ log }: Pick<Case['facts'], 'log'>): ReactElement | null {
  const navigation = useNavigation();
  const { registerList, preAuthList, dischargeList, claimList } = getWorkFlowList(log);
  // The route calls the first list `registeredList`, while the log's helper calls it
  // `registerList`. `stagesOf` reads the route's names.
  const lists = { registeredList: registerList, preAuthList, dischargeList, claimList };
  // `stagesOf` marks the registration as done without looking at its list, so an empty log would
  // show a stage that nothing confirms.
  return registerList.length === 0 ? null : (
    <Button
      icon="account-tree"
      kind="outline"
      onPress={() => navigation.navigate('WorkFlowStatus', lists)}
      style={styles.workflow}
      title="Workflow"
    />
  );
}

const styles = StyleSheet.create({
  workflow: { alignSelf: 'flex-end' },
});
