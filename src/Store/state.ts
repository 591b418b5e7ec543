import { AppString, type Language } from '@/settings/AppString';
import type {
  DecryptResponse,
  EntityRoleRecord,
  RoleSelection,
  ServerRecord,
  ValidateResponse,
} from './records';

export interface AppState {
  initResponse: ServerRecord;
  validateResponse: ValidateResponse;
  decryptResponse: DecryptResponse;
  selectedMenuTab: string;
  selectedBeneficiaryData: ServerRecord;
  isLogin: boolean;
  userRoleList: EntityRoleRecord[];
  currentUserRole: EntityRoleRecord;
  currentUser: string;
  selectedCurrentUser: RoleSelection;
  reasonResponse: ServerRecord;
  SelectedWorklist: ServerRecord;
  refreshDashboard: boolean;
  IDMToken: string;
  accessToken: string;
  /**
   * The time when the access token came, in milliseconds since 1970. A number is still a number after it was stored and
   * read again.
   */
  accessTokenTime: number | null;
  localLang: Language | '';
  isBenUser: boolean;
  privacyPolicyConsent: boolean;
  refreshSearch: boolean;
  refreshYexaSearch: boolean;
  benAuthMode: string;
  primaryBenAadhaar: string;
  primaryBenMobile: string;
  primaryBenTxn: string;
  benSelectedStateCode: string;
  selectedSchemeCode: string;
  selectedMasterSchemeCode: string;
  primaryBenAuthenticatedIDs: string[];
  deviceUniqueId: string;
  /** The agency that runs the scheme in the state that was searched. It is an empty list until the agency is known. */
  parentEntityIDs: EntityRoleRecord | never[];
  selectedCurrentApp: string;
  primaryMemberAadharAuth: ServerRecord;

  /*
   * Nothing in the app reads the keys from here to the end, and only the first four are written. They stay because they
   * belong to the shape that was agreed for the state.
   */
  userRoleArr: readonly string[];
  IDMTokenTime: number | null;
  notiCount: number;
  selectedUserAppLoginType: string;
  userType: string;
  userID: string;
  authModes: string[];
  selectedState: ServerRecord;
  StateList: ServerRecord;
  searchBeneficiaryData: ServerRecord[] | ServerRecord;
  showDashboardLoader: boolean;
  isPreviewed: boolean;
  simData: ServerRecord[];
  userRoleListZelvo: EntityRoleRecord[];
  userRoleArrZelvo: string[];
  currentUserRoleZelvo: EntityRoleRecord;
  currentUserZelvo: string;
}

export type StateKey = keyof AppState;

interface Row<Value, Creator extends string> {
  initial: Value;
  creator: Creator;
  type: string;
  /** The value is stored, so that it survives a restart of the app. */
  persisted: boolean;
  /** The value that the key gets at the end of a session. It is missing if the key keeps its value. */
  afterReset?: Value;
}

type Lasting = 'persisted' | 'this run';
type AtReset = 'emptied' | 'kept';

const row = <Value, Creator extends string>(
  initial: Value,
  creator: Creator,
  type: string,
  lasting: Lasting,
  atReset: AtReset,
): Row<Value, Creator> => ({
  initial,
  creator,
  type,
  persisted: lasting === 'persisted',
  ...(atReset === 'emptied' ? { afterReset: initial } : {}),
});

/**
 * Every key of the app's state. The reducer, the action creators and the list of the stored keys are made from this
 * table.
 */
