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
import type { SectionProps } from '../useCase';
import { useKept } from '../useKept';

/** How the two requests differ that a hospital can send after the payer has decided on its claim. */
export interface ProcessKind {
  process: 'REPROCESS' | 'ERRONEOUS';
  /** The title above the remarks. */
  title?: string;
  hasReasonSearch: boolean;
  button: string;
  sent: string;
}

interface Props extends SectionProps {
  kind: ProcessKind;
  /**
   * Returns the fields that are sent beside reason and remarks. If it returns undefined, nothing is sent, and the clerk
   * has already read why.
   */
  more?: () => object | undefined;
  /** Shown above the reason. */
  children?: ReactNode;
}

export function ProcessFoot({ at, kind, more = () => ({}), children }: Props): ReactElement {
  const { registrationid, careplanid } = at.facts;
  const { process, title, hasReasonSearch, button, sent } = kind;
  const [explanation, change] = useKept<Explanation>(at.unsent, process, {
    reason: undefined,
    remarks: '',
  });
  const { reason, remarks } = explanation;
  const reasons = useReasons(careplanid, process);
  const { mutate, isSuccess } = useMutation({
    mutationFn: async (added: object) => {
      await riru.cancelPreauthAPI({
        casenumber: registrationid,
        remarks,
        process,
        reasoncodes: reason?.reasoncode,
        ...added,
      });
      at.unsent.clear();
    },
    meta: told,
  });
  const send = once(() => {
    const added = more();
    if (added) {
      mutate(added);
    }
  });
  // The reasons depend on the patient's care plan, so they can't be asked for before the patient is known.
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
