import type { Identity } from '@/features/aadhaarExchange/machine';
import type { Details } from '@/features/memberDetails/rules';
import { appVersion } from '@/platform/device';
import type { AppState } from '@/Store/state';
import type { Maybe } from '@/settings/records';

type Detail = readonly [fieldName: string, fieldValue: Maybe<string>];

interface Enrolled {
  identity: Pick<Identity, 'consent'>;
  details: Pick<Details, 'area' | 'mobile'>;
}

/**
 * The additional details in every enrolment request, in the order that the servers expect. `source` is for details of
 * the list that the person comes from. `more` is added at the end.
 */
export function additionalDetails(
  { identity, details: { area, mobile } }: Enrolled,
  { isBenUser, primaryBenMobile }: Pick<AppState, 'isBenUser' | 'primaryBenMobile'>,
  { source = [], more = [] }: { source?: readonly Detail[]; more?: readonly Detail[] } = {},
) {
  const isUrban = area.kind === 'U';
  const fields: readonly Detail[] = [
    ['aadhaar_consent', identity.consent ? 'Y' : 'N'],
    ['app_version', appVersion],
    ['mobileVerifyExemp', mobile.has === 'No' ? 'Y' : 'N'],
    ...source,
    ['State', area.state?.name],
    ['District', area.district?.name],
    [isUrban ? 'Town' : 'Sub-District', area.block?.name],
    // The servers call a ward "City".
    [isUrban ? 'City' : 'Village', area.village?.name],
    ['BenMobileNumber', isBenUser ? primaryBenMobile : null],
    ...more,
  ];
  return fields.map(([fieldName, fieldValue]) => ({ fieldName, fieldValue: fieldValue ?? null }));
}
