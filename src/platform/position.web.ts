import { deployment } from '@/settings/deployment';
import type { Position } from './position';
import { askSandbox } from './sandbox';

export type { Position } from './position';

const REFUSED = 1;

/**
 * Waits until the person has allowed or refused the position. A browser only asks them when it looks for the position,
 * so this starts to look.
 */
async function askBrowser(): Promise<boolean> {
  const permission = await navigator.permissions.query({ name: 'geolocation' });
  if (permission.state !== 'prompt') {
    return permission.state === 'granted';
  }
  return new Promise((resolve) => {
    permission.onchange = () => resolve(permission.state === 'granted');
    navigator.geolocation.getCurrentPosition(
      () => resolve(true),
      ({ code }) => resolve(code !== REFUSED),
    );
  });
}

const search = (patience: number): Promise<Position> =>
  new Promise((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
      // The browser's own failure is not an `Error`, so an alert would not show its message.
      ({ message }) => reject(new Error(message)),
      { enableHighAccuracy: true, timeout: patience },
    );
  });

/**
 * In the build for the sandbox, the sandbox gives the position, because most browsers that run tests don't know where
 * they are.
 */
export const allowPosition = (): Promise<boolean> =>
  deployment.sandbox ? askSandbox('permission') : askBrowser();

export const currentPosition = (patience: number): Promise<Position> =>
  deployment.sandbox ? askSandbox('position') : search(patience);

/** A browser doesn't say whether the location of the device is switched off. */
export const isSwitchedOff = (): boolean => false;
