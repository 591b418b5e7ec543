/*
 * Lists the pictures of the app as data: where each belongs, how large it is and what markup draws
 * it. The shapes and scenes come from the neighbouring modules and the colours mostly from the
 * theme, so a change of the theme reaches the pictures when they are drawn again. Small helpers
 * turn groups of drawings with one size into entries, and the exported list joins these groups.
 * Nothing is drawn or written here.
 */
import { colors, themeColors, wordColor } from '@/settings/theme';
import { policyPages } from './policy';
import {
  face,
  findPatient,
  launcher,
  maintenance,
  noCaptcha,
  outcome,
  pairing,
  seniors,
  seniorsRefused,
} from './scenes';
import {
  art,
  type CaptureState,
  capture,
  drawing,
  ground,
  type IconName,
  icon,
  iconOnDisc,
  iconOnTile,
} from './shapes';

/**
 * A picture to draw, with its size in pixels. `file` is the path without the ending, `markup` is SVG or HTML, and
 * `colours` is how many colours the file may have (0 for all).
 */
export interface Picture {
  /**
   * Starts at the project's root and uses forward slashes. The ending .png is added when the
   * picture is saved, and folders that are missing are made then.
   */
  readonly file: string;
  /**
   * Width and height become the size of the browser's window, so markup that is laid out for
   * another size gets cut off or leaves empty space.
   */
  readonly width: number;
  readonly height: number;
  /**
   * Follows the shared style in the page, so its rules for svg, main, article and footer apply to
   * it.
   */
  readonly markup: string;
  /**
   * Fewer colours make a smaller file, but smooth transitions may show steps.
   */
  readonly colours: number;
}

/**
 * From the file's name, without folder or ending, to its markup. The name must be exactly the one
 * that the app loads, including its odd spellings.
 */
type Drawings = Readonly<Record<string, string>>;

const accent = themeColors.color2;
const quiet = colors.quietText;
const white = colors.onDark;
/**
 * Goes unchanged into the large picture of the outcome, but through wordColor for the small icons
 * of waiting and warning.
 */
const amber = '#FF9E2C';

/**
 * Gives one entry for each drawing, all with the same folder, size and number of colours. For the
 * folder assets, the size 96 by 96 and a drawing named favicon, the entry has the file
 * assets/favicon and 256 colours, as none are given. An empty group gives an empty list.
 */
const sized = (
  folder: string,
  [width, height]: readonly [number, number],
  drawings: Drawings,
  colours = 256,
): Picture[] =>
  Object.entries(drawings).map(([name, markup]) => ({
    file: `${folder}/${name}`,
    width,
    height,
    markup,
    colours,
  }));

/**
 * The encoder takes 0 to mean that no colours are to be merged. The backgrounds that fill a screen
 * use it.
 */
const allColours = 0;
const images = 'src/Assets/Images';
const common = `${images}/Common`;
const newImages = `${images}/NewImages`;
/**
 * The sizes are constant pairs, not arrays of any length, since the helper wants exactly a width
 * and a height.
 */
const small = [96, 96] as const;
const medium = [288, 288] as const;
const large = [560, 560] as const;
const wide = [900, 500] as const;
/**
 * Used for two files in different folders with the same drawing, so both logos keep equal
 * proportions.
 */
const wordMark = [780, 252] as const;
const screen = [720, 1600] as const;

/**
 * The order is a contract with the names passed to captures, which are matched by place: looking
 * for the device, capturing, success, failure. For the fingerprint, the third state with the green
 * colour and the check mark becomes finger_print_Success. A state added here needs a further name
 * in all three calls, or its file would be called "undefined".
 */
const captureStates: readonly CaptureState[] = [
  { colour: '#FFAB27', dashed: true },
  { colour: '#64BC26' },
  { colour: '#64BC26', badge: 'check-circle' },
  { colour: '#FF0000', badge: 'error' },
];

/**
 * The four pictures of one kind of capture. They show that the app looks for the device, captures, has succeeded or has
 * failed.
 */
const captures = (mode: IconName, ...names: readonly string[]): Picture[] =>
  sized(
    common,
    medium,
    Object.fromEntries(captureStates.map((state, at) => [names[at], capture(mode, state)])),
  );

/**
 * The icons of the dashboard's tiles. Each name ends in the colour of its tile. No icon shows a certain status, because
 * the server decides which tile a status gets.
 */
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

/**
 * Pairs of colours that are spread into the last two arguments of face, so their order matters.
 * Each face is drawn once with this pair and once with the grey one below, under two names.
 */
const chosen = [themeColors.color5, themeColors.color1] as const;
const notChosen = [colors.disabled, quiet] as const;

/**
 * The groups are drawn in this order, and if two entries had the same file, the later would
 * replace the earlier. A tile's colour is cut from the last six characters of its name:
 * icon_961D4E and icon8B7B11 give #961D4E and #8B7B11, with or without the underscore. So a new
 * tile name must end in a valid colour. The policy pages must be 900 by 1260, because the shared
 * style lays them out at 360 by 504 and enlarges them 2.5 times. They make do with 16 colours.
 */
