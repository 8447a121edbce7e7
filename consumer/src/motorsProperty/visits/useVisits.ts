import { useRecordWork } from '@marevo/ui/writes';
import { useState } from 'react';
import { getAssetVisits, moveAssetVisit } from '../../api/calls/assetVisits';
import { accountKey } from '../../api/clientSession';
import type { AssetAppointment, VisitMove } from '../../records/assets/AssetAppointment';
import type { AssetVertical } from '../../records/assets/AssetListing';
import { usePolledQuery } from '../../shared/usePolledQuery';
import { visitKind } from './visitKinds';

/** The move that the user is asked about, and the version of the visit that the user saw. */
interface VisitChoice {
  id: string;
  version: number;
  move: VisitMove;
}

export type Visits = ReturnType<typeof useVisits>;

/** The viewer's visits, the open question, and the way to move a visit on: one at a time, each followed by a read. */
export function useVisits(vertical: AssetVertical) {
  const kind = visitKind(vertical);
  const [choice, setChoice] = useState<VisitChoice>();
  const key = accountKey(`visits ${vertical}`);
  const { busy } = useRecordWork(key);
  const query = usePolledQuery({
    queryKey: ['asset-appts-live', vertical],
    queryFn: () => getAssetVisits(vertical),
    isPaused: busy || (kind.asksAlone && choice !== undefined),
  });
  const work = useRecordWork(key, query);
  const canAct = query.isCurrent && !busy;

  const choose = (next?: VisitChoice) => {
    work.forgetOutcome();
    setChoice(next);
  };
  /** `startsAt` is the new time of a "RESCHEDULE_PROPOSED". */
  const save = async (visit: AssetAppointment, to: VisitMove, startsAt?: string) => {
    if (!canAct || !kind.actions(visit).includes(to)) return;
    const close = () => setChoice((now) => (isAbout(visit, now) ? undefined : now));
    await work.write({
      name: visitWrite(visit),
      sends: { to, startsAt },
      send: ({ now }) => moveAssetVisit(find(now?.appointments, visit) ?? visit, to, startsAt),
      read: query.readNow,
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
    if (kind.asksAlone) close();
  };

  return { kind, query, work, canAct, choice, choose, save };
}

/** The name under which an answer to a visit goes out. */
export const visitWrite = ({ appointment_id }: AssetAppointment) => `visit ${appointment_id}`;

export const isAbout = ({ appointment_id, version }: AssetAppointment, choice?: VisitChoice): boolean =>
  choice?.id === appointment_id && choice.version === version;

const find = (visits: readonly AssetAppointment[] | null | undefined, { appointment_id }: AssetAppointment) =>
  visits?.find((one) => one.appointment_id === appointment_id);
