import { ChoiceCard, formatUgx, ThemedText } from '@marevo/ui';
import type { Checkout } from '../useCheckout';
import { ScheduleFields } from './ScheduleFields';

/** When the order is brought, where there is a choice. */
export function TimingOptions({ checkout }: { checkout: Checkout }) {
  const { heldQuote, choices, choose } = checkout;
  const options = heldQuote?.timing_options ?? [];
  const hasSlots = Boolean(heldQuote?.schedule_slots?.length);
  if (options.length < 2 && !hasSlots) return null;
  const isScheduled = choices.timing === 'SCHEDULED';
  const set = (timing: string) => choose({ type: 'set', change: { timing } });
  return (
    <>
      <ThemedText variant="label">When to deliver</ThemedText>
      {options.map(({ timing, label, after_hours, delivery_total }) => (
        <ChoiceCard
          key={timing}
          icon="timer"
          label={timing === 'ASAP' && after_hours ? 'Delivered now, outside daytime hours' : label}
          trailing={formatUgx(delivery_total)}
          selected={timing === choices.timing}
          onPress={() => set(timing)}
        />
      ))}
      {hasSlots && (
        <ChoiceCard
          icon="calendar"
          label="Choose a day and time"
          trailing={choices.slotStart && heldQuote?.scheduled_slot ? formatUgx(heldQuote.delivery_total) : undefined}
          selected={isScheduled}
          onPress={() => set('SCHEDULED')}
        />
      )}
      {hasSlots && isScheduled && <ScheduleFields checkout={checkout} />}
    </>
  );
}
