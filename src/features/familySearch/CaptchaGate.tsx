import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { PrimaryModal } from '@/components/PrimaryModal';
import { useStrings } from '@/Store/useStrings';
import { CaptchaBox } from '@/screens/beneficiary/OperatorDashboard/SearchForm';
import type { FamilySearch } from '@/screens/beneficiary/OperatorDashboard/useFamilySearch';
import { space } from '@/settings/theme';

/** Every page of families needs a captcha of its own. */
export function CaptchaGate({ asked, ask, captcha, proceed }: FamilySearch): ReactElement {
  const strings = useStrings();
  return (
    <PrimaryModal
      childView={
        <View style={styles.content}>
          {captcha.captcha && <CaptchaBox {...captcha} />}
          <Button
            disabled={captcha.typed.trim() === ''}
            onPress={proceed}
            title={strings.proceed}
          />
          <Button kind="outline" onPress={() => ask(undefined)} title={strings.cancel} />
        </View>
      }
      hideCloseButton
      open={asked !== undefined}
      title={strings.enterCaptcha}
    />
  );
}

const styles = StyleSheet.create({ content: { gap: space.medium } });
