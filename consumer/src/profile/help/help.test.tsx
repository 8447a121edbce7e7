/*
 * Tests the help center and the support case page, mostly by opening the real screens against a
 * table of answers keyed by method and path. Tests change that table while a screen is open to
 * play a server whose state moves on or that fails. Two tests call the search and action helpers
 * directly. The calls recorded for a path show how often something was really sent.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type Answers, noAnswer, openScreen, press, refusal, settle } from '../../testing/openScreen';
import { helpActions, matchingQuestions } from './helpAnswers';

/**
 * Builds a question from an id such as "orders/late", which gives the category "orders" and the
 * slug "late". Whatever is in more wins over the defaults, since it is spread last.
 */
const question = (id: string, text: string, more: object = {}) => {
  const [category_id = '', slug = ''] = id.split('/');
  const base = { id, category_id, slug, subcategory: null, question: text, answer: `Answer to ${slug}`, actions: [] };
  return { ...base, related: [] as string[], ...more };
};
/**
 * One question relates to an id that doesn't exist, one has a subcategory, and one has no answer,
 * so the lists meet each of these cases.
 */
const QUESTIONS = [
  question('orders/late', 'My order is late', { needs_order: true, related: ['orders/pin', 'gone/gone'] }),
  question('orders/pin', 'What is the PIN?', { subcategory: 'Handover' }),
  question('orders/lost', 'Where is it?', { answer: '' }),
];
/**
 * The popular ids hold a missing question too, which the page has to pass over.
 */
const help: Answers = {
  'GET /consumer/help/faq': {
    questions: QUESTIONS,
    categories: [{ id: 'orders', title: 'Orders', count: 3, subcategories: ['Handover'] }],
    popular: ['orders/late', 'gone/gone'],
  },
  'GET /consumer/support/cases': [{ case_id: 'c1', order_id: 'order-ab12cd', status: 'ESCALATED' }],
};

const CASE = 'GET /consumer/support/cases/c1';
const REPLY = 'POST /consumer/support/cases/c1/messages';
const message = (message_id: string, from: string, body: string) => ({
  message_id,
  from,
  body,
  created_at: '2026-06-01T06:00:00Z',
});
/**
 * RESOLVED is what makes the reply box offer to reopen the case.
 */
const caseWith = (...messages: object[]) => ({
  case_id: 'c1',
  order_id: 'order-ab12cd',
  status: 'RESOLVED',
  person_handling: false,
  next_step: 'Nothing more to do.',
  messages,
});

// The capital in "My" makes no difference to the first search. The words "is it" stand in "Where
// is it?", and still nothing may be found.
it('finds the words of a question also when the server cannot search', () => {
  const found = (search: string) => matchingQuestions(QUESTIONS, search).map(({ slug }) => slug);
  expect(found('my order is late')).toEqual(['late']);
  expect(found('is it')).toEqual([]);
});

it('names each way on once, and none that this app does not know', () => {
  // OrderDetail and needs_order both lead to the orders and must give one button; Moon is a screen
  // the app doesn't have.
  const actions = [{ screen: 'OrderDetail' }, { screen: 'Moon' }, { screen: 'ChatHistory' }];
  const found = helpActions(question('a/b', '', { needs_order: true, actions }));
  expect(found.map(({ label }) => label)).toEqual(['Go to my orders', 'Open Chats']);
});

it('searches when the typing pauses, and opens an answer in its category', async () => {
  // The server's search fails, so the result below has to come from the questions already loaded.
  const answers: Answers = { ...help, 'GET /consumer/help/faq/search': refusal(500, 'Broken.') };
  const { calls, container } = await openScreen('Help', undefined, answers, { assisted: false });
  const field = await screen.findByLabelText('Search help');
  // The three changes follow each other without a pause, so only the last text, "pin", may be
  // asked for.
  for (const text of ['p', 'pi', 'pin']) fireEvent.changeText(field, text);
  expect(await screen.findByText('Results for "pin"')).toBeVisible();
  expect(calls('GET /consumer/help/faq/search').map(({ query }) => query)).toEqual(['q=pin']);
  await press('What is the PIN?');
  expect(screen.getByText('Answer to pin')).toBeVisible();
  expect(screen.getByText('Handover')).toBeVisible();
  // The tap left the results for the category, with the question open in the route.
  expect(container.getCurrentRoute()?.params).toMatchObject({ categoryId: 'orders', questionSlug: 'pin' });
  expect(screen.getByText('Order AB12CD')).toBeVisible();
});

