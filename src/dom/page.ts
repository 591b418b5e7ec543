import { type DOMProps, IS_DOM } from 'expo/dom';
import { useEffect } from 'react';

/** What a file's page tells the app: the app itself has the words and the spinner. */
export type FileState = 'shown' | 'unreadable';

export interface FilePage {
  /** The whole file as a data address. */
  address: string;
  tell: (state: FileState) => Promise<void>;
  dom?: DOMProps;
}

/** On a phone the page that holds a DOM component forbids zooming, which small print needs. */
export function useZoom(): void {
  useEffect(() => {
    if (IS_DOM) {
      document
        .querySelector('meta[name=viewport]')
        ?.setAttribute('content', 'width=device-width, initial-scale=1, minimum-scale=1');
    }
  }, []);
}
