/*
 * Holds the wording of the ready replies, one table for each situation in which a business writes.
 * A small builder turns rows of id, label and text into the shape that the chat interface expects.
 * The tables are chosen and joined elsewhere, so an id may come back in another table but must not
 * repeat within one list that is shown.
 */
import type { HumanChatApi } from '@marevo/ui';

/**
 * Derived from the chat interface, so a change of the reply shape there shows up here as a type
 * error.
 */
export type QuickReplies = ReturnType<NonNullable<HumanChatApi['quickReplies']>>;

/** Each reply with its id, the words on its button, and what it puts into the message box. */
const replies = (...rows: [id: string, label: string, text: string][]): QuickReplies =>
  rows.map(([id, label, text]) => ({ id, label, text, missing: [], own: false, category: null }));

/**
 * For a shop with a parcel. A restaurant has its own table for riders.
 */
export const TO_RIDER = replies(
  ['pickup-time', 'Pickup time?', 'When can you come to collect the parcel?'],
  ['where-are-you', 'Where are you?', 'Please tell me if you have reached the pickup point.'],
  ['pickup-delay', 'Pickup delay', 'Preparation is taking longer. I will update you here.'],
  ['handover-help', 'Handover problem', 'Is there a problem with the handover? Please explain here.'],
);

/**
 * Used by restaurants as well, so the words speak of a parcel and not of goods or food. The id
 * next-step is also in the support table, but a thread gets one table or the other.
 */
export const TO_PICKUP_POINT = replies(
  ['parcel-arrival', 'Parcel arrived?', 'Has the parcel arrived at your PUDO?'],
  ['collection-time', 'Collection time?', 'When can the parcel be collected?'],
  ['parcel-problem', 'Parcel problem?', 'Is there a problem with this parcel? Please explain here.'],
  ['next-step', 'Next step?', 'Please tell me the next step for this parcel.'],
);

/**
 * Goes to threads of the kind PARTNER_OFFICER.
 */
export const TO_OFFICER = replies(
  ['store-help', 'Store help', 'Please help me with my store.'],
  ['listing-help', 'Product help', 'Please help me with my product listing.'],
  ['account-help', 'Account help', 'Please help me with my Marevo profile.'],
);

export const TO_SUPPORT = replies(
  ['check-case', 'Any update?', 'Please tell me the current status of my request.'],
  ['next-step', 'Next step?', 'Please explain what I should do next.'],
  ['still-help', 'Still need help', 'I still need help with this problem.'],
);

/**
 * Given to both sides of a wholesale order, so the wording has to suit buyer and seller.
 */
export const TO_BUSINESS = replies(
  ['po-update', 'Any update?', 'Please tell me how the order is going.'],
  ['po-quantity', 'Check goods', 'Please check the goods and quantities on this order.'],
  ['po-delivery', 'Delivery update?', 'Please tell me how delivery is going.'],
  ['po-checkout', 'Pay in Marevo', 'Please use the order in Marevo to complete payment.'],
);

/**
 * Put after the order or product replies when a thread has either, so its ids must differ from
 * theirs.
 */
export const TO_CUSTOMER = replies(
  ['quick-check', 'I will check', 'Thank you for your message. I will check and reply here.'],
  ['quick-thanks', 'Thank you', 'Thank you.'],
  ['quick-pay', 'Buy in Marevo', 'Please place your order and pay in the Marevo app.'],
);

/**
 * Shown ahead of the general customer replies, which makes six in all.
 */
export const ABOUT_ORDER = replies(
  ['quick-order', 'Order update', 'I will check your order and update you here.'],
  ['quick-delay', 'Preparation delay', 'Sorry for the delay. I will update you here.'],
  ['quick-return', 'Return help', 'Please use the return option on your order in Marevo.'],
);

/**
 * Used when a customer thread has a product but no order.
 */
export const ABOUT_PRODUCT = replies(
  ['quick-stock', 'Check stock', 'I will check whether this product is available.'],
  ['quick-quantity', 'How many?', 'How many do you need?'],
  ['quick-price', 'Check price', 'Please check the current price on the product in Marevo.'],
);

/**
 * The id food-delay is in the customer table too, with another text. The two tables are never
 * joined, so the id alone doesn't tell which text was meant.
 */
export const FOOD_TO_RIDER = replies(
  ['food-pickup-time', 'When are you coming?', 'When can you come to collect the food?'],
  ['food-delay', 'Need more time', 'I need more time to prepare the food. I will update the order in Marevo.'],
  ['food-handover', 'Collection problem', 'Is there a problem collecting the food? Please explain here.'],
);

/**
 * Replaces the shop tables altogether: an order or a product in the thread makes no difference
 * here.
 */
export const FOOD_TO_CUSTOMER = replies(
  ['food-check', 'I will check', 'Thank you. I will check and reply here.'],
  ['food-delay', 'Sorry for the delay', 'Sorry for the delay. Please check your order in Marevo for updates.'],
  ['food-choice', 'Which food?', 'Which food would you like? Please choose it in Marevo.'],
  ['food-pay', 'Order in Marevo', 'Please order and pay in Marevo.'],
);
