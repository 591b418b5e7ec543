/** Each path begins with a slash, so the address of a server must not end with one. */
const withoutSlash = (address = ''): string => address.replace(/\/+$/, '');

/**
 * The settings that a build gets from its environment. `metro.config.js` refuses to build if a needed one is missing.
 * Each must be written in full as `process.env.EXPO_PUBLIC_…`, because the bundler only replaces this form by the
 * value.
 */
export const deployment = {
  /**
   * The address of the API gateway, without a path. It is empty in the browser, which then uses the address that the
   * app came from.
   */
  host: withoutSlash(process.env.EXPO_PUBLIC_HOST),
  /** The pre-production gateway. Only one list of hospitals comes from it. */
  betaHost: withoutSlash(process.env.EXPO_PUBLIC_BETA_HOST),
  appMode: process.env.EXPO_PUBLIC_APP_MODE ?? 'PROD',
  isPreProdENVActive: process.env.EXPO_PUBLIC_PRE_PROD_CAPTURE === '1',
  isNewApp: process.env.EXPO_PUBLIC_IS_NEW_APP === '1',
  withSenvoria: process.env.EXPO_PUBLIC_WITH_SENVORIA === '1',
  /**
   * The pass phrases that the app shares with the servers, in this order: for the anonymous token, the device headers,
   * the calls for senior citizens, and mobile numbers.
   */
  jumble: process.env.EXPO_PUBLIC_JUMBLE ?? '',
  jumble1: process.env.EXPO_PUBLIC_JUMBLE1 ?? '',
  jumble2: process.env.EXPO_PUBLIC_JUMBLE2 ?? '',
  secretKey: process.env.EXPO_PUBLIC_SECRET_KEY ?? '',
  /** The pass phrase of the QR codes with which the web portal is connected to a phone. */
  pairingPhrase: process.env.EXPO_PUBLIC_PAIRING_PHRASE ?? '',
  /**
   * The host names that a QR code of the web portal may name, in lower case. Without this list, anybody who unpacks the
   * app could make a code that sends the phone to another server.
   */
  portalHosts: (process.env.EXPO_PUBLIC_PORTAL_HOSTS ?? '')
    .split(',')
    .map((host) => host.trim().toLowerCase()),
  /** The hash function for making keys. It must be the one that the servers use: "sha256" or "sha1". */
  keyHash: process.env.EXPO_PUBLIC_KEY_HASH === 'sha1' ? 'sha1' : 'sha256',
  /** Some gateways want a text body as a JSON string in quotes, but most want it without quotes. */
  quotedTextBodies: process.env.EXPO_PUBLIC_QUOTED_TEXT_BODIES === '1',
  /** The identity authority's `wadh` values, one for each kind of capture. */
  wadh: {
    fingerprint: process.env.EXPO_PUBLIC_WADH_FINGERPRINT ?? '',
    iris: process.env.EXPO_PUBLIC_WADH_IRIS ?? '',
    face: process.env.EXPO_PUBLIC_WADH_FACE ?? '',
  },
  /** ZELVO recognises the app by these values when the app asks who holds a card. */
  beneficiaryInfo: {
    hmac: Number(process.env.EXPO_PUBLIC_BENEFICIARY_INFO_HMAC ?? ''),
    token: process.env.EXPO_PUBLIC_BENEFICIARY_INFO_TOKEN ?? '',
  },
  /** The address of the app's page in the phone's app store, without the part after the "?". */
  storePage: process.env.EXPO_PUBLIC_STORE_PAGE ?? '',
  faceAppPage: process.env.EXPO_PUBLIC_FACE_APP_PAGE ?? '',
  /** The address of the playlist of videos on how cards are made. */
  helpVideos: process.env.EXPO_PUBLIC_HELP_VIDEOS ?? '',
  /**
   * The map behind the hospitals. `tiles` is the whole address of the map's tiles, with {z}, {x} and {y}, and `credit`
   * names the makers of the map. Without `tiles`, the app shows only the outline of the country.
   */
  map: {
    tiles: process.env.EXPO_PUBLIC_MAP_TILES ?? '',
    credit: process.env.EXPO_PUBLIC_MAP_CREDIT ?? '',
  },
  /** The ways to reach the agency. */
  contact: {
    mail: process.env.EXPO_PUBLIC_CONTACT_MAIL ?? '',
    address: process.env.EXPO_PUBLIC_CONTACT_ADDRESS ?? '',
    number: process.env.EXPO_PUBLIC_CONTACT_NUMBER ?? '',
  },
  /**
   * True in the build for the sandbox. In it, the sandbox gives the captures and the position, and an address can open
   * any screen.
   */
  sandbox: process.env.EXPO_PUBLIC_SANDBOX === '1',
} as const;
