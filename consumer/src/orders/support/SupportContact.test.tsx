import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Folding } from '../../testing/Folding';
import { type Answers, noAnswer, openPart, press, refusal, settle } from '../../testing/openScreen';
import { SupportContact } from './SupportContact';

const ASK = 'POST /consumer/support/ask';
const CONTACT = 'POST /consumer/support/contact';
const CASES = 'POST /consumer/support/cases';
const LIST = 'GET /consumer/support/cases';

const type = (text: string) => fireEvent.changeText(screen.getByPlaceholderText('Describe what happened'), text);

/** A lost answer counts as a lost connection. */
const reconnect = () => act(() => setOnline(true));

const openExchange = async (answers: Answers) => {
  const opened = await openPart(<SupportContact orderId="o1" />, answers);
  await press('Contact support');
  return opened;
};

it('looks for the case that a question has opened before it asks again', async () => {
  const answers: Answers = { [ASK]: () => refusal(504, 'Lost'), [LIST]: [] };
  const { calls } = await openExchange(answers);
  type('It is broken');
  await press('Send to support');
  const messages = [{ from: 'you', body: 'It is broken', created_at: new Date().toISOString() }];
  answers[LIST] = [{ case_id: 'c1', messages }];
  await press('Send to support');
  screen.getByText('Sent. A person from support will look at this.');
  expect(calls(ASK)).toHaveLength(1);
});

it('lists the answers of the assistant until a person takes over', async () => {
  const answers: Answers = { [ASK]: { reply: 'It is on its way.', outcome: 'ANSWERED' } };
  const { calls } = await openExchange(answers);
  type('  Where is it?  ');
  await press('Send to support');
  expect(calls(ASK)[0]?.body).toEqual({ text: 'Where is it?', order_id: 'o1' });
  expect(screen.getByText('You: Where is it?')).toBeVisible();
  expect(screen.getByText('Support: It is on its way.')).toBeVisible();

  answers[ASK] = { reply: 'Grace reads this now.', outcome: 'HUMAN' };
  type('I want a person');
  await press('Send to support');
  expect(screen.getByText('Grace reads this now.')).toBeVisible();
  expect(screen.queryByPlaceholderText('Describe what happened')).toBeNull();
});

it('gives a question back that was not answered, and asks for contact while the assistant is away', async () => {
  const answers: Answers = { [ASK]: noAnswer, [LIST]: [], [CONTACT]: null };
  const { calls } = await openExchange(answers);
  type('It is broken');
  await press('Send to support');
  expect(screen.getByRole('alert')).toHaveTextContent('Could not reach support. Try again.');
  expect(screen.queryByText('You: It is broken')).toBeNull();

  reconnect();
  answers[ASK] = refusal(503, 'Away');
  await press('Send to support');
  expect(screen.queryByRole('alert')).toBeNull();
  await press('Send to support');
  expect(calls(CONTACT)[0]?.body).toEqual({ orderId: 'o1', reason: 'It is broken' });
  expect(screen.getByText('Sent. A person from support will look at this.')).toBeVisible();
});

it('begins anew once a question that was not answered is closed', async () => {
  await openExchange({ [ASK]: noAnswer, [LIST]: [] });
  type('It is broken');
  await press('Send to support');
  await press('Close');
  await press('Contact support');
  expect(screen.getByPlaceholderText('Describe what happened')).toHaveProp('value', '');
  expect(screen.queryByRole('alert')).toBeNull();
});

it('keeps question and answer for whoever leaves meanwhile', async () => {
  let answer: (given: object) => void = () => undefined;
  const later = () =>
    new Promise<object>((resolve) => {
      answer = resolve;
    });
  await openPart(
    <Folding>
      <SupportContact orderId="o1" />
    </Folding>,
    { [ASK]: later },
  );
  await press('Contact support');
  type('Where is it?');
  await press('Send to support');
  await press('Fold');
  await act(async () => answer({ reply: 'It is on its way.', outcome: 'ANSWERED' }));
  await press('Fold');
  screen.getByText('You: Where is it?');
  screen.getByText('Support: It is on its way.');

  // Seen by now: the card is closed, and holds what was said.
  await press('Fold');
  await press('Fold');
  expect(screen.queryByText('You: Where is it?')).toBeNull();
  await press('Contact support');
  screen.getByText('You: Where is it?');

  type('I want a person');
  await press('Send to support');
  await press('Fold');
  await act(async () => answer({ reply: 'Grace reads this now.', outcome: 'HUMAN' }));
  await press('Fold');
  screen.getByText('Grace reads this now.');
  await press('Fold');
  await press('Fold');
  await press('Contact support');
  expect(screen.queryByText('You: Where is it?')).toBeNull();
});

