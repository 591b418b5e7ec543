/*
 * Ends the stay of a treated patient in two stages, both driven by `at.discharge`. Until a
 * discharge form is saved, the clerk ticks the box and picks a type beside the other exits. Once
 * one is saved, `Leaving` takes over: a press saves pending changes, then the verification sheet
 * opens, and its acceptance or pass submits the discharge. A case without a stored request id gets
 * neither stage.
 */
import { useMutation, useQuery } from '@tanstack/react-query';
import { type ReactElement, useState } from 'react';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { CheckBoxComponent } from '@/components/fields/CheckBoxComponent';
import { ListField } from '@/components/fields/ListField';
import { listOf } from '@/components/fields/serverList';
import { NextStep } from '@/components/NextStep';
import { Obstacle } from '@/services/failures';
import { once, staysOpen } from '@/services/queries';
import { riru } from '@/services/riru';
import { constantStrings } from '@/settings/buttonLabels';
import { SentSheet } from '../../SentSheet';
import { VerifySheet } from '../../VerifySheet';
import { isComplete } from '../forms/rules';
import { Exits, NoRequest } from '../sections/treated';
import type { SectionProps } from '../useCase';
import { dischargeTypes } from './queries';
import { dischargeRequest } from './request';

/** The buttons that discharge a treated patient, or open a resubmission or an enhancement of the request. */
export function DischargeFoot({ at }: SectionProps): ReactElement {
  if (!at.facts.stored?.requestid) {
    return <NoRequest at={at} />;
  }
  return at.discharge.isDecided ? (
    <Leaving at={at} />
  ) : (
    <>
      <Ready at={at} />
      <Exits at={at} />
    </>
  );
}

function Ready({ at }: SectionProps): ReactElement {
  const { isReady, setReady, type, setType } = at.discharge;
  // The types load only once the box is ticked. Changing the tick also clears the chosen type,
  // since `setReady` resets it.
  const types = useQuery({ ...dischargeTypes(at.record.careplan), enabled: isReady });
  return (
    <Card>
      <CheckBoxComponent
        isChecked={isReady}
        label={constantStrings.discharge}
        setChecked={setReady}
      />
      {isReady && (
        <NextStep>
          <ListField
            {...listOf(types)}
            labelKey="formdesc"
            mode={type}
            setMode={setType}
            title="Discharge Type"
          />
        </NextStep>
      )}
    </Card>
  );
}

/**
 * The button that discharges the patient. It first saves the form if that was changed, then the patient proves who they
 * are.
 */
function Leaving({ at }: SectionProps): ReactElement {
  const { form, onFile } = at.discharge;
  const [isProving, prove] = useState(false);
  const saving = useMutation({
    mutationFn: async () => {
      // Throwing here keeps `onSuccess` from running, so an incomplete form is neither saved nor
      // followed by the verification sheet. With only a form on file, `form` is undefined and this
      // check is skipped.
      if (form && !isComplete(form.open.kind, form.open.forms())) {
        throw new Obstacle('Alert', form.open.kind.incomplete, { button: 'Ok' });
      }
      await at.discharge.saveForm();
    },
    meta: staysOpen,
    onSuccess: () => prove(true),
  });
  const discharging = useMutation({
    mutationFn: async () => {
      // The form that was on file when the case opened wins over one filled in now.
      const left = onFile ?? form?.open.forms()[0];
      if (left) {
        await riru.dischargeSubmit(
          dischargeRequest(at.facts.registrationid, left, at.coded.forDischarge()),
        );
        // The kept input is cleared only after the submission has succeeded. If the call fails,
        // the error skips this line, so the coded rows are still there for another try.
        at.unsent.clear();
      }
    },
    meta: staysOpen,
  });
  const discharge = once(() => discharging.mutate());
  const { person } = at.facts;
  const button = (
    <Button onPress={once(() => saving.mutate())} title={constantStrings.discharge_Submit} />
  );
  return (
    <>
      {form ? <NextStep>{button}</NextStep> : button}
      {isProving && person && (
        <VerifySheet
          facts={[
            { label: 'Programme ID', value: person.programid ?? 'NA' },
            { label: 'Household ID', value: person.householdid ?? 'NA' },
          ]}
          onAccepted={discharge}
          onClose={() => prove(false)}
          onPass={discharge}
          patient={person}
          title="Verify"
          years=" y.o   |   "
        />
      )}
      <SentSheet
        message="Discharge request has been submitted successfully"
        open={discharging.isSuccess}
      />
    </>
  );
}
