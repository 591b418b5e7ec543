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
  /** Gets each number within the bounds as it is typed, so that no button can be pressed ahead of it. */
  setText: (text: string) => void;
  /**
   * Gets what is no such number, the empty text too, once the person leaves the box or presses what would go on without
   * it. The owner says what is wrong, and nothing goes on until that is read; the box shows the owner's number again.
   */
  onRefused: (typed: string) => Promise<unknown>;
}

interface Typing {
  shown: string;
  /** What the owner held before, and holds again while no number within the bounds is typed. */
  before: string;
  /** The owner's number since; if it is another one, the owner has changed it. */
  owned: string;
}

/** A whole number, refused only at the end of the typing: with a least value of 2, the "1" of "12" would be refused. */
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
    // The alert takes the focus, and a second press may come before it shows: neither is another refusal.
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