it('asks for contact once, although the answer was lost', async () => {
  const answers: Answers = { [ASK]: refusal(503, 'Away'), [LIST]: [], [CONTACT]: () => refusal(502, 'Lost') };
  const { calls } = await openExchange(answers);
  type('It is broken');
  await press('Send to support');
  await press('Send to support');
  expect(screen.getByRole('alert')).toHaveTextContent(/may have gone through/);
  const messages = [{ from: 'you', body: 'It is broken', created_at: new Date().toISOString() }];
  answers[LIST] = [{ case_id: 'c1', messages }];
  await press('Send to support');
  screen.getByText('Sent. A person from support will look at this.');
  expect(calls(CONTACT)).toHaveLength(1);
});

it('tells a person what the assistant was asked, also when nothing more is typed', async () => {
  const { calls } = await openExchange({ [ASK]: { reply: 'You can’t.', outcome: 'ANSWERED' }, [CASES]: {} });
  type('Cancel the order please');
  await press('Send to support');
  await press('Contact a person');
  expect(calls(CASES)[0]?.body.text).toBe('Cancel the order please\nI would like to talk to a person.');
});

it('opens a case without a word, and says when that failed', async () => {
  const answers: Answers = { [CASES]: refusal(409, 'Support is closed.') };
  const { calls } = await openExchange(answers);
  await press('Contact a person');
  expect(screen.getByRole('alert')).toHaveTextContent('Support is closed.');
  answers[CASES] = { case_id: 'c1' };
  await press('Contact a person');
  expect(calls(CASES)[1]?.body).toEqual({ text: 'I would like to talk to a person.', order_id: 'o1' });
});

it('opens a case once, although the answer and a first look for it were lost', async () => {
  const text = 'I would like to talk to a person.';
  const old = { case_id: 'c0', messages: [{ from: 'you', body: text, created_at: '2026-01-01T09:00:00Z' }] };
  const answers: Answers = { [CASES]: () => refusal(502, 'Lost'), [LIST]: [old] };
  const { calls } = await openExchange(answers);
  await press('Contact a person');
  expect(screen.getByRole('alert')).toHaveTextContent(/may have gone through/);
  const messages = [{ from: 'you', body: text, created_at: new Date().toISOString() }];
  answers[LIST] = [old, { case_id: 'c1', messages }];
  await press('Contact a person');
  expect(screen.getByText('Sent. A person from support will look at this.')).toBeVisible();
  expect(calls(CASES)).toHaveLength(1);
});

it('lets a message go that nobody knows of, when it is closed', async () => {
  const answers: Answers = { [CASES]: () => refusal(504, 'Lost'), [LIST]: [] };
  const { calls } = await openPart(<SupportContact orderId="o3" quickOrderHelp />, answers);
  const send = async (reason: string) => {
    await press('Get help with this order');
    expect(screen.queryByRole('alert')).toBeNull();
    await press(reason);
    await press('Send to Marevo Support');
  };
  await send('My items are damaged');
  expect(screen.getByRole('alert')).toHaveTextContent(/may have gone through/);
  // Agents have no page where they could look.
  expect(screen.queryByText(/check the status/i)).toBeNull();
  await press('Send to Marevo Support');
  expect(calls(CASES)).toHaveLength(2);
  await press('Close');
  answers[CASES] = { case_id: 'c1' };
  // Another text is no second try.
  await send('I need help with my PIN');
  expect(calls(CASES)).toHaveLength(3);
  expect(screen.getByText('Sent. A person from support will look at this.')).toBeVisible();
});

