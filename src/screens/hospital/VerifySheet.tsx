import { type ComponentProps, type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { CheckBoxComponent } from '@/components/fields/CheckBoxComponent';
import { PrimaryModal } from '@/components/PrimaryModal';
import { ExchangePanel } from '@/features/aadhaarExchange/ExchangePanel';
import type { AuthMode } from '@/features/aadhaarExchange/rules';
import { useAadhaarExchange } from '@/features/aadhaarExchange/useAadhaarExchange';
import { useAppState } from '@/Store/store';
import { useStrings } from '@/Store/useStrings';
import type { BeneficiarySearchRecord } from '@/services/replies/hospitalReplies';
import { constantStrings } from '@/settings/buttonLabels';
import { entriesOf, recordOf } from '@/settings/helpers';
import type { Identifier, Maybe } from '@/settings/records';
import { colors, radius, space } from '@/settings/theme';
import { PatientFacts } from './PatientFacts';

/** The servers' record of the person who is to prove who they are. */
type Proven = Pick<
  BeneficiarySearchRecord,
  'aadhaar' | 'hhid' | 'miravelid' | 'name' | 'dateofbirth' | 'gender'
> & {
  permanentaddress?: Maybe<{ statecode?: Maybe<Identifier> } | ''>;
  /** If there are several care plans, the first one counts. */
  careplan?: Maybe<CarePlan | ''> | readonly Maybe<CarePlan>[];
};
type CarePlan = { careplancode?: Maybe<Identifier> };

interface Props extends Omit<ComponentProps<typeof PatientFacts>, 'patient'> {
  title: string;
  patient: Proven;
  /** What the rules object to; empty if they don't. */
  objections?: string;
  onClose: () => void;
  onAccepted: (mode: AuthMode) => void;
  /** Called when a superintendent goes on without a proof. */
  onPass: () => void;
}

/** Lets a hospital's patient prove who they are. The sheet closes before it calls `onAccepted` or `onPass`. */
export function VerifySheet({
  title,
  patient,
  objections = '',
  onClose,
  onAccepted,
  onPass,
  ...facts
}: Props): ReactElement {
  const mayPass = useAppState('currentUserRole').roleName === 'Medical-Superintendent';
  const strings = useStrings();
  const { permanentaddress, careplan, hhid, miravelid, aadhaar } = patient;
  const { careplancode } = recordOf(entriesOf([careplan].flat())[0]);
  const exchange = useAadhaarExchange({
    system: 'transaction',
    subject: {
      ids: [recordOf(permanentaddress).statecode, careplancode, hhid, miravelid],
      purpose: 'K',
    },
    authType: 'AUTHENTICATION',
    number: { entry: 'none', sealed: aadhaar ?? '', passPhrase: String(hhid) },
    onAccepted: ({ mode }) => {
      onClose();
      onAccepted(mode);
    },
  });
  return (
    <PrimaryModal
      childView={
        <View style={styles.content}>
          {objections !== '' && (
            <View style={styles.objections}>
              <AppText tone="error">{objections.trim()}</AppText>
            </View>
          )}
          <PatientFacts {...facts} patient={patient} />
          <ExchangePanel exchange={exchange} titles={{ mode: 'Select the Authentication Type' }} />
          {exchange.problem && !mayPass && <AppText>{strings.superintendentMayPass}</AppText>}
        </View>
      }
      footer={
        <Ways
          mayPass={mayPass}
          onClose={onClose}
          onPass={() => {
            onClose();
            onPass();
          }}
        />
      }
      open
      opensAtStep
      setOpen={onClose}
      title={title}
    />
  );
}

/**
 * The buttons of the sheet. A successful proof closes the sheet by itself, so only a superintendent, who may go on
 * without a proof, has a button to go on.
 */
function Ways({
  mayPass,
  onPass,
  onClose,
}: {
  mayPass: boolean;
  onPass: () => void;
  onClose: () => void;
}): ReactElement {
  const [isTicked, tick] = useState(false);
  return (
    <>
      {mayPass && (
        <CheckBoxComponent
          isChecked={isTicked}
          label="Proceed without Verification"
          setChecked={tick}
        />
      )}
      <View style={styles.ways}>
        <Button kind="outline" onPress={onClose} style={styles.way} title={constantStrings.close} />
        {mayPass && (
          <Button
            disabled={!isTicked}
            onPress={onPass}
            style={styles.way}
            title={constantStrings.proceed}
          />
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  content: { gap: space.large },
  ways: { flexDirection: 'row', gap: space.medium },
  way: { flex: 1 },
  objections: {
    backgroundColor: colors.errorGround,
    borderRadius: radius.card,
    padding: space.medium,
  },
});
