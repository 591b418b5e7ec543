/*
 * Shows a list of reasons and a field for remarks as one controlled pair. It keeps no state: the
 * values come in through `explanation`, and each field reports only its own part through `change`.
 * The parent has to merge that part into what it holds, or choosing a reason would lose the
 * remarks.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { CustomMultilineTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { ListField } from '@/components/fields/ListField';
import type { ServerList } from '@/components/fields/serverList';
import { useStrings } from '@/Store/useStrings';
import type { Reason } from '@/services/replies/hospitalReplies';
import { space } from '@/settings/theme';

/** How a clerk explains what they do with a case, such as its cancellation. */
export interface Explanation {
  /**
   * Undefined until a reason is chosen.
   */
  reason: Reason | undefined;
  remarks: string;
}

interface Props {
  explanation: Explanation;
  /**
   * Typing "late" calls this with only `remarks: 'late'`.
   */
  change: (part: Partial<Explanation>) => void;
  /**
   * Only `items` is required. Whatever else is given goes to the list field too, but the label
   * key, choice and title set here win.
   */
  reasons: Pick<ServerList<Reason>, 'items'> & Partial<ServerList<Reason>>;
  /** The title above the remarks; "Remarks" if it is missing. */
  title?: string | undefined;
  withSearch?: boolean;
  /** How many characters the remarks may have. */
  longest?: number;
}

/**
 * Without `longest` there is neither a note on special characters nor a counter. With a limit of
 * 100, twelve typed characters show "12/100".
 */
export function ReasonAndRemarks({
  explanation: { reason, remarks },
  change,
  reasons,
  title,
  withSearch,
  longest,
}: Props): ReactElement {
  const strings = useStrings();
  return (
    <>
      <ListField
        {...reasons}
        labelKey="reasondesc"
        mode={reason}
        setMode={(chosen) => change({ reason: chosen })}
        title="Select Reason"
        withSearch={withSearch}
      />
      <View>
        <CustomMultilineTextInputWithTitle
          hideCharCount
          mandatory
          maxCharaterAllowed={longest}
          setText={(typed) => change({ remarks: typed })}
          text={remarks}
          textInputHeight={96}
          title={title ?? strings.Remarks}
        />
        {longest !== undefined && (
          <View style={styles.note}>
            <AppText kind="small" style={styles.allowed} tone="quiet">
              Only ()?,./ special characters are allowed
            </AppText>
            <AppText kind="small" tone="quiet">
              {remarks.length}/{longest}
            </AppText>
          </View>
        )}
      </View>
    </>
  );
}

/**
 * The note takes the free width and so pushes the counter to the end of the row.
 */
const styles = StyleSheet.create({
  note: { flexDirection: 'row', gap: space.small },
  allowed: { flex: 1 },
});
