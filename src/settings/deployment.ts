/**
 * What a build is told from outside. `metro.config.js` refuses to build while one of the needed ones is missing.
 * Each must be written out as `process.env.EXPO_PUBLIC_…`: the bundler fills in nothing else.
 */
export const deployment = {
  /** The API gateway, without a path. Empty in the browser: the address that the app came from. */
  host: process.env.EXPO_PUBLIC_HOST ?? '',
  /** The pre-production gateway, which one hospital look-up goes to. */
  betaHost: process.env.EXPO_PUBLIC_BETA_HOST ?? '',
  appMode: process.env.EXPO_PUBLIC_APP_MODE ?? 'PROD',
  isPreProdENVActive: process.env.EXPO_PUBLIC_PRE_PROD_CAPTURE === '1',
  isNewApp: process.env.EXPO_PUBLIC_IS_NEW_APP === '1',
  withSenvoria: process.env.EXPO_PUBLIC_WITH_SENVORIA === '1',
  /** The pass phrases that the servers hold too. */
  jumble: process.env.EXPO_PUBLIC_JUMBLE ?? '',
  jumble1: process.env.EXPO_PUBLIC_JUMBLE1 ?? '',
  jumble2: process.env.EXPO_PUBLIC_JUMBLE2 ?? '',
  secretKey: process.env.EXPO_PUBLIC_SECRET_KEY ?? '',
  /** The pass phrase of the codes by which the web portal pairs with a phone. */
  pairingPhrase: process.env.EXPO_PUBLIC_PAIRING_PHRASE ?? '',
  /** Where the portal's relay may be, in lower case: anybody who unpacks the app can make a code that names another place. */
  portalHosts: (process.env.EXPO_PUBLIC_PORTAL_HOSTS ?? '')
    .split(',')
    .map((host) => host.trim().toLowerCase()),
  /** The hash under the key derivation: what the servers use, "sha256" or "sha1". */
  keyHash: process.env.EXPO_PUBLIC_KEY_HASH === 'sha1' ? 'sha1' : 'sha256',
  /** Some gateways want a text body as a JSON string in quotes, most want it bare. */
  quotedTextBodies: process.env.EXPO_PUBLIC_QUOTED_TEXT_BODIES === '1',
  /** The identity authority's values for each kind of capture. */
  wadh: {
    fingerprint: process.env.EXPO_PUBLIC_WADH_FINGERPRINT ?? '',
    iris: process.env.EXPO_PUBLIC_WADH_IRIS ?? '',
    face: process.env.EXPO_PUBLIC_WADH_FACE ?? '',
  },
  /** What the grievance system's service for card holders knows this app by. */
  beneficiaryInfo: {
    hmac: Number(process.env.EXPO_PUBLIC_BENEFICIARY_INFO_HMAC ?? ''),
    token: process.env.EXPO_PUBLIC_BENEFICIARY_INFO_TOKEN ?? '',
  },
  /** The app's page in the phone's app store, without its query. */
  storePage: process.env.EXPO_PUBLIC_STORE_PAGE ?? '',
  faceAppPage: process.env.EXPO_PUBLIC_FACE_APP_PAGE ?? '',
  /** The playlist of videos on how cards are made. */
  helpVideos: process.env.EXPO_PUBLIC_HELP_VIDEOS ?? '',
  /**
   * The map behind the hospitals: the whole address of its tiles, with {z}, {x} and {y}, and whom its makers want named.
   * Without tiles a bare outline of the country stands there.
   */
  map: {
    tiles: process.env.EXPO_PUBLIC_MAP_TILES ?? '',
    credit: process.env.EXPO_PUBLIC_MAP_CREDIT ?? '',
  },
  /** How people reach the agency. */
  contact: {
    mail: process.env.EXPO_PUBLIC_CONTACT_MAIL ?? '',
    address: process.env.EXPO_PUBLIC_CONTACT_ADDRESS ?? '',
    number: process.env.EXPO_PUBLIC_CONTACT_NUMBER ?? '',
  },
  /** The build for the stand-in servers: captures, positions and any route by the address. */
  sandbox: process.env.EXPO_PUBLIC_SANDBOX === '1',
} as const;
