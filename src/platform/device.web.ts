import { expo } from '../../app.json';

const ID = 'device-id';

/** A browser has no id of its own, so the app makes one and stores it. */
export function uniqueId(): Promise<string> {
  const id = localStorage.getItem(ID) ?? `web-${crypto.randomUUID()}`;
  localStorage.setItem(ID, id);
  return Promise.resolve(id);
}

export const appVersion = expo.version;
export const packageId = expo.android.package;
export const operatingSystem = 'Android';
