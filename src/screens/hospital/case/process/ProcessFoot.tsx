import { useMutation } from '@tanstack/react-query';
import type { ReactElement, ReactNode } from 'react';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { once } from '@/services/queries';
import { riru } from '@/services/riru';
import { type Explanation, ReasonAndRemarks } from '../../ReasonAndRemarks';
import { SentSheet } from '../../SentSheet';
import { told } from '../facts/queries';
import { useReasons } from '../facts/useReasons';
import { BackFoot } from '../sections/BackFoot';
import { useKept } from '../sheets/useKept';
import type { SectionProps } from '../useCase';

/** What a hospital can ask of a payer who is done with a case. */
export interface ProcessKind {
  process: 'REPROCESS' | 'ERRONEOUS';
  /** Over the remarks. */
  title?: string;
  hasReasonSearch: boolean;
  button: string;
  sent: string;
}

interface Props extends SectionProps {
  kind: ProcessKind;
  /** What is sent beside reason and remarks; undefined: it can't be sent like this, and the person has been told why. */
  more?: () => object | undefined;
  /** Above the reason. */
  children?: ReactNode;
}

const unexplained: Explanation = { reason: undefined, remarks: '' };

export function ProcessFoot({ at, kind, more = () => ({}), children }: Props): ReactElement {
  const { registrationid, careplanid } = at.facts;
  const { process, title, hasReasonSearch, button, sent } = kind;
  const [explanation, change] = useKept(at.kept, unexplained);
  const { reason, remarks } = explanation;
  const reasons = useReasons(careplanid, process);
  const { mutate, isSuccess } = useMutation({
    mutationFn: (added: object) =>
      riru.cancelPreauthAPI({
        casenumber: registrationid,
        remarks,
        process,
        reasoncodes: reason?.reasoncode,
        ...added,
      }),
    meta: told,
  });
  const send = once(() => {
    const added = more();
    if (added) {
      mutate(added);
    }
  });
  // Reasons are those of the patient's plan.
  return at.facts.person && at.facts.basis?.requestid ? (
    <>
      <Card>
        {children}
        <ReasonAndRemarks
          change={change}
          explanation={explanation}
          reasons={reasons}
          title={title}
          withSearch={hasReasonSearch}
        />
      </Card>
      <Button disabled={!reason || remarks.trim() === ''} onPress={send} title={button} />
      <SentSheet message={sent} open={isSuccess} />
    </>
  ) : (
    <BackFoot at={at} />
  );
}
