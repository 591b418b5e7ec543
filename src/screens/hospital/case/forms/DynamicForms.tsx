import {
  type ReactElement,
  type ReactNode,
  useDeferredValue,
  useMemo,
  useSyncExternalStore,
} from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { MissingInfo } from '@/components/fields/MissingInfo';
import { Complaint } from '@/components/NextStep';
import { constantStrings } from '@/settings/buttonLabels';
import { entriesOf } from '@/settings/helpers';
import { iconSize, space } from '@/settings/theme';
import {
  type FieldPlace,
  fieldAt,
  type GroupPlace,
  groupAt,
  groupsOf,
  type OpenForms,
} from './openForms';
import { isComplete, isDrawn, isRequired, missingFields, typeOf } from './rules';

interface Props {
  open: OpenForms;
  /** Locks the forms until the person wants to edit them. */
  isSaved: boolean;
  onSave: () => void;
  onEdit: () => void;
  /** What is shown below the title of each group. */
  underTitle?: ReactNode;
  /**
   * Set when another button can't go on without these forms. The page then moves to what is missing in them, or to
   * their own button.
   */
  complaint?: object | undefined;
}

/** Forms that the servers have designed, and the button that saves them. */
export function DynamicForms({
  open,
  isSaved,
  onSave,
  onEdit,
  underTitle,
  complaint,
}: Props): ReactElement {
  const { kind, forms, subscribe } = open;
  const complete = useSyncExternalStore(subscribe, () => isComplete(kind, forms()));
  // Two hundred fields take a slow phone more than a second, so the first group shows at once and the others after it.
  const isWhole = useDeferredValue(true, false);
  const places = forms().flatMap((each, form) =>
    groupsOf(each).flatMap((one, group): GroupPlace[] => (one ? [{ form, group }] : [])),
  );
  return (
    <>
      {places.slice(0, isWhole ? places.length : 1).map((place) => (
        <Group key={`${place.form}.${place.group}`} locked={isSaved} open={open} place={place}>
          {underTitle}
        </Group>
      ))}
      <Complaint about={complaint}>
        {!complete && <Lacking open={open} />}
        {isSaved ? (
          <Button kind="outline" onPress={onEdit} title={constantStrings.edit} />
        ) : (
          <Button disabled={!complete} onPress={onSave} title={kind.save} />
        )}
      </Complaint>
    </>
  );
}

/**
 * The list of the missing fields. It is a component of its own, drawn after the fields, so that typing waits neither
 * for this list nor for the other fields.
 */
function Lacking({ open: { kind, forms, subscribe } }: Pick<Props, 'open'>): ReactElement {
  const names = useSyncExternalStore(subscribe, () => missingFields(kind, forms()).join('\n'));
  const shown = useDeferredValue(names, '');
  return useMemo(
    () => <MissingInfo heading={kind.incomplete} missing={shown.split('\n').filter(Boolean)} />,
    [kind, shown],
  );
}

interface GroupProps<Place> {
  open: OpenForms;
  place: Place;
  locked: boolean;
}

function Group({
  open,
  place,
  locked,
  children,
}: GroupProps<GroupPlace> & { children: ReactNode }): ReactElement {
  const { kind, forms, subscribe } = open;
  const drawn = () =>
    entriesOf(groupAt(forms(), place)?.subfields).filter((field) => isDrawn(kind, field));
  // The ids are joined into one text, because React would draw again without end if it got a new list each time.
  useSyncExternalStore(subscribe, () =>
    drawn()
      .map(({ fieldid }) => fieldid)
      .join(),
  );
  return (
    <Card>
      <View style={styles.title}>
        {kind.sign && <Image source={kind.sign} style={styles.sign} />}
        <AppText accessibilityRole="header" strong style={styles.words} tone="accent">
          {groupAt(forms(), place)?.groupdesc}
        </AppText>
      </View>
      {children}
      {drawn().map(({ fieldid }) => (
        <Field key={fieldid} locked={locked} open={open} place={{ ...place, fieldid }} />
      ))}
    </Card>
  );
}

function Field({ open, place, locked }: GroupProps<FieldPlace>): ReactElement | null {
  const { kind, forms, subscribe } = open;
  const field = useSyncExternalStore(subscribe, () => fieldAt(forms(), place));
  const type = field && typeOf(field);
  const Editor = type && kind.editors[type];
  return field && Editor ? (
    <Editor
      field={field}
      locked={locked && !kind.spares?.includes(type ?? '')}
      mandatory={isRequired(kind, field)}
      open={open}
      place={place}
    />
  ) : null;
}

const styles = StyleSheet.create({
  title: { alignItems: 'center', flexDirection: 'row', gap: space.small },
  sign: { height: iconSize.normal, width: iconSize.normal },
  words: { flex: 1 },
});