it('sends one of the usual reasons, with or without details', async () => {
  const onOpenCase = jest.fn();
  const { calls } = await openPart(
    <SupportContact orderId="o1" quickOrderHelp onOpenCase={onOpenCase} />,
    {
      [LIST]: [],
      [CASES]: ({ body }: { body: { text: string } }) => (body.text.endsWith('box') ? { case_id: 'c1' } : noAnswer()),
    },
    { assisted: false },
  );
  await press('Get help with this order');
  const send = () => screen.getByRole('button', { name: 'Send to Marevo Support' });
  await press('Other problem');
  expect(send()).toBeDisabled();
  await press('My items are damaged');
  await press('Send to Marevo Support');
  expect(screen.getByRole('alert')).toHaveTextContent(/may have gone through/);
  reconnect();
  type(' A wet box ');
  // Nobody knows of the first try: only a second tap decides to send on.
  await press('Send to Marevo Support');
  expect(calls(CASES)).toHaveLength(1);
  await press('Send to Marevo Support');
  expect(calls(CASES).map(({ body }) => body.text)).toEqual([
    'My items are damaged',
    'My items are damaged. A wet box',
  ]);
  await press('Open my support case');
  expect(onOpenCase).toHaveBeenCalledWith('c1');
});

it.each(['ASSIGNED', 'RESOLVED'])('leads customers to what they have asked last, which is %s', async (status) => {
  const onOpenCase = jest.fn();
  const asked = (case_id: string, order_id: string, day: number) => {
    return { case_id, order_id, status: day < 3 ? 'RESOLVED' : status, updated_at: `2026-03-0${day}T09:05:00Z` };
  };
  const cases = [asked('c1', 'o1', 1), asked('c2', 'o1', 3), asked('c3', 'o2', 4)];
  const answers = { [LIST]: cases };
  await openPart(<SupportContact orderId="o1" onOpenCase={onOpenCase} />, answers, { assisted: false });
  await press('Open my support case');
  expect(onOpenCase).toHaveBeenCalledWith('c2');
  await openPart(<SupportContact orderId="o1" onOpenCase={onOpenCase} />, answers);
  screen.getByText('Help was asked for already');
  expect(screen.queryByText('Open my support case')).toBeNull();
});

it('sends agents to no page that only customers have', async () => {
  const answers: Answers = { [CASES]: { case_id: 'c1' } };
  await openPart(<SupportContact orderId="o1" quickOrderHelp onOpenCase={jest.fn()} />, answers);
  await press('Get help with this order');
  await press('My items are damaged');
  act(() => setOnline(false));
  await press('Send to Marevo Support');
  expect(screen.getByRole('alert')).toHaveTextContent('Could not reach support. Try again.');
  act(() => setOnline(true));
  await press('Send to Marevo Support');
  screen.getByText(/^Marevo answers in the customer's own app/);
  expect(screen.queryByText('Open my support case')).toBeNull();
});

it.each([
  ['in a talk', undefined, 'Contact support', []],
  ['among the usual reasons', true, 'Get help with this order', []],
  ['below an answer that is there', undefined, 'Contact support', [{ order_id: 'o1', status: 'RESOLVED' }]],
])('tells agents once where the answer comes, before they write %s', async (_, quickOrderHelp, button, cases) => {
  await openPart(<SupportContact orderId="o1" quickOrderHelp={quickOrderHelp} />, { [LIST]: cases });
  await press(button);
  expect(screen.getAllByText(/Marevo answers in the customer's own app/)).toHaveLength(1);
});

it('says that help was asked for, and once all of it is resolved, only where the answer is', async () => {
  const asked = {
    case_id: 'c1',
    order_id: 'o1',
    status: 'QUEUED',
    messages: [{ from: 'you', body: 'Please cancel.' }],
  };
  const { queries } = await openPart(<SupportContact orderId="o1" />, {
    [LIST]: [asked, { ...asked, order_id: 'o2' }],
  });
  screen.getByText('“Please cancel.”\nWaiting for support');
  queries.setQueryData(['support-cases'], [{ ...asked, status: 'RESOLVED' }]);
  await settle();
  screen.getByText(/^Resolved Marevo answers in the customer's own app/);
});
