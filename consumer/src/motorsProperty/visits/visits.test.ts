/*
 * Checks the rules for visits to property and motors against a fixed present, NOW, which is noon
 * in Uganda, so the results don't depend on the day of the run. The first group turns days, hours
 * and typed text into UTC moments and back into labels, with Uganda three hours ahead. The rest
 * builds appointments with `visit` and passes each with NOW to the rules, which derive a group, a
 * status line and the possible moves from state, role, start time and listing.
 */
import type { AssetAppointment } from '../../records/assets/AssetAppointment';
import { typedUgandaTime, ugandaDate, ugandaDays, ugandaTime } from './ugandaTime';
import { isAgreed, motorVisitActions, motorVisitGroup, motorVisitStatus, visitActions } from './visitRules';
import { motorAvailableMinutes, motorClock, motorDayLabel, motorVisitTime, visitTime } from './visitTime';

const NOW = Date.parse('2026-03-05T09:00:00Z');

describe('time in Uganda', () => {
  it('becomes a moment only when it exists and is ahead', () => {
    // 10:30 in Uganda is 07:30 UTC. One millisecond before it the time is still ahead; at the
    // moment itself it no longer counts.
    const ten = Date.parse('2026-03-06T07:30:00Z');
    expect(ugandaTime('2026-03-06', 10, 30, ten - 1)).toBe('2026-03-06T07:30:00.000Z');
    expect(ugandaTime('2026-03-06', 10, 30, ten)).toBeNull();
    // These days lie a year after NOW, so it is the value itself that is refused, not a time gone
    // by. 30 February must not roll over into March, and an hour given as text is not converted.
    const wrong: [string, unknown, unknown][] = [
      ['2027-02-30', 10, 0],
      ['2027-13-01', 10, 0],
      ['2027-2-3', 10, 0],
      ['2027-03-06', 24, 0],
      ['2027-03-06', 10, 60],
      ['2027-03-06', '10', 0],
    ];
    for (const [day, hour, minute] of wrong) {
      expect(ugandaTime(day, hour as number, minute as number, NOW)).toBeNull();
    }
  });

  it('is read from a typed text, and nothing else is', () => {
    // Spaces around the text, an hour of one digit and Arabic-Indic digits are accepted: 9:05 less
    // three hours is 06:05 UTC.
    for (const text of [' 2026-03-06 9:05 ', '٢٠٢٦-٠٣-٠٦ ٩:٠٥']) {
      expect(typedUgandaTime(text, NOW)).toBe('2026-03-06T06:05:00.000Z');
    }
    // 11:59 on 5 March is 08:59 UTC, one minute before NOW, so a well-formed text is refused too
    // once its time has passed.
    for (const text of ['', 'tomorrow', '2026-03-06', '2026-03-05 11:59', '2026-03-06 25:00']) {
      expect(typedUgandaTime(text, NOW)).toBeNull();
    }
  });

  it('turns to the next day three hours before UTC does', () => {
    // 20:59 UTC is 23:59 in Uganda, and a minute later the list starts a day further on, here
    // across the end of the year.
    expect(ugandaDays(Date.parse('2026-12-30T20:59:00Z'), 2)).toEqual(['2026-12-30', '2026-12-31']);
    expect(ugandaDays(Date.parse('2026-12-30T21:00:00Z'), 2)).toEqual(['2026-12-31', '2027-01-01']);
    // 22:10 UTC is already 01:10 on the next day. A bare date stays as it is, and what can't be
    // read becomes an empty text.
    expect(['2026-03-05T22:10:00Z', '2026-03-05', 'soon', null].map(ugandaDate)).toEqual([
      '2026-03-06',
      '2026-03-05',
      '',
      '',
    ]);
  });

  it('reads the same on every phone', () => {
    expect(visitTime('2026-12-31T22:15:00Z')).toBe('2027-01-01 01:15 (Uganda time)');
    expect(motorVisitTime('2026-12-31T22:15:00Z')).toBe('Fri, 1 Jan 2027, 1:15 AM');
    expect([visitTime('soon'), motorVisitTime(null)]).toEqual(Array(2).fill('Time not available'));
    expect([motorClock(0), motorClock(12), motorClock(23, 45)]).toEqual(['12:00 AM', '12:00 PM', '11:45 PM']);
    const days = ['2026-09-05', '2026-09-06', '2026-09-07', 'x'];
    expect(days.map((day) => motorDayLabel(day, '2026-09-05', '2026-09-06'))).toEqual([
      'Today',
      'Tomorrow',
      'Mon, 7 Sept',
      'Choose day',
    ]);
    // NOW is 12:00 in Uganda: hour 11 is over, hour 12 has lost its minute 0, which is not ahead
    // any more, and hour 13 is still whole.
    expect([11, 12, 13].map((hour) => motorAvailableMinutes('2026-03-05', hour, NOW))).toEqual([
      [],
      [15, 30, 45],
      [0, 15, 30, 45],
    ]);
  });
});

