import type { ReactElement } from 'react';
import { AppText } from '@/components/AppText';
import { ListField } from '@/components/fields/ListField';
import { useStrings } from '@/Store/useStrings';
import { areaTitles } from './areaTitles';
import type { AreaCascade, AreaLevel, PlaceLevel } from './useAreaCascade';
import { hasLevel } from './useAreaLists';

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
  /** Of the choice between rural and urban. */
  kindTitle?: string | undefined;
  inRow?: boolean;
}

const isLower = (level: AreaLevel): level is 'block' | 'village' =>
  level === 'block' || level === 'village';

/** The pickers of an area. Those below a district wait until it is known which way leads down, and how far. */
export function AreaFields({
  levels = ['state', 'district', 'kind', 'block', 'village'],
  ...rest
}: Props): ReactElement {
  const shown = levels.filter((level) => !isLower(level) || hasLevel(rest.area, level));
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

function KindField({ area, chooseKind, inRow, kindTitle }: FieldProps): ReactElement {
  const { ruralorUrban } = useStrings();
  return (
    <ListField
      inRow={inRow}
      items={kinds}
      labelKey="label"
      mode={kinds.find(({ value }) => value === area.kind)}
      setMode={({ value }) => chooseKind?.(value)}
      title={kindTitle ?? ruralorUrban}
    />
  );
}

function Outside(): ReactElement {
  return (
    <AppText accessibilityLiveRegion="polite" kind="label" tone="error">
      {useStrings().schemeNotActiveThere}
    </AppText>
  );
}