it('keeps the thread and the reply when a read fails, and sends a reply whose answer was lost once', async () => {
  const answers: Answers = { [CASE]: caseWith(message('m1', 'assistant', 'Closed.')) };
  const { calls, queries } = await openScreen('SupportCase', { caseId: 'c1' }, answers, { assisted: false });
  const box = await screen.findByPlaceholderText('Still need help? Reply to reopen');
  expect(screen.getByText('Support · order AB12CD')).toBeVisible();
  fireEvent.changeText(box, 'It is broken again');
  // Kept so that the server can recover further down.
  const before = answers[CASE];
  answers[CASE] = refusal(500, 'Broken.');
  // The key is a prefix and so matches the entry of case c1.
  await act(() => queries.refetchQueries({ queryKey: ['support-case'] }));
  expect(await screen.findByText('Could not load this support case.')).toBeVisible();
  expect(screen.getByText('Closed.')).toBeVisible();
  expect(screen.getByDisplayValue('It is broken again')).toBeVisible();

  answers[CASE] = before;
  // The server stores the reply, but its answer never arrives. Only a new read of the case can
  // show that m2 is there.
  answers[REPLY] = () => {
    answers[CASE] = caseWith(message('m1', 'assistant', 'Closed.'), message('m2', 'you', 'It is broken again'));
    return noAnswer();
  };
  await press('Send');
  // One call: the reply was found in the case, so it was not sent again, and the box is empty.
  expect(calls(REPLY)).toHaveLength(1);
  expect(screen.getByText('It is broken again')).toBeVisible();
  expect(screen.queryByDisplayValue('It is broken again')).toBeNull();
});

it('sends a reply once, also for those who leave while it is on its way and come back', async () => {
  // Set when the reply reaches the server, so the test decides when the answer comes.
  let arrive: (answer: object) => void = () => undefined;
  const answers: Answers = { [CASE]: caseWith(), [REPLY]: () => new Promise((resolve) => (arrive = resolve)) };
  const { calls, container } = await openScreen('SupportCase', { caseId: 'c1' }, answers, { assisted: false });
  fireEvent.changeText(await screen.findByLabelText('Reply to support'), 'It is red');
  await press('Send');
  // Leaves the page with the reply still under way; coming back has to show the same draft.
  act(() => container.reset({ routes: [{ name: 'Home' }] }));
  await settle();
  act(() => container.navigate('SupportCase', { caseId: 'c1' }));
  expect(await screen.findByDisplayValue('It is red')).toBeVisible();
  // A second press while the first reply is pending must not send it twice.
  fireEvent.press(screen.getByLabelText('Send'));
  // With reads failing from here on, the message can only get onto the page from the answer to the
  // reply.
  answers[CASE] = refusal(500, 'Broken.');
  arrive(caseWith(message('m1', 'you', 'It is red')));
  await settle();
  expect(calls(REPLY)).toHaveLength(1);
  expect(screen.getByText('It is red')).toBeVisible();
  expect(screen.queryByDisplayValue('It is red')).toBeNull();
});

it('says in words how a case stands, also where the app does not know that yet', async () => {
  // The first state has a text of its own; the second is shown as its code in plain words.
  const cases = ['ESCALATED', 'WAITING_FOR_CUSTOMER'].map((status) => ({ case_id: status, status }));
  await openScreen('Help', undefined, { ...help, 'GET /consumer/support/cases': cases }, { assisted: false });
  expect(await screen.findByText('With a senior team member')).toBeVisible();
  expect(screen.getByText('Waiting for customer')).toBeVisible();
});

it('lists a case as soon as it is opened on the same page', async () => {
  const LIST = 'GET /consumer/support/cases';
  const answers: Answers = { ...help, [LIST]: [] };
  // Opening a case changes what the list will answer next, so the new row appears only if the page
  // reads the list again.
  answers['POST /consumer/support/cases'] = () => {
    answers[LIST] = help[LIST];
    return { case_id: 'c1' };
  };
  await openScreen('Help', undefined, answers, { assisted: false });
  expect(await screen.findByText('No support cases yet.')).toBeVisible();
  await press('Contact support');
  await press('Contact a person');
  expect(screen.getByText('With a senior team member')).toBeVisible();
});
