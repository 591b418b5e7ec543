/*
 * Lists the treatments and opens a sheet in which more days can be requested for one of them. A
 * press on the plus button hands the treatment to `useExtension`, and the sheet is shown as long
 * as that hook holds an extension.
 */
import type { ReactElement } from 'react';
import { RoundButton } from '@/components/RoundButton';
import { recordsOf } from '../edits';
import { isExtendable } from '../sheets/extension';
import { TreatmentSheet } from '../sheets/TreatmentSheet';
import { useExtension } from '../sheets/useExtension';
import type { SectionProps } from '../useCase';
import { Treatments } from './lists';

/** The treatments, with a plus button on each approved one for which more days can be requested. */
export function ExtendableTreatments({ at }: SectionProps): ReactElement {
  const { extension, extend, close } = useExtension(at);
  // `isExtendable` judges a treatment together with the others, so it needs the whole list.
  const treatments = recordsOf(at.rows.treatments);
  return (
    <>
      <Treatments
        at={at}
        beside={(treatment) =>
          isExtendable(treatment, treatments) && (
            <RoundButton
              icon="add"
              label={`More days, ${treatment.procedurename ?? ''}`}
              onPress={() => extend(treatment)}
            />
          )
        }
      />
      {extension && <TreatmentSheet at={at} extension={extension} onClose={close} />}
    </>
  );
}
