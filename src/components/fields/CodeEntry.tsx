import type { ReactElement } from 'react';
import { OtpEntry } from './OtpEntry';
import type { SentCode } from './useSentCode';

interface Props {
  code: SentCode;
  title: string;
  resendTitle?: string;
}

/** The field for a code that was sent to a phone. It shows as soon as the code was sent. */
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
