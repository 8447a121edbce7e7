import { AnswerAlert, formatUgx, Select, type SelectOption, ThemedText } from '@marevo/ui';
import { ApiError } from '@marevo/ui/client';
import type { ScheduleSlot } from '../../records/checkout/deliveryQuote';
import { customerPays } from '../model/customerPays';
import type { Checkout } from '../useCheckout';

/** Somebody else may have taken the time since it was listed. */
const isSlotGone = (error: unknown) => error instanceof ApiError && error.message.includes('no longer available');

/** The day and the time at which the order is brought. */
export function ScheduleFields({ checkout }: { checkout: Checkout }) {
  const { optionsQuote, areOptionsOld, quote, quoteRead, choices, choose } = checkout;
  const slots = optionsQuote?.schedule_slots ?? [];
  const priced = areOptionsOld ? optionsQuote : quote;
  const { day, slotStart, byMerchant } = choices;
  // The quote names Marevo's price. The merchant's own team has another one.
  const price = priced && !byMerchant ? `: ${formatUgx(customerPays(priced.delivery_total, priced))}` : '';
  return (
    <>
      <Select
        label="Day"
        options={[{ value: '', label: 'Choose a day' }, ...scheduleDays(slots)]}
        value={day ?? ''}
        onValueChange={(picked) => choose({ type: 'day', day: picked || undefined })}
      />
      {day && (
        <Select
          label="Time"
          options={[{ value: '', label: 'Choose a time' }, ...scheduleTimes(slots, day)]}
          value={slotStart ?? ''}
          onValueChange={(picked) => choose({ type: 'slot', start: picked || undefined })}
        />
      )}
      {!slotStart && (
        <ThemedText variant="bodySmall" tone="muted">
          {byMerchant ? 'Choose a day and a time.' : 'Choose a day and a time to see the delivery cost for it.'}
        </ThemedText>
      )}
      {slotStart && priced?.scheduled_slot && (
        <ThemedText variant="bodySmall" tone="muted">
          {`Delivery ${priced.scheduled_slot.label}${price}. Delivery times are estimates, not guarantees.`}
        </ThemedText>
      )}
      {isSlotGone(quoteRead.error) && (
        <AnswerAlert tone="alert" comesLate>
          That delivery time is no longer available. Choose another day and time.
        </AnswerAlert>
      )}
    </>
  );
}

/** The label of a slot names its day and its time, such as "Mon 4 Jan, 10:00 to 12:00". */
const [DAY, TIME] = [0, 1];
const partOf = ({ label }: ScheduleSlot, part: number) => label.split(part === DAY ? ',' : ', ')[part] ?? label;

/** Each day once, in the server's order. */
function scheduleDays(slots: readonly ScheduleSlot[]): SelectOption[] {
  const labels = new Map(slots.map((slot) => [slot.day, partOf(slot, DAY)]));
  return [...labels].map(([value, label]) => ({ value, label }));
}

const scheduleTimes = (slots: readonly ScheduleSlot[], day: string): SelectOption[] =>
  slots.filter((slot) => slot.day === day).map((slot) => ({ value: slot.start, label: partOf(slot, TIME) }));
