import type { KeyboardTypeOptions, TextInputProps } from 'react-native';
import { mobileText } from '@/components/fields/typedText';
import { validateAadhar } from '@/settings/aadhaar';
import { constantStrings } from '@/settings/buttonLabels';
import { emailAddress, mobileNumber } from '@/settings/patterns';

/** The rules for typing something that a person must prove to be their own, such as a mobile number. */
export interface ProvenKind {
  isValid: (text: string) => boolean;
  errorMsg: string;
  verify: string;
  entry: {
    keyBoardType: KeyboardTypeOptions;
    autoCapitalize?: TextInputProps['autoCapitalize'];
    autoComplete?: TextInputProps['autoComplete'];
    maxCharaterAllowed?: number;
    hideCharCount?: boolean;
  };
}

export const aadhaar: ProvenKind = {
  isValid: (text) => text.length === 12 && validateAadhar(text),
  errorMsg: 'Please Enter valid Aadhaar number',
  verify: constantStrings.validate,
  entry: {
    autoComplete: 'off',
    keyBoardType: 'number-pad',
    maxCharaterAllowed: 12,
    hideCharCount: true,
  },
};

export const email: ProvenKind = {
  isValid: (text) => emailAddress.test(text),
  errorMsg: 'Please enter valid Email ID',
  verify: constantStrings.verify,
  entry: { keyBoardType: 'email-address', autoCapitalize: 'none' },
};

export const mobile: ProvenKind = {
  isValid: (text) => mobileNumber.test(text),
  errorMsg: mobileText.errorMsg,
  verify: constantStrings.verify,
  entry: { keyBoardType: 'numeric', maxCharaterAllowed: 10 },
};

/** The titles of the field for the code that proves one of these, and of the button that sends it again. */
export const codeTitles = { title: 'Enter OTP', resendTitle: constantStrings.resend };
