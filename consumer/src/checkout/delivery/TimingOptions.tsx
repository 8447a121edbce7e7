import { ChoiceCard, formatUgx, IntoView, Stack } from '@marevo/ui';
import type { TimingOption } from '../../records/checkout/deliveryQuote';
import { MissingPart } from '../MissingPart';
import { missesSlot } from '../model/checkoutChoices';
import { customerPays } from '../model/customerPays';
import { SLOT_MISSING } from '../model/readiness';
import type { Checkout } from '../useCheckout';
import { OptionGroup } from './OptionGroup';
import { ScheduleFields } from './ScheduleFields';

/** Says why a delivery now costs more than tomorrow. */
export const AFTER_HOURS = 'Delivered now, outside daytime hours';

const AT_ONCE = { timing: 'ASAP', label: 'As soon as possible' };

/** When the order is brought, if there is a choice. */
export function TimingOptions({ checkout }: { checkout: Checkout }) {
  const { optionsQuote, areOptionsOld, choices, choose, missed } = checkout;
  const hasSlots = Boolean(optionsQuote?.schedule_slots?.length);
  const isScheduled = choices.timing === 'SCHEDULED';
  const offered = optionsQuote?.timing_options ?? [];
  // If this place offers no days, a time that was chosen for another place still needs a way back.
  const isStranded = optionsQuote !== undefined && choices.timing !== 'ASAP' && !hasSlots;
  if (offered.length < 2 && !hasSlots && !isStranded) return null;
  const options: Partial<TimingOption>[] = offered.length > 0 ? offered : [AT_ONCE];
  const set = (timing: string) => choose({ type: 'set', change: { timing } });
  // These are Marevo's prices. The merchant's own team has another one.
  const priceOf = (total: string) => (choices.byMerchant ? undefined : formatUgx(customerPays(total, optionsQuote)));
  return (
    <OptionGroup title="When to deliver" isClosed={areOptionsOld}>
      {options.map(({ timing = '', label = '', after_hours, delivery_total }) => (
        <ChoiceCard
          key={timing}
          icon="timer"
          label={timing === 'ASAP' && after_hours ? AFTER_HOURS : label}
          trailing={delivery_total && priceOf(delivery_total)}
          selected={timing === choices.timing}
          onPress={() => set(timing)}
        />
      ))}
      {(hasSlots || isScheduled) && (
        <MissingPart taps={missed.time} text={missesSlot(choices) && SLOT_MISSING}>
          {hasSlots && (
            <IntoView on={Number(isScheduled)}>
              <Stack gap={3}>
                <ChoiceCard
                  icon="calendar"
                  label="Choose a day and time"
                  trailing={
                    choices.slotStart && optionsQuote?.scheduled_slot ? priceOf(optionsQuote.delivery_total) : undefined
                  }
                  selected={isScheduled}
                  onPress={() => set('SCHEDULED')}
                />
                {isScheduled && <ScheduleFields checkout={checkout} />}
              </Stack>
            </IntoView>
          )}
        </MissingPart>
      )}
    </OptionGroup>
  );
}
