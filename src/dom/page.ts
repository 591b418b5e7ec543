import type { DOMProps } from 'expo/dom';

/** The state that the page of a file reports to the app. The app itself shows the message and the spinner. */
export type FileState = 'shown' | 'unreadable';

/**
 * The place and the size of a page on the phone. No other option of its web view can be changed: only the default web
 * view gives a page its properties before the page's script runs.
 */
export type DomStyle = Pick<DOMProps, 'style'>;

export interface FilePage {
  /** The whole file as a data URL. */
  address: string;
  tell: (state: FileState) => Promise<void>;
  dom?: DomStyle;
}
