import { type ComponentProps, type ReactElement, useRef, useState } from 'react';
import { CustomQuantityTextInput } from './CustomTextInputWithTitle';
import { useOpenBox } from './openBoxes';

interface Props
  extends Omit<
    ComponentProps<typeof CustomQuantityTextInput>,
    'validation' | 'handleOnReturnKey' | 'keyBoardType'
  > {
  least?: number;
  most: number;
  /** Gets each number within the bounds as soon as it is typed, so that a button that is pressed next knows it. */
  setText: (text: string) => void;
  /**
   * Gets any other text, even an empty one, when the person leaves the box or presses a button that would go on without
   * it. This function has to say what is wrong, and such buttons do nothing until its promise ends. The box shows the
   * last valid number again.
   */
  onRefused: (typed: string) => Promise<unknown>;
}

interface Typing {
  shown: string;
  /** The parent component's number before the typing. The parent gets it back while the typed text is out of bounds. */
  before: string;
  /** The number that the parent component should have now. If it has another one, it has changed the number itself. */
  owned: string;
}

/**
 * A box for a whole number. It refuses a text only after the typing has ended. Otherwise, with a least value of 2,
 * nobody could type the "1" of "12".
 */
export function WholeNumberInput({
  text,
  least = 0,
  most,
  setText,
  onRefused,
  ...props
}: Props): ReactElement {
  const [last, setTyping] = useState<Typing>();
  const owned = String(text ?? '');
  const typing = last?.owned === owned ? last : undefined;
  const fits = (typed: string): boolean =>
    /^\d+$/.test(typed) && Number(typed) >= least && Number(typed) <= most;
  const type = (shown: string): void => {
    const before = typing?.before ?? owned;
    const next = fits(shown) ? String(Number(shown)) : before;
    setTyping({ shown, before, owned: next });
    if (next !== owned) {
      setText(next);
    }
  };
  const isRefused = useRef(false);
  const judge = (): boolean => {
    // A text is refused only once. The alert takes the focus from the box, and a second press may come before the alert
    // shows.
    if (typing && !isRefused.current) {
      setTyping(undefined);
      if (!fits(typing.shown)) {
        isRefused.current = true;
        void onRefused(typing.shown).finally(() => {
          isRefused.current = false;
        });
      }
    }
    return !isRefused.current;
  };
  useOpenBox(judge);
  return (
    <CustomQuantityTextInput
      {...props}
      handleOnReturnKey={judge}
      keyBoardType="number-pad"
      setText={type}
      text={typing?.shown ?? owned}
    />
  );
}
