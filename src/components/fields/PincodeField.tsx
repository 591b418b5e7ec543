/*
 * Sets up the general text field for a mandatory pincode of at most six characters, with a number
 * pad and the shared pattern as its check. The parent component keeps the value and gets changes
 * through `setPincode`.
 */
import type { ReactElement } from 'react';
import { useStrings } from '@/Store/useStrings';
import { pincode as wholePincode } from '@/settings/patterns';
import { CustomTextInputWithTitle } from './CustomTextInputWithTitle';

interface Props {
  pincode: string;
  /** Gets all six digits, or an empty text. */
  setPincode: (pincode: string) => void;
  disableEditing?: boolean;
}

export const PincodeField = ({ pincode, setPincode, disableEditing }: Props): ReactElement => (
  <CustomTextInputWithTitle
    disableEditing={disableEditing}
    errorMsg="Invalid Pincode"
    hideCharCount
    keyBoardType="number-pad"
    mandatory
    maxCharaterAllowed={6}
    setText={setPincode}
    text={pincode}
    title={useStrings().pin}
    validation={wholePincode}
  />
);
