import type { ReactElement } from 'react';
import { AppText } from '../../../components/AppText';
import { Button } from '../../../components/Button';
import { useAppState } from '../../../Store/store';
import { inLanguage } from '../../../settings/inLanguage';

/** One thing that a form asks for. A list of them has the order of the form. */
export interface Step<Form> {
  isDone: (form: Form) => boolean;
  /** What to do, in the order English, Hindi, Marathi. */
  hint: readonly [string, string, string];
}

interface Props<Form> {
  steps: readonly Step<Form>[];
  form: Form;
}

export const nextStep = <Form,>({ steps, form }: Props<Form>): Step<Form> | undefined =>
  steps.find(({ isDone }) => !isDone(form));

/** Says what the person has to do next. */
export function NextStep<Form>(props: Props<Form>): ReactElement | undefined {
  const language = useAppState('localLang');
  const next = nextStep(props);
  return (
    next && (
      <AppText accessibilityLiveRegion="polite" kind="label" tone="quiet">
        {inLanguage(language, next.hint)}
      </AppText>
    )
  );
}

/** Sends a form, once nothing is missing in it. */
export const SendButton = <Form,>({
  title,
  onPress,
  ...form
}: Props<Form> & { title: string; onPress: () => void }): ReactElement => (
  <>
    <NextStep {...form} />
    <Button disabled={nextStep(form) !== undefined} onPress={onPress} title={title} />
  </>
);