export const pictures: readonly Picture[] = [
  ...sized(`${images}/SplashScreenImages`, medium, { logo_Revoz: art('revoz-white') }),
  ...sized(`${images}/SplashScreenImages`, wordMark, {
    zandor_logo_english_2: art('zandor-white'),
  }),

  ...captures(
    'fingerprint',
    'finger_print_Default',
    'finger_print_Processing',
    'finger_print_Success',
    'finger_print_Error',
  ),
  ...captures(
    'remove-red-eye',
    'Irisscan_Default',
    'Irisscan_Processing',
    'Irisscan_Success',
    'Irisscan_Error',
  ),
  ...captures(
    'face',
    'Facescan_default',
    'Facescan_processing',
    'Facescan_sucess',
    'Facescan_error',
  ),
  ...sized(common, medium, { avatar: art('avatar') }),
  ...sized(common, large, { Sucess: outcome('check-circle', colors.success) }),
  ...sized(common, [360, 120], { Failure: noCaptcha }),
  ...sized(common, small, {
    Verified: icon('verified', colors.success),
    Pending: icon('watch-later', wordColor(amber)),
    Reset: icon('refresh', accent),
    Hide_Password: icon('visibility-off', quiet),
    Show_Password: icon('visibility', quiet),
    Calendar: icon('calendar-month', quiet),
    Search_lightgrey: icon('search', colors.placeholder),
    search_icon: icon('search', quiet),
  }),

  ...sized(`${images}/RIRU_Illustration_Mobile`, wide, { Riru_Illustration_Mobile: findPatient }),

  ...sized(
    `${images}/DashboardIcons`,
    small,
    Object.fromEntries(
      Object.entries(tileIcons).map(([name, glyph]) => [name, icon(glyph, `#${name.slice(-6)}`)]),
    ),
  ),

  ...sized(newImages, small, {
    home_active: icon('home', themeColors.color4),
    home_inactive: icon('home', quiet),
    profile_active: icon('person', themeColors.color4),
    profile_inactive: icon('person', quiet),
    menu_burger_active: icon('menu', themeColors.color4),
    menu_burger_inactive: icon('menu', quiet),
    // While a finger is on a button of a card, the button is dark and its icon is white.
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
    Warning_authentication: icon('warning', wordColor(amber)),
  }),
  ...sized(newImages, [192, 192], {
    Terribleyellow: face('terrible', ...chosen),
    Terriblegrey: face('terrible', ...notChosen),
    BadYellow: face('bad', ...chosen),
    BadGrey: face('bad', ...notChosen),
    OkayYellow: face('okay', ...chosen),
    OkayGrey: face('okay', ...notChosen),
    GoodYellow: face('good', ...chosen),
    GoodGrey: face('good', ...notChosen),
    Amazingyellow: face('amazing', ...chosen),
    Amazinggrey: face('amazing', ...notChosen),
  }),
  ...sized(newImages, wordMark, { newZandorLogo: art('zandor-white') }),
  ...sized(newImages, medium, { Revoz_logo_center: art('revoz-white') }),
  ...sized(
    newImages,
    screen,
    {
      backgoundImage2: ground('ground-people'),
      backgoundImage3: ground('ground'),
      YexaBG: ground('ground-seniors'),
    },
    allColours,
  ),
  ...sized(newImages, large, {
    maintainanceImg: maintenance,
    Rejected_new: outcome('cancel', colors.error),
    proccessing_new: outcome('watch-later', amber, themeColors.color1),
    YexaFailed: seniorsRefused,
  }),
  ...sized(newImages, wide, { connectToWeb: pairing, YexaBanner: seniors }),
  // The headers repeat this picture side by side.
  ...sized(newImages, [72, 52], { street: art('street') }),
  ...sized(newImages, [64, 32], {
    popupTip: drawing(64, `<path d="M0 0H64L32 32z" fill="${colors.surface}"/>`, 32),
  }),

  ...sized(`${images}/PrivacyPolicy`, [900, 1260], policyPages, 16),

  ...sized(`${images}/ServiceDashboard`, small, {
    Accesspersonalhealthrecord: icon('medical-information', accent),
    Claimformdischarge: icon('logout', accent),
    DoctorSearch: icon('medical-services', accent),
    EnhanceProfile: icon('manage-accounts', accent),
    HospitalSearch: icon('local-hospital', accent),
    PreauthForm: icon('post-add', accent),
    RaiseClaim: icon('currency-rupee', accent),
    RaiseGrievance: icon('feedback', accent),
    sos: icon('sos', accent),
    Trackclaims: icon('track-changes', accent),
    TrackGrievanceStatus: icon('track-changes', accent),
    Voiceofcustomerfeedback: icon('sentiment-satisfied-alt', accent),
    Wallet: icon('account-balance-wallet', accent),
  }),

  ...sized('assets', [1024, 1024], {
    icon: launcher(2 / 3, themeColors.color1),
    'icon-front': launcher(0.46, 'none'),
  }),
  ...sized('assets', small, { favicon: launcher(0.86, themeColors.color1) }),
];
