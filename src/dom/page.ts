import type { DOMProps } from 'expo/dom';

/** What a file's page tells the app: the app itself has the words and the spinner. */
export type FileState = 'shown' | 'unreadable';

/**
 * Where the phone shows a page. Nothing else of its web view can be chosen: only the usual one hands a page its
 * properties before the page's script runs.
 */
export type DomStyle = Pick<DOMProps, 'style'>;

export interface FilePage {
  /** The whole file as a data address. */
  address: string;
  tell: (state: FileState) => Promise<void>;
  dom?: DomStyle;
}
