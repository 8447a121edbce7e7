import { serverNow } from '@marevo/ui';
import { query } from '@marevo/ui/client';

export type DatePreset = 'all' | 'today' | 'yesterday' | 'last7' | 'custom';

/** Days such as "2026-12-01"; either may be missing. */
interface CustomDates {
  from?: string;
  to?: string;
}

export interface OrderFilters {
  /** As typed. */
  q: string;
  preset: DatePreset;
  shipping: readonly string[];
  region: readonly string[];
  payment: readonly string[];
  custom?: CustomDates;
}

export const EMPTY_ORDER_FILTERS: OrderFilters = { q: '', preset: 'all', shipping: [], region: [], payment: [] };

const DAY_MS = 86_400_000;
/** Days are Uganda's, whatever the phone's clock is set to. */
const AHEAD_OF_UTC_MS = 3 * 3_600_000;

/** The first and the last moment of a choice of days, as the server writes times. */
export function datePresetRange(preset: DatePreset, now = serverNow(), custom: CustomDates = {}): CustomDates {
  const today = Math.floor((now + AHEAD_OF_UTC_MS) / DAY_MS) * DAY_MS - AHEAD_OF_UTC_MS;
  if (preset === 'today') return { from: timeText(today) };
  if (preset === 'yesterday') return { from: timeText(today - DAY_MS), to: timeText(today - 1) };
  if (preset === 'last7') return { from: timeText(today - 6 * DAY_MS) };
  if (preset !== 'custom') return {};
  const from = startOfDay(custom.from);
  const to = startOfDay(custom.to);
  return {
    ...(from !== undefined && { from: timeText(from) }),
    ...(to !== undefined && { to: timeText(to + DAY_MS - 1) }),
  };
}

const timeText = (moment: number) => new Date(moment).toISOString();

/** Undefined if the text names no day of the calendar. */
function startOfDay(day = ''): number | undefined {
  if (!/^\d{4}-\d{2}-\d{2}$/.test(day)) return undefined;
  const moment = Date.parse(`${day}T00:00:00Z`);
  // Some engines take the 30th of February for the 2nd of March.
  const isReal = !Number.isNaN(moment) && timeText(moment).startsWith(day);
  return isReal ? moment - AHEAD_OF_UTC_MS : undefined;
}

/** The filters as the reads of orders take them, without a leading "?". */
export function orderFilterQuery(filters: OrderFilters, now = serverNow()): string {
  const { q, preset, custom, shipping, region, payment } = filters;
  const { from, to } = datePresetRange(preset, now, custom);
  const lists = { shipping: shipping.join(), region: region.join(), payment: payment.join() };
  return query({ q: q.trim(), from, to, ...lists }).slice(1);
}
