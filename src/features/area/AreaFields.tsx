import type { ReactElement } from 'react';
import { AppText } from '@/components/AppText';
import { ListField } from '@/components/fields/ListField';
import { useAppState } from '@/Store/store';
import { useStrings } from '@/Store/useStrings';
import { inLanguage } from '@/settings/inLanguage';
import { areaTitles } from './areaTitles';
import type { AreaCascade, AreaLevel, PlaceLevel } from './useAreaCascade';

/** Both read the same in every language. */
const kinds = [
  { label: 'Rural', value: 'R' },
  { label: 'Urban', value: 'U' },
] as const;

interface Props extends Pick<AreaCascade, 'area' | 'lists' | 'choose'> {
  chooseKind?: AreaCascade['chooseKind'];
  /** Which pickers stand here, if not all. */
  levels?: readonly AreaLevel[];
  isStateLocked?: boolean;
  isOutside?: boolean;
  inRow?: boolean;
}

/** The pickers of an area. Those below a district wait until it is known which way leads down. */
export function AreaFields({
  levels = ['state', 'district', 'kind', 'block', 'village'],
  ...rest
}: Props): ReactElement {
  const shown = levels.filter((level) => rest.area.kind || !/^(block|village)$/.test(level));
  return (
    <>
      {shown.map((level) =>
        level === 'kind' ? (
          <KindField {...rest} key={level} />
        ) : (
          <PlaceField {...rest} key={level} level={level} />
        ),
      )}
      {rest.isOutside && <Outside />}
    </>
  );
}

type FieldProps = Omit<Props, 'levels'>;

function PlaceField({
  level,
  area,
  lists,
  choose,
  isStateLocked,
  inRow,
}: FieldProps & { level: PlaceLevel }): ReactElement {
  return (
    <ListField
      {...lists[level]}
      disableEditing={level === 'state' && isStateLocked}
      inRow={inRow}
      labelKey="name"
      mode={area[level]}
      setMode={(place) => choose(level, place)}
      title={areaTitles(area, useStrings())[level]}
      withSearch
    />
  );
}

function KindField({ area, chooseKind, inRow }: FieldProps): ReactElement {
  return (
    <ListField
      inRow={inRow}
      items={kinds}
      labelKey="label"
      mode={kinds.find(({ value }) => value === area.kind)}
      setMode={({ value }) => chooseKind?.(value)}
      title={useStrings().ruralorUrban}
    />
  );
}

function Outside(): ReactElement {
  const language = useAppState('localLang');
  return (
    <AppText accessibilityLiveRegion="polite" kind="label" tone="error">
      {inLanguage(language, [
        "The scheme is not active in this member's state, so the address can't be completed here.",
        'इस सदस्य के राज्य में योजना चालू नहीं है, इसलिए पता यहां पूरा नहीं हो सकता।',
        'या सदस्याच्या राज्यात योजना सुरू नाही, म्हणून पत्ता येथे पूर्ण करता येत नाही.',
      ])}
    </AppText>
  );
}
