import type { ReactElement } from 'react';
import { RoundButton } from '@/components/RoundButton';
import { recordsOf } from '../edits';
import { isExtendable } from '../sheets/extension';
import { TreatmentSheet } from '../sheets/TreatmentSheet';
import { useExtension } from '../sheets/useExtension';
import type { SectionProps } from '../useCase';
import { Treatments } from './lists';

/** The plus on an approved treatment asks for more days of it. */
export function ExtendableTreatments({ at }: SectionProps): ReactElement {
  const { extension, extend, close } = useExtension(at);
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
