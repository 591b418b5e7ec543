import { colors, themeColors, wordColor } from '../../src/settings/theme';
import {
  art,
  type CaptureState,
  capture,
  type IconName,
  icon,
  iconOnDisc,
  iconOnTile,
} from './shapes';

/** One picture: its file under src/Assets/Images without the ending, its size in pixels, what it shows. */
export interface Picture {
  readonly file: string;
  readonly width: number;
  readonly height: number;
  readonly svg: string;
}

type Drawings = Readonly<Record<string, string>>;

const accent = themeColors.color2;
const quiet = colors.quietText;
const white = colors.onDark;
const waiting = wordColor('#FF9D00');

const sized = (folder: string, width: number, height: number, drawings: Drawings): Picture[] =>
  Object.entries(drawings).map(([name, svg]) => ({
    file: `${folder}/${name}`,
    width,
    height,
    svg,
  }));

const icons = (folder: string, drawings: Drawings): Picture[] => sized(folder, 96, 96, drawings);

const captures = (mode: IconName, names: readonly [string, string, string, string]): Picture[] => {
  const states: readonly CaptureState[] = [
    { colour: '#FFAB27', dashed: true },
    { colour: '#64BC26' },
    { colour: '#64BC26', badge: 'check-circle' },
    { colour: '#FF0000', badge: 'error' },
  ];
  return states.flatMap((state, at) =>
    sized('Common', 288, 288, { [names[at] ?? '']: capture(mode, state) }),
  );
};

/** Paper and ward, nothing that names a stage: which case status gets which tile is up to the server. */
const tileIcons: Readonly<Record<string, IconName>> = {
  icon_961D4E: 'assignment-ind',
  icon_CC0243: 'medical-services',
  icon_72650F: 'folder',
  icon8B7B11: 'description',
  icon_3A0CA3: 'local-hospital',
  icon_0834FF: 'fact-check',
  icon_65053C: 'bed',
  icon9F21E3: 'topic',
  icon_0C3D65: 'assignment',
  icon_600128: 'monitor-heart',
  icon_EB9C53: 'hourglass-top',
  icon_3A10A3: 'receipt-long',
  icon_A558CC: 'folder-shared',
  icon_039AFF: 'article',
  icon_757BC8: 'medical-information',
  icon_354D12: 'summarize',
  icon_8B9321: 'list-alt',
  icon_2F5A33: 'healing',
  icon_4F518C: 'event-note',
  icon_456765: 'inventory',
  icon_CC0043: 'medication',
  icon_FF2ECC: 'badge',
  icon_965941: 'ballot',
  icon_845479: 'contact-page',
  icon_A56B0C: 'source',
  icon965941: 'library-books',
  icon_9F21E3: 'note-alt',
  iconA56B0C: 'feed',
  icon_600028: 'vaccines',
  icon_32AD60: 'health-and-safety',
  icon_8B7B11: 'folder-special',
};

const hexOf = (name: string): string => `#${name.slice(-6)}`;

