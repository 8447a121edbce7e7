import { formatUgx, InlineAlert, Select, ThemedText } from '@marevo/ui';
import { ApiError } from '../../api/ApiError';
import type { Checkout } from '../useCheckout';
import { scheduleDays, scheduleTimes } from './scheduleDays';

/** Somebody else may have taken the time since it was listed. */
const isSlotGone = (error: unknown) => error instanceof ApiError && error.message.includes('no longer available');

/** The day and the time at which the order is brought. */
export function ScheduleFields({ checkout }: { checkout: Checkout }) {
  const { heldQuote, quote, quoteRead, choices, choose } = checkout;
  const slots = heldQuote?.schedule_slots ?? [];
  const { day, slotStart } = choices;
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
          Choose a day and a time to see the delivery cost for it.
        </ThemedText>
      )}
      {slotStart && quote?.scheduled_slot && (
        <ThemedText variant="bodySmall" tone="muted">
          Delivery {quote.scheduled_slot.label}: {formatUgx(quote.delivery_total)}. Delivery times are estimates, not
          guarantees.
        </ThemedText>
      )}
      {isSlotGone(quoteRead.error) && (
        <InlineAlert tone="alert">That delivery time is no longer available. Choose another day and time.</InlineAlert>
      )}
    </>
  );
}
