import type { StringTable } from '@/settings/AppString';
import type { Area } from './useAreaLists';

/** The names of an area's levels; those below the district depend on the way down. */
export const areaTitles = ({ kind }: Area, strings: StringTable) => ({
  state: strings.state,
  district: strings.district,
  block: kind === 'U' ? `${strings.city}/${strings.town}` : strings.subdistrict,
  village: kind === 'U' ? strings.ward : strings.village,
});
