/*
 * Builds the one line that stands for a saved reminder, from its trigger and the product it is
 * about.
 */
import { formatUgx, lookUp } from '@marevo/ui';
import type { Reminder } from '../../../records/assistant/reminder';
import { REMINDER_TRIGGER_COPY } from '../../../texts/assistantTexts';
import { joined } from '../../../texts/joined';

/** When the customer is reminded, and of what: "On a date: 2027-02-01 · Sugar 1 kg". */
export function reminderText(reminder: Reminder, itemName: string | undefined): string {
  const { trigger_type, target_date, threshold_value, merchant_product_id } = reminder;
  const label = lookUp(REMINDER_TRIGGER_COPY, trigger_type) ?? 'Reminder';
  // The fallback words are used only when the reminder has a product id but the caller has no name
  // for it.
  const item = merchant_product_id && (itemName ?? 'an item you chose');
  if (trigger_type === 'DATE') return joined([`${label}: ${target_date ?? ''}`, item], ' · ');
  // A threshold of 0 still shows a price.
  const price = trigger_type === 'PRICE_BELOW' && threshold_value != null ? ` ${formatUgx(threshold_value)}` : '';
  return joined([label + price, item], ' · ');
}
