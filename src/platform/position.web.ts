import type { Position } from './position';
import { askSandbox } from './sandbox';

export type { Position } from './position';

/** The sandbox stands in for the phone: few browsers that run tests know where they are. */
export const allowPosition = (): Promise<boolean> => askSandbox('permission');

export const currentPosition = (): Promise<Position> => askSandbox('position');
