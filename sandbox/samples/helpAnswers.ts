/**
 * Keeps the questions of the Help Center as rows and serves them in two ways. When the module
 * loads, the rows become `HELP_ANSWERS`, with ids and counts by category; the patterns are left
 * out of it. `helpFor` goes through the same rows and gives the answer of the first whose pattern
 * fits the text, or undefined if none does. A row without a pattern is never found that way, and a
 * null answer marks a question that has none.
 */
type Row = [
  category: string,
  subcategory: string | null,
  slug: string,
  question: string,
  answer: string | null,
  /** Finds this question in what people write to the support. */
  asked?: RegExp,
];

const WRONG = 'Something is wrong';
const REPORT =
  'Open a dispute: you find it on the page of your order, below "More order details". For food, tap "Report a problem" there.';

const ROWS: Row[] = [
  [
    'orders',
    null,
    'where',
    'Where is my order?',
    'Open your order: it shows each step, and the PIN that you give when you get your goods.',
  ],
  [
    'orders',
    null,
    'late',
    'My order is late. What can I do?',
    'Wait for the time that the order shows. Then ask for help there.',
  ],
  [
    'orders',
    'Change an order',
    'cancel',
    'How do I cancel an order?',
    'Open the order and choose the item that you do not want.',
  ],
  ['orders', 'Change an order', 'place', 'Can I change where it goes?', null],
  ['money', null, 'refund', 'When do I get my money back?', 'Within three days after Marevo has agreed to the refund.'],
  ['money', 'Mobile money', 'pin', 'Who may know my Mobile Money PIN?', 'Nobody. Marevo never asks for it.'],
  ['account', null, 'phone', 'How do I change my phone number?', 'Open More, then Password & security.'],
  [
    'orders',
    WRONG,
    'broken',
    'Something came broken. What can I do?',
    `${REPORT} A photo shows what is damaged.`,
    /broken|damaged|not work/i,
  ],
  ['orders', WRONG, 'missing', 'Something is missing. What can I do?', `${REPORT} Say what did not come.`, /missing/i],
  [
    'orders',
    WRONG,
    'wrong-size',
    'I got the wrong thing, or the wrong size. Can it go back?',
    'Yes. Tap "Request a Return" on the page of your order. What the shop did wrong costs you nothing.',
    /wrong/i,
  ],
  [
    'orders',
    WRONG,
    'closed',
    'My pickup point is closed. What can I do?',
    'Your parcel waits there. On the page of your order you can choose another pickup point, or the door.',
    /closed/i,
  ],
  [
    'money',
    null,
    'twice',
    'I was charged twice. Do I get it back?',
    'Yes. What was paid too much goes back to the account that paid, within three days.',
    /twice/i,
  ],
  [
    'money',
    null,
    'refund-late',
    'Why is my refund late?',
    'The Mobile Money company can take three days. If a transfer fails, Marevo sends it again by itself.',
    /refund|money back/i,
  ],
  [
    'account',
    null,
    'restricted',
    'My account is restricted. What can I do?',
    'Open More, then Account status. It says what you cannot do and until when, and there you can ask for a review.',
    /restrict/i,
  ],
];

/**
 * A row whose category has no title here would stay among the questions but be counted in no
 * category.
 */
const TITLES: Record<string, string> = {
  orders: 'Orders and delivery',
  money: 'Payments and refunds',
  account: 'My account',
};

/**
 * `related` and `popular` repeat these ids as text, for example `orders/late`, so a new slug has
 * to be changed there, too.
 */
const questions = ROWS.map(([category_id, subcategory, slug, question, answer]) => ({
  id: `${category_id}/${slug}`,
  category_id,
  slug,
  subcategory,
  question,
  answer,
  needs_order: category_id === 'orders',
  actions: slug === 'late' ? [{ screen: 'OrderDetail' }, { screen: 'ChatHistory' }] : [],
  related: slug === 'where' ? ['orders/late', 'orders/cancel'] : [],
}));

/** What the Help Center says to somebody who writes this. */
export const helpFor = (text: string): string | null | undefined =>
  ROWS.find(([, , , , , asked]) => asked?.test(text))?.[4];

/** What people ask often. */
export const HELP_ANSWERS = {
  questions,
  categories: Object.entries(TITLES).map(([id, title]) => {
    const own = questions.filter(({ category_id }) => category_id === id);
    // `?? []` drops rows without a subcategory, and the set keeps each name once, in order of
    // first use. The eight rows of `orders` give "Change an order" and "Something is wrong";
    // `account` gives an empty list.
    const subcategories = [...new Set(own.flatMap(({ subcategory }) => subcategory ?? []))];
    return { id, title, count: own.length, subcategories };
  }),
  popular: ['orders/where', 'money/refund', 'money/pin'],
};
