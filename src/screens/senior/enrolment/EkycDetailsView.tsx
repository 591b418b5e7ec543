import type { ComponentProps, ReactElement, ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useStrings } from '@/Store/useStrings';
import type { EkycDetails } from '@/services/enrolmentReplies';
import type { BenMemberRecord } from '@/settings/records';
import { border, colors, radius, space } from '@/settings/theme';
import { ekycRows } from './ekycRows';

interface Props {
  ekycData: EkycDetails;
  /** The record of a list, to be compared with it. */
  sourceData?: BenMemberRecord;
  highlightDifference?: boolean;
}

/** Who somebody is by their e-KYC, and beside it what a list says of them. */
export function EkycDetailsView({
  ekycData,
  sourceData,
  highlightDifference = false,
}: Props): ReactElement {
  const strings = useStrings();
  return (
    <View style={styles.table}>
      <Row isHead label={strings.fields}>
        {sourceData && <Cell isLabel strong text={strings.sourceDetails} />}
        <Cell isLabel strong text={strings.ekycDetails} />
      </Row>
      {ekycRows(ekycData, sourceData).map(({ label, source, ekyc, isSame }) => {
        const mark = sourceData && highlightDifference && !isSame && differing;
        return (
          <Row key={label} label={strings[label]}>
            {sourceData && <Cell {...mark} text={source} />}
            <Cell {...mark} text={ekyc} />
          </Row>
        );
      })}
    </View>
  );
}

const differing = { strong: true, tone: 'error' } as const;

/** With less room, three columns cut long names and phone numbers in two. */
const THREE_COLUMNS = 350;

interface RowProps {
  label: string;
  isHead?: boolean;
  children: ReactNode;
}

/** What a line is about, and beside it what is said of that: below it where there is little room. */
function Row({ label, isHead = false, children }: RowProps): ReactElement {
  const { width, fontScale } = useWindowDimensions();
  const isWide = width / fontScale >= THREE_COLUMNS;
  return (
    <View style={[isWide && styles.row, !isHead && styles.line]}>
      <View style={[styles.cell, styles.label, isWide && styles.column]}>
        <AppText kind="small" strong={isHead}>
          {label}
        </AppText>
      </View>
      <View style={[styles.row, isWide && styles.columns]}>{children}</View>
    </View>
  );
}

interface CellProps extends Pick<ComponentProps<typeof AppText>, 'strong' | 'tone'> {
  text: string;
  isLabel?: boolean;
}

const Cell = ({ text, isLabel, ...words }: CellProps): ReactElement => (
  <View style={[styles.cell, styles.column, isLabel && styles.label]}>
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
  row: { flexDirection: 'row' },
  line: { borderTopColor: colors.line, borderTopWidth: border.hair },
  cell: { padding: space.small },
  label: { backgroundColor: colors.ground },
  column: { flex: 1 },
  columns: { flex: 2 },
});
