import type { Position } from './position';
import { askSandbox } from './sandbox';

export type { Position } from './position';

/** The sandbox gives the position, because most browsers that run tests don't know where they are. */
export const allowPosition = (): Promise<boolean> => askSandbox('permission');

export const currentPosition = (): Promise<Position> => askSandbox('position');
