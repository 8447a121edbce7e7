import { lookUp } from '@marevo/ui';
import type { MissionStatus } from '../../records/assistant/mission';

interface Move {
  label: string;
  to: MissionStatus;
}

const DONE: Move = { label: 'Mark done', to: 'DONE' };

const MOVES: Record<string, Move[]> = {
  ACTIVE: [{ label: 'Pause', to: 'PAUSED' }, DONE],
  PAUSED: [{ label: 'Resume', to: 'ACTIVE' }, DONE],
  DONE: [
    { label: 'Archive', to: 'ARCHIVED' },
    { label: 'Reopen', to: 'ACTIVE' },
  ],
};

/** What the customer can do with a mission in this state, also in one that this version doesn't know. */
export const missionMoves = (status: string): Move[] => lookUp(MOVES, status) ?? [{ label: 'Restore', to: 'ACTIVE' }];
