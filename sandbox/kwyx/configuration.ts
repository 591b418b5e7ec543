/*
 * Answers one configuration property for each request, looked up by its key in a fixed table. An
 * unknown key is refused.
 */
import { type Operations, open, refuse } from '../operations';
import { settings } from '../settings';

const properties: Readonly<Record<string, string>> = {
  mobileAppVersion: settings.appVersion,
  isAppActive: 'Y',
  isNewEnrollReq: 'Y',
};

export const configuration: Operations = {
  'POST /configkwyx/kwyx/get/config/properties': open(
    ({ text }) => properties[text('key')] ?? refuse(`There is no property ${text('key')}`),
  ),
};