export const pictures: readonly Picture[] = [
  ...sized('SplashScreenImages', 288, 288, { logo_Revoz: art('revoz-white') }),
  ...sized('SplashScreenImages', 780, 252, { zandor_logo_english_2: art('zandor-white') }),

  ...captures('fingerprint', [
    'finger_print_Default',
    'finger_print_Processing',
    'finger_print_Success',
    'finger_print_Error',
  ]),
  ...captures('remove-red-eye', [
    'Irisscan_Default',
    'Irisscan_Processing',
    'Irisscan_Success',
    'Irisscan_Error',
  ]),
  ...captures('face', [
    'Facescan_default',
    'Facescan_processing',
    'Facescan_sucess',
    'Facescan_error',
  ]),
  ...sized('Common', 288, 288, {
    avatar: art('avatar'),
    Sucess: icon('check-circle', colors.success),
  }),
  ...icons('Common', {
    Verified: icon('verified', colors.success),
    Pending: icon('watch-later', waiting),
    Failure: icon('image-not-supported', quiet),
    Reset: icon('refresh', accent),
    Hide_Password: icon('visibility-off', quiet),
    Show_Password: icon('visibility', quiet),
    Calendar: icon('calendar-month', quiet),
    Search_lightgrey: icon('search', colors.placeholder),
    search_icon: icon('search', accent),
  }),

  ...sized('RIRU_Illustration_Mobile', 720, 540, {
    Riru_Illustration_Mobile: icon('person-search', accent),
  }),

  ...icons(
    'DashboardIcons',
    Object.fromEntries(
      Object.entries(tileIcons).map(([name, glyph]) => [name, icon(glyph, hexOf(name))]),
    ),
  ),

  ...icons('NewImages', {
    home_active: icon('home', themeColors.color4),
    home_inactive: icon('home', quiet),
    profile_active: icon('person', themeColors.color4),
    profile_inactive: icon('person', quiet),
    menu_burger_active: icon('menu', themeColors.color4),
    menu_burger_inactive: icon('menu', quiet),
    // a card's button is filled only while a finger is on it
    DownloadActiveIcon: icon('file-download', white),
    Download_disable: icon('file-download', accent),
    Print: icon('print', white),
    print_Disable: icon('print', accent),
    share: icon('share', white),
    Share_disable: icon('share', accent),
    Delivery: icon('local-shipping', white),
    Delivery_disable: icon('local-shipping', accent),
    filter_new: icon('tune', accent),
    newCal: icon('calendar-month', quiet),
    search_new_icon: icon('search', accent),
    upload_cloud_new: icon('cloud-upload', quiet),
    Workflow: icon('account-tree', accent),
    Camera: iconOnDisc('photo-camera', accent),
    expandIcon: icon('unfold-more', white),
    microsoftexcel: iconOnTile('grid-on', colors.success),
    Pdf: iconOnTile('picture-as-pdf', accent),
    YTred: icon('smart-display', white),
    Warning_authentication: icon('warning', waiting),
    Terribleyellow: icon('sentiment-very-dissatisfied', themeColors.color5),
    Terriblegrey: icon('sentiment-very-dissatisfied', quiet),
    BadYellow: icon('sentiment-dissatisfied', themeColors.color5),
    BadGrey: icon('sentiment-dissatisfied', quiet),
    OkayYellow: icon('sentiment-neutral', themeColors.color5),
    OkayGrey: icon('sentiment-neutral', quiet),
    GoodYellow: icon('sentiment-satisfied', themeColors.color5),
    GoodGrey: icon('sentiment-satisfied', quiet),
    Amazingyellow: icon('sentiment-very-satisfied', themeColors.color5),
    Amazinggrey: icon('sentiment-very-satisfied', quiet),
  }),
  ...sized('NewImages', 780, 252, { newZandorLogo: art('zandor-white') }),
  ...sized('NewImages', 288, 288, { Revoz_logo_center: art('revoz-white') }),
  ...sized('NewImages', 720, 1600, {
    backgoundImage2: art('ground-people'),
    backgoundImage3: art('ground'),
    YexaBG: art('ground'),
  }),
  ...sized('NewImages', 720, 540, {
    maintainanceImg: icon('build', accent),
    Rejected_new: icon('cancel', colors.error),
    proccessing_new: icon('watch-later', waiting),
    connectToWeb: icon('qr-code-scanner', accent),
    YexaBanner: icon('elderly', accent),
    YexaFailed: icon('elderly', colors.error),
  }),
  ...sized('NewImages', 96, 48, { popupTip: icon('arrow-drop-down', white) }),

  ...sized(
    'PrivacyPolicy',
    900,
    1260,
    Object.fromEntries(
      Array.from({ length: 22 }, (_, at) => [`PolicyPG${at + 2}`, icon('article', quiet)]),
    ),
  ),

  ...icons('ServiceDashboard', {
    Accesspersonalhealthrecord: icon('medical-information', accent),
    Claimformdischarge: icon('receipt-long', accent),
    DoctorSearch: icon('medical-services', accent),
    EnhanceProfile: icon('manage-accounts', accent),
    HospitalSearch: icon('local-hospital', accent),
    PreauthForm: icon('post-add', accent),
    RaiseGrievance: icon('feedback', accent),
    sos: icon('sos', accent),
    Trackclaims: icon('track-changes', accent),
    TrackGrievanceStatus: icon('track-changes', accent),
    Voiceofcustomerfeedback: icon('sentiment-satisfied-alt', accent),
    Wallet: icon('account-balance-wallet', accent),
  }),
];
