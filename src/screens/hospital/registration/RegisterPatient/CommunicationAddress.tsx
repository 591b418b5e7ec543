import type { ReactElement } from 'react';
import { CheckBoxComponent } from '@/components/fields/CheckBoxComponent';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { ListField } from '@/components/fields/ListField';
import { Complaint } from '@/components/NextStep';
import { useStrings } from '@/Store/useStrings';
import type { Address } from '@/services/replies/hospitalReplies';
import type { Maybe } from '@/settings/records';
import type { Form } from './form';
import type { Complaints } from './rules';
import type { PatientForm } from './useRegistration';

/** Some cards hold the text "null" in place of a missing line of the address. */
const written = (text: Maybe<string>): string => (text === 'null' ? '' : (text ?? ''));

const addressOn = (card: Address): Partial<Form> => ({
  pincode: String(card.pincode ?? ''),
  addressline1: written(card.addressline1),
  addressline2: written(card.addressline2),
});

const lines = [
  ['city', 'Village/Town/City'],
  ['addressline1', 'Address Line 1'],
  ['addressline2', 'Address Line 2'],
] as const;

const nothing = (): void => undefined;

interface Props {
  registration: PatientForm;
  card: Address;
  complaints: Complaints;
}

/** Asks where the patient lives. The address on the card is sent exactly as it is, so it can't be changed here. */
export function CommunicationAddress({ registration, card, complaints }: Props): ReactElement {
  const strings = useStrings();
  const { form, change, places } = registration;
  const { isCardAddress } = form;
  /**
   * State and district can only be read. They are those of the card, or of the first place that the typed pincode
   * serves.
   */
  const found = {
    items: [],
    mode: isCardAddress ? { statename: card.state, districtname: card.district } : places.items[0],
    setMode: nothing,
    disableEditing: true,
  };
  return (
    <>
      <CheckBoxComponent
        isChecked={isCardAddress}
        label2="Current communication address is same as card address"
        setChecked={(checked) =>
          change({ isCardAddress: checked, ...addressOn(checked ? card : {}) })
        }
      />
      <Complaint about={complaints.pincode}>
        <CustomTextInputWithTitle
          disableEditing={isCardAddress && Boolean(card.pincode)}
          hideCharCount
          keyBoardType="number-pad"
          mandatory
          maxCharaterAllowed={6}
          setText={(pincode) => change({ pincode })}
          text={form.pincode}
          title={strings.pin}
        />
      </Complaint>
      <ListField
        {...(isCardAddress ? undefined : places)}
        {...found}
        labelKey="statename"
        title={strings.state}
      />
      <ListField {...found} labelKey="districtname" title={strings.district} />
      {lines.map(([field, title]) => (
        <CustomTextInputWithTitle
          disableEditing={isCardAddress}
          hideCharCount
          key={field}
          setText={(text) => change({ [field]: text })}
          text={form[field]}
          title={title}
        />
      ))}
    </>
  );
}