export const table = {
  initResponse: row({}, 'saveInitResponse', 'SAVE_INIT_RESPONSE', 'this run', 'emptied'),
  validateResponse: row(
    {},
    'saveValidateResponse',
    'SAVE_VALIDATE_RESPONSE',
    'persisted',
    'emptied',
  ),
  decryptResponse: row({}, 'saveDecryptResponse', 'SAVE_DECRYPT_REPONSE', 'persisted', 'emptied'),
  selectedMenuTab: {
    ...row('', 'saveSelectedTab', 'SAVE_MENU_TAB', 'persisted', 'emptied'),
    afterReset: 'HOME',
  },
  selectedBeneficiaryData: row(
    {},
    'saveSelectedBenData',
    'SAVE_SELECTED_BENEFICIARY_DATA',
    'this run',
    'kept',
  ),
  isLogin: row(false, 'isLogin', 'IS_LOGIN', 'persisted', 'emptied'),
  userRoleList: row([], 'saveUserRoleList', 'SAVE_USER_ROLE_LIST', 'persisted', 'emptied'),
  currentUserRole: row({}, 'saveCurrentUserRole', 'SAVE_CURRENT_USER_ROLE', 'persisted', 'emptied'),
  currentUser: row('', 'saveCurrentUser', 'SAVE_CURRENT_USER', 'persisted', 'emptied'),
  selectedCurrentUser: row(
    {},
    'saveSelectedCurrentUser',
    'SAVE_SELECTED_CURRENT_USER',
    'persisted',
    'emptied',
  ),
  reasonResponse: row({}, 'saveReasonResponse', 'SAVE_REASON_RESPONSE', 'this run', 'kept'),
  SelectedWorklist: row({}, 'saveSelectedWorklist', 'SAVE_SELECTED_WORKLIST', 'this run', 'kept'),
  refreshDashboard: row(false, 'saveRefreshDashboard', 'REFRESH_DASHBOARD', 'this run', 'kept'),
  IDMToken: row('', 'saveIDMToken', 'SAVE_IDM_TOKEN', 'persisted', 'kept'),
  accessToken: row('', 'saveAccessToken', 'SAVE_ACCESS_TOKEN', 'persisted', 'emptied'),
  accessTokenTime: row(
    null,
    'saveAccessTokenTime',
    'SAVE_ACCESS_TOKEN_TIME',
    'persisted',
    'emptied',
  ),
  localLang: row('', 'saveLocalLang', 'SAVE_LOCAL_LANG', 'persisted', 'kept'),
  isBenUser: row(false, 'saveIsBenUser', 'SAVE_IS_BENUSER', 'persisted', 'emptied'),
  privacyPolicyConsent: row(
    false,
    'savePrivacyPolicyAccepted',
    'SAVE_PRIVACY_POLICY_CONSENT',
    'persisted',
    'kept',
  ),
  refreshSearch: row(false, 'saveRefreshSearch', 'SAVE_REFRESH_SEARCH', 'this run', 'emptied'),
  refreshYexaSearch: row(
    false,
    'saveRefreshYexaSearch',
    'SAVE_REFRESH_YEXASEARCH',
    'this run',
    'kept',
  ),
  benAuthMode: row('', 'saveBenAuthMode', 'SAVE_BEN_AUTH_MODE', 'persisted', 'emptied'),
  primaryBenAadhaar: row('', 'saveBenAadhaar', 'SAVE_PRIMARY_BENAADHAAR', 'persisted', 'emptied'),
  primaryBenMobile: row('', 'saveBenMob', 'SAVE_PRIMARY_BENMOB', 'persisted', 'emptied'),
  primaryBenTxn: row('', 'saveBenTxn', 'SAVE_PRIMARY_BENTXN', 'persisted', 'emptied'),
  benSelectedStateCode: row(
    '',
    'saveSelectedBenStateCode',
    'SAVE_BEN_SELECTED_STATE_CODE',
    'persisted',
    'emptied',
  ),
  selectedSchemeCode: row(
    '',
    'saveSelectedSchemeCode',
    'SAVE_SELECTED_SCHEME_CODE',
    'this run',
    'kept',
  ),
  selectedMasterSchemeCode: row(
    '',
    'saveSelectedMasterSchemeCode',
    'SAVE_SELECTED_MASTER_SCHEME_CODE',
    'this run',
    'kept',
  ),
  primaryBenAuthenticatedIDs: row(
    [],
    'savePrimaryBenAuthenticatedIDs',
    'SAVE_BENUSER_FAMILY_IDS',
    'this run',
    'emptied',
  ),
  deviceUniqueId: row('', 'saveDeviceUniqueId', 'SAVE_UNIQUE_ID', 'this run', 'kept'),
  parentEntityIDs: row([], 'saveParentEntityID', 'SAVE_PARENT_ENTITY_ID', 'persisted', 'kept'),
  selectedCurrentApp: row(
    '',
    'saveSelectedCurrentApp',
    'SAVE_SELECTED_CURRENT_APP',
    'persisted',
    'emptied',
  ),
  primaryMemberAadharAuth: row(
    {},
    'savePrimaryMemberAadharAuth',
    'SAVE_PRIMARY_MEMBER_AADHAR_AUTH',
    'this run',
    'emptied',
  ),

  // Nothing in the app reads these keys: see `AppState`.
  userRoleArr: row([], 'saveUserRoleArr', 'SAVE_USER_ROLE_ARR', 'persisted', 'emptied'),
  IDMTokenTime: row(null, 'saveIDMTokenTime', 'SAVE_IDM_TOKEN_TIME', 'this run', 'kept'),
  notiCount: row(0, 'saveNotiCount', 'SAVE_NOTI_COUNT', 'this run', 'kept'),
  selectedUserAppLoginType: row(
    '',
    'saveSelectedAppUserLoginType',
    'SAVE_SELECTED_APP_USER_LOGIN_TYPE',
    'persisted',
    'emptied',
  ),
  userType: row('', 'saveUserType', 'SAVE_USER_TYPE', 'persisted', 'kept'),
  userID: row('', 'saveUserID', 'SAVE_USER_ID', 'this run', 'emptied'),
  authModes: row([], 'saveAuthModes', 'SAVE_AUTH_MODES', 'this run', 'emptied'),
  selectedState: row({}, 'saveSelectedState', 'SAVE_SELECTED_STATE', 'this run', 'kept'),
  StateList: row({}, 'saveStateList', 'SAVE_STATE_LIST', 'this run', 'kept'),
  searchBeneficiaryData: row(
    [],
    'saveBeneficiarySearchData',
    'SAVE_BENEFICIARY_SEARCH_DATA',
    'this run',
    'kept',
  ),
  showDashboardLoader: row(
    false,
    'saveShowDashboardLoader',
    'SAVE_SHOW_DASHBOARD_LOADER',
    'this run',
    'kept',
  ),
  isPreviewed: row(false, 'saveIsPreviewed', 'IS_PREVIEWED', 'this run', 'kept'),
  simData: row([], 'saveSimData', 'SAVE_SIM_DATA', 'this run', 'kept'),
  userRoleListZelvo: row(
    [],
    'saveUserRoleListZelvo',
    'SAVE_USER_ROLE_LIST_ZELVO',
    'persisted',
    'emptied',
  ),
  userRoleArrZelvo: row(
    [],
    'saveUserRoleArrZelvo',
    'SAVE_USER_ROLE_ARR_ZELVO',
    'persisted',
    'emptied',
  ),
  currentUserRoleZelvo: row(
    {},
    'saveCurrentUserRoleZelvo',
    'SAVE_CURRENT_USER_ROLE_ZELVO',
    'persisted',
    'emptied',
  ),
  currentUserZelvo: row(
    '',
    'saveCurrentUserZelvo',
    'SAVE_CURRENT_USER_ZELVO',
    'persisted',
    'emptied',
  ),
} satisfies { [Key in StateKey]: Row<AppState[Key], string> };

