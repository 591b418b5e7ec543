import { type ComponentProps, type ReactElement, useState } from 'react';
import { CustomQuantityTextInput } from './CustomTextInputWithTitle';

interface Props
  extends Omit<
    ComponentProps<typeof CustomQuantityTextInput>,
    'validation' | 'handleOnReturnKey' | 'keyBoardType'
  > {
  least?: number;
  most: number;
  /** Gets each number within the bounds as it is typed, so that no button can be pressed ahead of it. */
  setText: (text: string) => void;
  /**
   * Gets what is no such number, the empty text too, once the person has left the box. The owner says what is wrong;
   * the box then shows the owner's number again.
   */
  onRefused: (typed: string) => void;
}

interface Typing {
  shown: string;
  /** What the owner held before, and holds again while no number within the bounds is typed. */
  before: string;
  /** The owner's number since; if it is another one, the owner has changed it. */
  owned: string;
}

/** A whole number. It is judged when the box is left: over a least value of 2 nobody could type "12" otherwise. */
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
  const leave = (): void => {
    setTyping(undefined);
    if (typing && !fits(typing.shown)) {
      onRefused(typing.shown);
    }
  };
  return (
    <CustomQuantityTextInput
      {...props}
      handleOnReturnKey={leave}
      keyBoardType="number-pad"
      setText={type}
      text={typing?.shown ?? owned}
    />
  );
}
