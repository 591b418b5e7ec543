import { deployment } from './deployment';
import { border, cardColors, colors, themeColors } from './theme';

const gateway = `${deployment.host}/revoz`;

/**
 * Values that are fixed when the app is built. Some of them come from the build's environment (see `deployment.ts`).
 */
export const constants = {
  appMode: deployment.appMode,
  isPreProdENVActive: deployment.isPreProdENVActive,
  isNewApp: deployment.isNewApp,
  withSenvoria: deployment.withSenvoria,

  base_url: gateway,
  base_url_provider: gateway,
  base_url_payer: gateway,
  base_url_Drux: gateway,
  base_url_pluq: gateway,
  base_url_Zelvo: `${gateway}/prodzelvo`,

  timeout: 20_000,
  loaderTimeout: 1000,
  submitDraftCall: 3000,

  allowedFileSize: 625_000,
  allowedAudioVideoFileSize: 3_750_000,

  App_Name: 'KWYX',
  App_Name_Riru_Provider: 'RIRU-Provider',
  App_Name_Riru_Payer: 'RIRU-Payer',
  App_Name_Drux: 'DRUX',
  App_Name_Pluq: 'PLUQ',
  App_Name_Zelvo: 'ZELVO',

  jumble: deployment.jumble,
  jumble1: deployment.jumble1,
  jumble2: deployment.jumble2,
  secretKey: deployment.secretKey,

  noneActiveStateList: ['DELHI', 'NEW DELHI', 'ODISHA', 'WEST BENGAL'],
  DYNAMICFORM_TYPES: {
    careplan: 'careplan',
    investigation: 'investigation',
    procedure: 'procedure',
  },

  KeyboardType: { default: 'default', numeric: 'numeric', decimal_pad: 'decimal-pad' },
  ReturnKeyType: { search: 'search' },

  themeColors,
  stepperFilledColor: '#26AF77',
  fieldBorderColor: colors.fieldBorder,
  fieldBorderWidth: border.field,
  cardBorderColor: colors.cardBorder,
  cardBorderWidth: border.strong,
  shadowColor: colors.shadow,
  cardColorArray: cardColors,
  /**
   * The colours of the tiles on the hospital's dashboard. Each tile has the colour at the place that its status has in
   * the server's list.
   */
  colorArray: [
    '#961D4E',
    '#CC0243',
    '#72650F',
    '#8B7B11',
    '#3A0CA3',
    '#0834FF',
    '#65053C',
    '#9F21E3',
    '#0C3D65',
    '#600128',
    '#EB9C53',
    '#3A10A3',
    '#A558CC',
    '#039AFF',
    '#757BC8',
    '#354D12',
    '#8B9321',
    '#2F5A33',
    '#4F518C',
    '#456765',
    '#CC0043',
    '#FF2ECC',
    '#965941',
    '#845479',
    '#A56B0C',
    '#965941',
    '#9F21E3',
    '#A56B0C',
    '#600028',
    '#32AD60',
    '#8B7B11',
  ],
  barColorArray: ['#D10200', '#FA8F11', '#FFD20E', '#CFF108', '#09D800'],
} as const;