/**
 * By default the seller looks at a buyer's request that starts 22 hours after NOW; a case names
 * just what differs.
 */
const visit = (changes: Partial<AssetAppointment> = {}): AssetAppointment => ({
  appointment_id: 'v1',
  kind: 'VIEWING',
  state: 'REQUESTED',
  role: 'SELLER',
  requested_by: 'BUYER',
  starts_at: '2026-03-06T07:00:00Z',
  version: 1,
  listing: { title: 'Premio', state: 'ACTIVE' },
  ...changes,
});

/**
 * Ten minutes before NOW.
 */
const PAST = '2026-03-05T08:50:00Z';
const SOLD = { title: 'Premio', state: 'SOLD' };
/**
 * The person looking is now the one who asked, as `requested_by` stays BUYER.
 */
const ASKED = { role: 'BUYER' } as const;

// Each row holds the changes, the group, the status and the moves in their order, joined by
// spaces; an empty text means no moves. A passed time takes away CONFIRMED, and a sold listing
// RESCHEDULE_PROPOSED as well. An unknown state, an unknown role or an unreadable time must still
// give a group and a status, but no moves.
it.each<[Partial<AssetAppointment>, string, string, string]>([
  [{}, 'NEEDS_ME', 'Please check this time', 'CONFIRMED DECLINED RESCHEDULE_PROPOSED CANCELLED'],
  [ASKED, 'UPCOMING', 'Waiting for the other person', 'RESCHEDULE_PROPOSED CANCELLED'],
  [{ starts_at: PAST }, 'NEEDS_ME', 'Time has passed — choose another time', 'DECLINED RESCHEDULE_PROPOSED CANCELLED'],
  [{ listing: SOLD }, 'NEEDS_ME', 'Please check this time', 'DECLINED CANCELLED'],
  [{ state: 'CONFIRMED' }, 'UPCOMING', 'Visit confirmed', 'RESCHEDULE_PROPOSED CANCELLED'],
  [
    { state: 'CONFIRMED', starts_at: PAST },
    'NEEDS_ME',
    'Did the buyer come?',
    'ATTENDED NO_SHOW RESCHEDULE_PROPOSED CANCELLED',
  ],
  [
    { ...ASKED, state: 'CONFIRMED', starts_at: PAST },
    'UPCOMING',
    'Waiting for seller to record visit',
    'RESCHEDULE_PROPOSED CANCELLED',
  ],
  [{ state: 'ATTENDED' }, 'NEEDS_ME', 'Seller says buyer came', 'COMPLETED'],
  [{ ...ASKED, state: 'ATTENDED' }, 'UPCOMING', 'Seller says buyer came', ''],
  [{ state: 'NO_SHOW' }, 'PAST', 'Visit missed', ''],
  [{ state: 'LOST' }, 'PAST', 'Check visit status', ''],
  [{ role: 'GUEST' as 'BUYER' }, 'NEEDS_ME', 'Please check this time', ''],
  [{ starts_at: 'soon' }, 'NEEDS_ME', 'Please check this time', ''],
])('a visit with %j stands in %s: "%s", and can be moved to "%s"', (changes, group, status, moves) => {
  const one = visit(changes);
  expect([motorVisitGroup(one, NOW), motorVisitStatus(one, NOW)]).toEqual([group, status]);
  expect(motorVisitActions(one, NOW).join(' ')).toBe(moves);
});

it('counts on a visit only while its agreed time is ahead', () => {
  // A request doesn't count though its time is ahead, nor does a confirmed visit that began before
  // NOW.
  const visits = [visit(), visit({ state: 'CONFIRMED' }), visit({ state: 'CONFIRMED', starts_at: PAST })];
  expect(visits.map((one) => isAgreed(one, NOW))).toEqual([false, true, false]);
});

it('keeps the records of the meeting last where property is visited', () => {
  // The motor rules put ATTENDED and NO_SHOW first for this same visit; `toEqual` compares the
  // order too.
  expect(visitActions(visit({ state: 'CONFIRMED', starts_at: PAST }), NOW)).toEqual([
    'RESCHEDULE_PROPOSED',
    'CANCELLED',
    'ATTENDED',
    'NO_SHOW',
  ]);
});
