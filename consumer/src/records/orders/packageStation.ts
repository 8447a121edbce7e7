import { type BadgeTone, formatDateTime, lookUp } from '@marevo/ui';

/** The pickup point at which a parcel lies. */
export interface PackageStation {
  station: { id: string; name: string; address?: string | null };
  status: keyof typeof STATION_STATUS_LABELS | (string & {});
  /** Opening hours as times of day. Null if they are not known, empty if the point is closed all day. */
  today_hours?: { opens_at: string; closes_at: string }[] | null;
  timezone: string;
  /** Set if other hours apply on some days. */
  exception: { reason: string; from: string; to: string } | null;
  next_opening_at: string | null;
  is_open_now: boolean;
  note: string;
}

export const STATION_STATUS_LABELS = {
  OPEN: 'Open now',
  CLOSED: 'Closed now',
  TEMPORARILY_CLOSED: 'Temporarily closed',
  HOURS_NOT_RECORDED: 'Hours not recorded',
};

export function stationTone(status: string): BadgeTone {
  if (status === 'OPEN') return 'success';
  return status === 'HOURS_NOT_RECORDED' ? 'neutral' : 'alert';
}

/** Says that nobody can collect anything there now, and when it opens again. Returns nothing if it is open. */
export function closedText({ status, is_open_now, next_opening_at: opening }: PackageStation): string | undefined {
  const label = !is_open_now && stationTone(status) === 'alert' && lookUp(STATION_STATUS_LABELS, status);
  if (!label) return undefined;
  return opening ? `${label}. Opens ${formatDateTime(opening)}.` : `${label}.`;
}

export function todayHoursText(place: PackageStation): string | undefined {
  // Some servers leave out an empty list. So if the point is closed and has no hours, it is closed all day.
  const { status, today_hours: periods = stationTone(status) === 'alert' ? [] : null, timezone } = place;
  if (!periods) return undefined;
  const times = periods.map(({ opens_at, closes_at }) => `${opens_at}-${closes_at}`).join(', ');
  return `${times ? `Today ${times}` : 'Closed today'} (${timezone})`;
}

export function exceptionText({ exception }: PackageStation): string | undefined {
  if (!exception) return undefined;
  const { reason, from, to } = exception;
  return `${reason} (${from === to ? from : `${from} to ${to}`})`;
}