const stateKeys = Object.keys(table) as StateKey[];

const pick = (value: (key: StateKey) => unknown, keys: StateKey[]): unknown =>
  Object.fromEntries(keys.map((key) => [key, value(key)]));

export const defaults = pick((key) => table[key].initial, stateKeys) as AppState;
export const persistedKeys = stateKeys.filter((key) => table[key].persisted);

const resetValues = pick(
  (key) => (table[key] as Row<unknown, string>).afterReset,
  stateKeys.filter((key) => 'afterReset' in table[key]),
) as Partial<AppState>;

const kindOf = (value: unknown): string =>
  Array.isArray(value) ? 'list' : typeof (value ?? undefined);

/** Checks for the keys whose first value doesn't show which other kinds of values they may have. */
const fitsOtherwise: Partial<Record<StateKey, (value: unknown) => boolean>> = {
  accessTokenTime: (value) => value === null || typeof value === 'number',
  localLang: (value) => ['', ...Object.keys(AppString)].includes(value as string),
  parentEntityIDs: (value) => ['list', 'object'].includes(kindOf(value)),
};

const fits = (key: StateKey, value: unknown): boolean =>
  fitsOtherwise[key]?.(value) ?? kindOf(value) === kindOf(table[key].initial);

/**
 * The part of a stored record that this version can use, because another version may have written the record. One value
 * of the wrong kind ends the whole session, since half a session would fail at each start. The language and the
 * consents stay.
 */
export function fittingState(stored: Partial<AppState>): Partial<AppState> {
  const keys = Object.keys(stored) as StateKey[];
  const fitting = keys.filter((key) => fits(key, stored[key]));
  const isWhole = keys.every((key) => fitting.includes(key) || !(key in resetValues));
  return pick(
    (key) => stored[key],
    fitting.filter((key) => isWhole || !(key in resetValues)),
  ) as Partial<AppState>;
}

type Table = typeof table;
export interface Action {
  type: string;
  [payload: string]: unknown;
}

/**
 * The action creators, one for each key, for example `actions.saveLocalLang('HND')`. Their names are in the table
 * above.
 */
export const actions = Object.fromEntries(
  stateKeys.map((key) => {
    const { creator, type } = table[key];
    return [creator, (value: unknown): Action => ({ type, [key]: value })];
  }),
) as { [Key in StateKey as Table[Key]['creator']]: (value: AppState[Key]) => Action };

/** Ends the session in the state. Values that belong to the phone, and not to the user, stay. */
export const resetAllData = (): Action => ({ type: 'CLEAR_ALL' });

/** Saves several keys in one step. Otherwise a screen could see some of them changed and the others not yet. */
export const saveTogether = (values: Partial<AppState>): Action => ({
  type: 'SAVE_TOGETHER',
  values,
});

const keyOfType = new Map(stateKeys.map((key) => [table[key].type, key]));

export function reducers(state: AppState = defaults, action: Action): AppState {
  if (action.type === 'CLEAR_ALL') {
    return { ...state, ...resetValues };
  }
  if (action.type === 'SAVE_TOGETHER') {
    return { ...state, ...(action.values as Partial<AppState>) };
  }
  const key = keyOfType.get(action.type);
  return key === undefined ? state : { ...state, [key]: action[key] };
}
