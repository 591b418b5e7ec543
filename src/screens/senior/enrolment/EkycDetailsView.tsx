import type { ComponentProps, ReactElement } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useStrings } from '@/Store/useStrings';
import type { EkycDetails } from '@/services/replies/enrolmentReplies';
import type { BenMemberRecord } from '@/settings/records';
import { border, colors, radius, space } from '@/settings/theme';
import { ekycRows } from './ekycRows';

interface Props {
  ekycData: EkycDetails;
  /** The record that a list has of the person, to be compared with the e-KYC. */
  sourceData?: BenMemberRecord;
  highlightDifference?: boolean;
}

/** The least width of a column. In a narrower one, names and numbers would be broken over two lines. */
const COLUMN = 130;

/** A table with the details of a person's e-KYC, beside those of their record if a list has one. */
export function EkycDetailsView({
  ekycData,
  sourceData,
  highlightDifference = false,
}: Props): ReactElement {
  const strings = useStrings();
  const { width, fontScale } = useWindowDimensions();
  const columns = sourceData ? 3 : 2;
  const isAbove = width < columns * COLUMN * fontScale;
  return (
    <View style={styles.table}>
      <View style={styles.row}>
        <Cell isAbove={isAbove} isLabel strong text={strings.fields} />
        {sourceData && <Cell isLabel strong text={strings.sourceDetails} />}
        <Cell isLabel strong text={strings.ekycDetails} />
      </View>
      {ekycRows(ekycData, sourceData).map(({ label, source, ekyc, isSame }) => {
        const mark = sourceData && highlightDifference && !isSame && differing;
        return (
          <View key={label} style={[styles.row, styles.line]}>
            <Cell isAbove={isAbove} isLabel text={strings[label]} />
            {sourceData && <Cell {...mark} text={source} />}
            <Cell {...mark} text={ekyc} />
          </View>
        );
      })}
    </View>
  );
}

const differing = { strong: true, tone: 'error' } as const;

interface CellProps extends Pick<ComponentProps<typeof AppText>, 'strong' | 'tone'> {
  text: string;
  isLabel?: boolean;
  /** The cell has a line of its own above the others. */
  isAbove?: boolean;
}

const Cell = ({ text, isLabel, isAbove, ...words }: CellProps): ReactElement => (
  <View style={[styles.cell, isLabel && styles.label, isAbove && styles.above]}>
    <AppText {...words} kind="small">
      {text}
    </AppText>
  </View>
);

const styles = StyleSheet.create({
  table: {
    borderColor: colors.line,
    borderRadius: radius.card,
    borderWidth: border.hair,
    overflow: 'hidden',
  },
  row: { flexDirection: 'row', flexWrap: 'wrap' },
  line: { borderTopColor: colors.line, borderTopWidth: border.hair },
  cell: { flex: 1, padding: space.small },
  label: { backgroundColor: colors.ground },
  above: { flexBasis: '100%' },
});
