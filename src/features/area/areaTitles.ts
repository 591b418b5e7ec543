import type { StringTable } from '@/settings/AppString';
import type { Area } from './useAreaLists';

/** The titles of an area's fields. Below the district they depend on whether the area is rural or urban. */
export const areaTitles = ({ kind }: Area, strings: StringTable) => ({
  state: strings.state,
  district: strings.district,
  block: kind === 'U' ? `${strings.city}/${strings.town}` : strings.subdistrict,
  village: kind === 'U' ? strings.ward : strings.village,
});
