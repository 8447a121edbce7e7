import { useRecordWork, withoutRecord } from '@marevo/ui/writes';
import { getAssetVisits, moveAssetVisit } from '../../api/calls/assetVisits';
import { accountKey } from '../../api/clientSession';
import type { AssetAppointment, VisitMove } from '../../records/assets/AssetAppointment';
import type { AssetVertical } from '../../records/assets/AssetListing';
import { useLiveQuery } from '../../shared/useLiveQuery';

/** The move that the user is asked about. It is for the visit as the user saw it. */
export interface VisitChoice {
  id: string;
  version: number;
  move: VisitMove;
}

interface MoveTo {
  to: VisitMove;
  /** The new time of a "RESCHEDULE_PROPOSED". */
  startsAt?: string;
  /** Closes the question about it. */
  close?: () => void;
}

export const isChosen = (choice: VisitChoice | undefined, { appointment_id, version }: AssetAppointment): boolean =>
  choice?.id === appointment_id && choice.version === version;

/** The viewer's visits, and what moves them on: one at a time, and each is followed by a read. */
export function useVisits(vertical: AssetVertical, { isPaused }: { isPaused: boolean }) {
  const key = accountKey(`visits ${vertical}`);
  const { busy } = useRecordWork(key);
  const visits = useLiveQuery({
    queryKey: ['asset-appts-live', vertical],
    queryFn: () => getAssetVisits(vertical),
    isPaused: isPaused || busy,
  });
  const work = useRecordWork(key, visits);

  const move = (visit: AssetAppointment, { to, startsAt, close }: MoveTo) =>
    work.write({
      name: `visit ${visit.appointment_id}`,
      sends: { to, startsAt },
      send: ({ now }) => withoutRecord(moveAssetVisit(find(now?.appointments, visit) ?? visit, to, startsAt)),
      read: visits.readNow,
      isDone: (now) => {
        const seen = find(now.appointments, visit);
        const isSameTime = startsAt === undefined || Date.parse(seen?.starts_at ?? '') === Date.parse(startsAt);
        return seen !== undefined && seen.version !== visit.version && seen.state === to && isSameTime;
      },
      isAsSeen: (now) => find(now.appointments, visit)?.version === visit.version,
      close,
      failureText: 'Could not save. Try again.',
      changedText: 'This visit has changed. Check it before you answer.',
    });

  return { visits, work, canAct: visits.isCurrent && !busy, move };
}

const find = (visits: readonly AssetAppointment[] | null | undefined, { appointment_id }: AssetAppointment) =>
  visits?.find((one) => one.appointment_id === appointment_id);
