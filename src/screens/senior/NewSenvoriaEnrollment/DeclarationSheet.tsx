/*
 * Shows a modal in which a person picks the scheme that they have, reads what giving it up means,
 * and ticks their consent. The declaration is held by the caller: a change here builds a new one
 * and passes it to `setDeclaration`. From that one value, the rules in `./declaration` decide what
 * is shown and whether the user can proceed. The option without a scheme needs no tick, since
 * `withOption` confirms it at once.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { DecisionButtons } from '@/components/DecisionButtons';
import { CheckBoxComponent } from '@/components/fields/CheckBoxComponent';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { NextGap } from '@/components/fields/MissingInfo';
import { RadioButton } from '@/components/fields/RadioButton';
import { NextStep } from '@/components/NextStep';
import { PrimaryModal } from '@/components/PrimaryModal';
import { useAppState } from '@/Store/store';
import { useStrings } from '@/Store/useStrings';
import { fillText } from '@/settings/helpers';
import { forfeiture } from '@/settings/strings/consents/forfeiture';
import { space } from '@/settings/theme';
import {
  type Declaration,
  declaredSchemes,
  hasNone,
  isDeclared,
  isNamed,
  lacksScheme,
  withOption,
} from './declaration';

interface Props {
  open: boolean;
  declaration: Declaration;
  setDeclaration: (declaration: Declaration) => void;
  onProceed: () => void;
  onCancel: () => void;
}

/** Asks which other scheme a person has, and whether they give it up for this one. */
export function DeclarationSheet({
  open,
  declaration,
  setDeclaration,
  onProceed,
  onCancel,
}: Props): ReactElement {
  const strings = useStrings();
  const { option } = declaration;
  // The scheme is asked for before the consent, because the tick is disabled while the scheme is
  // unknown. With CGHS chosen but no tick, only the consent is left, so the title of the
  // declaration is named.
  const next = strings[lacksScheme(declaration) ? 'scheme' : 'declarationTitle'];
  // A tick alone isn't enough. If the typed name is emptied after the tick, `isConfirmed` stays
  // true, but this becomes false and the gap is shown again.
  const isDone = isDeclared(declaration);
  // Placed plainly while nothing is chosen, and in a `NextStep` keyed by the option after that.
  // The key makes React mount the step anew for each change of option.
  const notice = <Forfeiture declaration={declaration} setDeclaration={setDeclaration} />;
  return (
    <PrimaryModal
      childView={
        <View style={styles.content}>
          <RadioButton
            comparisionKey="value"
            optionList={declaredSchemes}
            selectedItem={option?.value}
            setSelectedItem={(chosen) => setDeclaration(withOption(declaration, chosen))}
            width="100%"
          />
          {option ? <NextStep key={option.key}>{notice}</NextStep> : notice}
        </View>
      }
      footer={
        <>
          {!isDone && <NextGap missing={[fillText(strings.nextField, { field: next })]} />}
          <DecisionButtons isReady={isDone} onCancel={onCancel} onProceed={onProceed} />
        </>
      }
      hideCloseButton
      open={open}
      title={strings.declarationTitle}
    />
  );
}

/**
 * The text that says what a person loses by giving up their scheme, and the tick to confirm it. It is hidden if they
 * have none.
 */
function Forfeiture({
  declaration,
  setDeclaration,
}: Pick<Props, 'declaration' | 'setDeclaration'>): ReactElement | null {
  const strings = useStrings();
  // An absent or empty language counts as English, so the text appears once and isn't looked up
  // under an empty key.
  const language = useAppState('localLang') || 'ENG';
  return hasNone(declaration) ? null : (
    <>
      {isNamed(declaration) && (
        <CustomTextInputWithTitle
          errorMsg="Only ,._- special characters are allowed"
          hideCharCount
          inEnglish
          mandatory
          setText={(scheme) => setDeclaration({ ...declaration, scheme })}
          text={declaration.scheme}
          title={strings.scheme}
          validation={/^[a-zA-Z0-9,._ -]{2,1000}$/}
        />
      )}
      <AppText kind="label">{forfeiture.ENG}</AppText>
      {language !== 'ENG' && <AppText kind="label">{forfeiture[language]}</AppText>}
      <CheckBoxComponent
        disableEditing={lacksScheme(declaration)}
        isChecked={declaration.isConfirmed}
        label2={strings.declarationNote2}
        setChecked={(isConfirmed) => setDeclaration({ ...declaration, isConfirmed })}
      />
    </>
  );
}

const styles = StyleSheet.create({
  content: { gap: space.medium },
});
