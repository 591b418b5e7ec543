import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStrings } from '@/Store/useStrings';
import { aadhaarConsent } from '@/settings/strings/consents/aadhaar';
import { space } from '@/settings/theme';
import { AppText } from './AppText';
import { Button } from './Button';
import { CheckBoxComponent } from './fields/CheckBoxComponent';
import { PrimaryModal } from './PrimaryModal';

interface Props {
  open: boolean;
  isChecked: boolean;
  setChecked: (checked: boolean) => void;
  onAllow: () => void;
  onDeny: () => void;
  /** What is accepted, where it isn't an Aadhaar authentication. */
  text?: string | undefined;
}

/** Asks for somebody's consent. Nothing can be allowed before the box is ticked. */
export function ConsentSheet({
  open,
  isChecked,
  setChecked,
  onAllow,
  onDeny,
  text = `${aadhaarConsent.ENG}\n\n${aadhaarConsent.HND}`,
}: Props): ReactElement {
  const strings = useStrings();
  return (
    <PrimaryModal
      childView={<AppText>{text}</AppText>}
      footer={
        <>
          <CheckBoxComponent isChecked={isChecked} setChecked={setChecked} />
          <View style={styles.buttons}>
            <Button kind="outline" onPress={onDeny} style={styles.button} title={strings.deny} />
            <Button
              disabled={!isChecked}
              onPress={onAllow}
              style={styles.button}
              title={strings.allow}
            />
          </View>
        </>
      }
      hideCloseButton
      open={open}
      title={strings.consent}
    />
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: space.medium },
  button: { flex: 1 },
});
