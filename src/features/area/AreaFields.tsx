import type { ReactElement } from 'react';
import { AppText } from '@/components/AppText';
import { ListField } from '@/components/fields/ListField';
import { useStrings } from '@/Store/useStrings';
import { areaTitles } from './areaTitles';
import type { AreaCascade, AreaLevel, PlaceLevel } from './useAreaCascade';
import { hasLevel } from './useAreaLists';

/** Both labels are English in every language. */
const kinds = [
  { label: 'Rural', value: 'R' },
  { label: 'Urban', value: 'U' },
] as const;

interface Props extends Pick<AreaCascade, 'area' | 'lists' | 'choose'> {
  chooseKind?: AreaCascade['chooseKind'];
  /** The fields to show. If this is left out, all are shown. */
  levels?: readonly AreaLevel[];
  isStateLocked?: boolean;
  isOutside?: boolean;
  /** The title of the choice between rural and urban. */
  kindTitle?: string | undefined;
  inRow?: boolean;
}

const isLower = (level: AreaLevel): level is 'block' | 'village' =>
  level === 'block' || level === 'village';

/**
 * The fields for an area. The fields below the district appear when rural or urban is chosen, and only if there are
 * such places.
 */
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
