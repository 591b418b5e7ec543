import type { ReactElement } from 'react';
import { CustomTextInputWithTitle } from './CustomTextInputWithTitle';
import { plainText } from './typedText';

interface Props {
  title: string;
  text: string;
  setText: (text: string) => void;
  disableEditing?: boolean | undefined;
}

/** A required field for a name or for the number of a document. */
export const PlainTextField = (props: Props): ReactElement => (
  <CustomTextInputWithTitle {...plainText} {...props} hideCharCount mandatory />
);
