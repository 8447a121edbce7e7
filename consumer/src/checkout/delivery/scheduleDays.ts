import type { SelectOption } from '@marevo/ui';
import type { ScheduleSlot } from '../../records/checkout/deliveryQuote';

/** The label of a slot names its day and its time, such as "Mon 4 Jan, 10:00 to 12:00". */
const [DAY, TIME] = [0, 1];
const partOf = ({ label }: ScheduleSlot, part: number) => label.split(part === DAY ? ',' : ', ')[part] ?? label;

/** Each day once, in the server's order. */
export function scheduleDays(slots: readonly ScheduleSlot[]): SelectOption[] {
  const labels = new Map(slots.map((slot) => [slot.day, partOf(slot, DAY)]));
  return [...labels].map(([value, label]) => ({ value, label }));
}

export const scheduleTimes = (slots: readonly ScheduleSlot[], day: string): SelectOption[] =>
  slots.filter((slot) => slot.day === day).map((slot) => ({ value: slot.start, label: partOf(slot, TIME) }));
