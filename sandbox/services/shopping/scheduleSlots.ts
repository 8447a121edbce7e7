import type { World } from '../../server/World';

const KAMPALA_MS = 3 * 3_600_000;
const DAY_MS = 24 * 3_600_000;
const HOURS = [9, 13, 17];

const two = (hour: number) => String(hour).padStart(2, '0');

/** Three times on each of the next three days. */
export function scheduleSlots(world: World) {
  const today = Math.floor((world.now() + KAMPALA_MS) / DAY_MS) * DAY_MS;
  return [1, 2, 3].flatMap((ahead) =>
    HOURS.map((hour) => {
      const day = new Date(today + ahead * DAY_MS);
      const [weekday, date, month] = [
        ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'][day.getUTCDay()],
        day.getUTCDate(),
        day.toLocaleString('en', { month: 'short', timeZone: 'UTC' }),
      ];
      return {
        day: day.toISOString().slice(0, 10),
        start: new Date(day.getTime() + hour * 3_600_000 - KAMPALA_MS).toISOString(),
        label: `${weekday} ${date} ${month}, ${two(hour)}:00 to ${two(hour + 2)}:00`,
      };
    }),
  );
}
