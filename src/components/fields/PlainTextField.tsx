import type { ReactElement } from 'react';
import { CustomTextInputWithTitle } from './CustomTextInputWithTitle';
import { plainText } from './typedText';

interface Props {
  title: string;
  text: string;
  setText: (text: string) => void;
  disableEditing?: boolean | undefined;
}

/** A name, or the number of a paper, that a form can't do without. */
export const PlainTextField = (props: Props): ReactElement => (
  <CustomTextInputWithTitle {...plainText} {...props} hideCharCount mandatory />
);
