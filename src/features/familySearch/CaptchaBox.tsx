import type { ReactElement } from 'react';
import { CaptchaField } from '@/components/fields/CaptchaField';
import type { CaptchaState } from './useCaptcha';

/** The field for the captcha of the next search. */
export const CaptchaBox = ({
  captcha,
  typed,
  type,
  get,
  inRow = false,
}: CaptchaState & { inRow?: boolean }): ReactElement => (
  <CaptchaField
    inRow={inRow}
    picture={captcha?.captcha}
    refresh={() => get()}
    setText={type}
    text={typed}
  />
);
