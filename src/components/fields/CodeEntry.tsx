import type { ReactElement } from 'react';
import { OtpEntry } from './OtpEntry';
import type { SentCode } from './useSentCode';

interface Props {
  code: SentCode;
  title: string;
  resendTitle?: string;
}

/** Where a code is typed, once one was sent. */
export const CodeEntry = ({ code, ...titles }: Props): ReactElement | undefined =>
  code.sent && (
    <OtpEntry
      {...titles}
      autoFocus
      message={code.sent.message}
      onResend={code.ask}
      secondsLeft={code.secondsLeft}
      setText={code.type}
      text={code.text}
    />
  );
