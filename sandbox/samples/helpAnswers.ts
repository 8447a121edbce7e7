type Row = [category: string, subcategory: string | null, slug: string, question: string, answer: string | null];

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
];

const TITLES: Record<string, string> = {
  orders: 'Orders and delivery',
  money: 'Payments and refunds',
  account: 'My account',
};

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

/** What people ask often. */
export const HELP_ANSWERS = {
  questions,
  categories: Object.entries(TITLES).map(([id, title]) => {
    const own = questions.filter(({ category_id }) => category_id === id);
    const subcategories = [...new Set(own.flatMap(({ subcategory }) => subcategory ?? []))];
    return { id, title, count: own.length, subcategories };
  }),
  popular: ['orders/where', 'money/refund', 'money/pin'],
};
