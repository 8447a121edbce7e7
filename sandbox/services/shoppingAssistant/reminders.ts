/*
 * Turns a customer's sentence into a stored reminder, and later writes the reminders that have
 * come due into the conversation. Both halves work on the customer's list from remindersOf, and
 * the status of an entry links them: only an ACTIVE one can come due. Days are kept as plain dates
 * of the Kampala calendar, and prices are looked up afresh in the marketplace at each check.
 */
import { assistantMessage } from '../../records/assistantConversation';
import { type Reminder, reminder, remindersOf } from '../../records/reminder';
import type { Shopper } from '../../records/shopper';
import type { World } from '../../server/World';
import { ugx } from '../money/ugx';
import { salesIn } from '../shopping/marketplace';
import { generalConversation } from './conversation';
import { deliveryFee } from './deliveryFee';
import { productCard, productCards } from './goods';
import type { Answer } from './orders';
import type { Sentence } from './readSentence';

/**
 * Added to the clock before a day is read in UTC, so that the UTC fields show Kampala's calendar:
 * 22:30 UTC on the 4th becomes 01:30 on the 5th.
 */
const KAMPALA_MS = 3 * 3_600_000;
const DAY_MS = 24 * 3_600_000;
/**
 * In the order of getUTCDay, where Sunday is 0, since dateIn subtracts one index from the other.
 */
const DAYS = ['sunday', 'monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday'];
const WHEN = new RegExp(
  `\\b(?:on |next |this )?(?:(today|tonight)|(tomorrow)|in (\\d{1,3}) days?|(${DAYS.join('|')}))\\b`,
  'i',
);

/** The day that it is in Kampala this many days from now. */
const dayIn = (world: World, days: number) => new Date(world.now() + KAMPALA_MS + days * DAY_MS);
const dateOf = (day: Date) => day.toISOString().slice(0, 10);
/** Such as "1 January 2027". */
const inWords = (date: string) => new Date(date).toLocaleDateString('en-GB', { dateStyle: 'long', timeZone: 'UTC' });

/**
 * A weekday means its next coming, never today. On a Wednesday (3), "monday" (1) gives (1 - 3 + 7)
 * % 7 = 5 days, while "wednesday" gives 0, which becomes 7. Without a day in the text the result
 * is undefined.
 */
function dateIn(world: World, text: string): string | undefined {
  const [said, today, tomorrow, days, weekday = ''] = WHEN.exec(text) ?? [];
  if (!said) return undefined;
  const untilWeekday = (DAYS.indexOf(weekday.toLowerCase()) - dayIn(world, 0).getUTCDay() + 7) % 7 || 7;
  return dateOf(dayIn(world, today ? 0 : tomorrow ? 1 : days ? Number(days) : untilWeekday));
}

const saleFor = (world: World, { merchant_product_id: id }: Reminder) =>
  salesIn(world).find(({ offer }) => offer.id === id);

function block(world: World, customer: Shopper, one: Reminder) {
  const sale = saleFor(world, one);
  const { trigger_type, threshold_value, note } = one;
  const offer = sale && {
    ...productCard(world, sale),
    seller_open: true,
    delivery_fee: deliveryFee(world, customer, { sale }),
  };
  return { type: 'reminder_due', trigger_type, threshold_value, note, offer };
}

/** Keeps what the customer wants to hear of: a day, or a price. */
export function keepReminder(world: World, customer: Shopper, text: string, { words, budget }: Sentence): Answer {
  const keep = (fields: Partial<Reminder>) => remindersOf(world, customer.customerId).push(reminder(fields));
  // A day goes before a price: a sentence that names both is kept for the day alone.
  const target_date = dateIn(world, text);
  if (target_date) {
    // What is left once the request and the day are cut away: "Remind me tomorrow to buy rice"
    // leaves "buy rice".
    const note = text
      .replace(/^.*?\bremind me/i, '')
      .replace(WHEN, '')
      .replace(/^\s*(?:to|about|of)\b/i, '')
      .trim();
    keep({ target_date, note });
    return { text: `I will remind you on ${inWords(target_date)}.` };
  }
  const cards = words.length > 0 && productCards(world, customer, { words: words.join(' ') })?.cards;
  const [card] = (cards || []) as ReturnType<typeof productCard>[];
  if (card && budget) {
    keep({ trigger_type: 'PRICE_BELOW', threshold_value: budget, merchant_product_id: card.merchant_product_id });
    return { text: `I will tell you when ${card.name} costs less than ${ugx(budget)}.` };
  }
  // This reminder is only shown, not kept. Its threshold lies 1,000 above the present price, so
  // the example looks like one that has come due.
  const example = { merchant_product_id: 'super-rice-5-kg--owino', trigger_type: 'PRICE_BELOW' };
  const price = saleFor(world, reminder(example))?.offer.price ?? 0;
  return {
    text: 'Name a day or a price, such as "Remind me when rice is below 30,000". Then you will read this:',
    blocks: [block(world, customer, reminder({ ...example, threshold_value: price + 1_000 }))],
  };
}

/**
 * Dates written as year, month and day compare correctly as text, and "<=" also catches a day that
 * passed without a check. A price must be strictly lower: at a threshold of 30,000, an offer of
 * 30,000 is not due.
 */
function isDue(world: World, one: Reminder): boolean {
  const offer = saleFor(world, one)?.offer;
  if (one.trigger_type === 'DATE') return one.target_date !== null && one.target_date <= dateOf(dayIn(world, 0));
  if (one.trigger_type === 'PRICE_BELOW') return offer !== undefined && offer.price < (one.threshold_value ?? 0);
  return offer !== undefined && offer.stock > 0;
}

/** Writes the reminders that have come due into the customer's conversation. */
export function tellReminders(world: World, customer: Shopper): void {
  const due = remindersOf(world, customer.customerId).filter((one) => one.status === 'ACTIVE' && isDue(world, one));
  for (const one of due) {
    // Keeps the next call from telling the same reminder again.
    one.status = 'TRIGGERED';
    const told = assistantMessage({
      direction: 'OUTBOUND',
      created_at: world.timeIn(0),
      blocks: [block(world, customer, one)],
    });
    generalConversation(world, customer, '').messages.push(told);
  }
}
