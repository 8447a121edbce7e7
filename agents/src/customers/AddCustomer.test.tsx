/*
 * Drives the customer directory and its form for a new customer through rendered screens, with
 * faked server answers. Most tests begin with `saveGrace`, which types in one customer and tries
 * to save her, and then change the answers or close and reopen the screen. What they follow is the
 * unfinished customer: kept when the screen closes, asked about before the next one, and dropped
 * once saved or given up. Unmounting stands for the agent leaving the tab.
 */
import { answers as device } from '@marevo/device/testing';
import { type Answers, answerCalls, noAnswer, press, refusal, type SentCall, settle } from '@marevo/ui/testing';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { setBaseUrl } from '../session/apiAddress';
import { setBearerToken } from '../session/bearerToken';
import { queryCache } from '../session/queryCache';
import { Directory } from './Directory';

const ADD = 'POST /agents/customers';
/** The random name of a directory's place for a context. It is left out of the paths below. */
const TAB = /\/[0-9a-f-]{36}/;
const OPEN = 'PUT /agents/assistance';
/**
 * What the server answers to a successful save. The phone number comes back in its international
 * form, though the agent types it as 0772111222.
 */
const GRACE = { reference: 'r1', customer: { display_name: 'Grace Auma' }, contact_phone: '+256772111222' };
const field = (name: 'Customer name' | 'Phone number') => screen.getByLabelText(name);

async function openList() {
  render(
    <QueryClientProvider client={queryCache}>
      <Directory visible askedAgain={0} onShop={jest.fn()} />
    </QueryClientProvider>,
  );
  await settle();
}

async function openForm() {
  await openList();
  await press('Add a customer');
}

/**
 * Signs in, opens the form and sends Grace Auma with `add` as the server's answer. The `answers`
 * it returns stay in use, so a test can replace an entry later and the next call gets the new one.
 */
async function saveGrace(add: Answers[string], more: Answers = {}) {
  queryCache.clear();
  setBaseUrl('https://api.test');
  // A new token for each call, so that an unfinished customer from an earlier test does not turn
  // up in this one.
  setBearerToken(`t${Math.random()}`);
  // `more` comes last and may therefore replace the empty list of customers.
  const answers: Answers = { 'GET /agents/customers': { customers: [] }, [ADD]: add, ...more };
  const { calls } = answerCalls(answers, TAB);
  await openForm();
  fireEvent.changeText(field('Customer name'), 'Grace Auma');
  fireEvent.changeText(field('Phone number'), '0772111222');
  await press('Save customer');
  return { answers, calls };
}

it('begins empty for the next customer once the last one, who was refused, is given up', async () => {
  await saveGrace(refusal(422, 'This number is not valid.'));
  screen.unmount();
  await openForm();
  // The reopened form begins with the question about Grace and the reason for her refusal, not
  // with empty fields.
  screen.getByText('The request could not be completed.');
  await press('Add somebody else');
  expect(field('Customer name').props.value).toBe('');
});

it('keeps a new customer while the agent looks at another tab, until they are given up', async () => {
  await saveGrace(refusal(503, 'Busy.'));
  screen.unmount();
  await settle();
  await openList();
  screen.getByText('Grace Auma may not be saved yet');
  await press('See why');
  await press('Go on with Grace Auma');
  expect(field('Phone number').props.value).toBe('0772111222');
  // Cancelling gives Grace up, so the form opens empty for Moses below.
  await press('Cancel');
  // Moses is only typed: the agent has not tried to save him.
  await press('Add a customer');
  fireEvent.changeText(field('Customer name'), 'Moses');
  screen.unmount();
  await settle();
  await openList();
  screen.getByText('Moses may not be saved yet');
  await press('See why');
  screen.getByText('You have not saved this yet.');
  // Nothing has gone wrong.
  expect(screen.queryByRole('alert')).toBeNull();
  await press('Go on with Moses');
  screen.getByText('You have not saved this yet.');
  expect(screen.queryByRole('alert')).toBeNull();
  // With the name emptied nothing typed is left, so there is nobody to ask about when the list
  // opens again.
  fireEvent.changeText(field('Customer name'), '');
  screen.unmount();
  await openList();
  expect(screen.queryByText(/may not be saved yet/)).toBeNull();
});

// The refused number belongs to `name`. If that is Agnes, Grace is a different person and still
// unsaved. If it is Grace Auma herself, she was only added twice and nothing is left to keep.
it.each([
  ['Agnes Nakimuli', 'keeps the other one, who is not saved', true],
  ['Grace Auma', 'is done with somebody who was added once more', false],
])('leads to %s, who has the refused number already, and %s', async (name, _, isKept) => {
  const holder = { ...GRACE, reference: 'r2', customer: { display_name: name } };
  // The refusal names the holder, and the list contains them under the reference r2, so the form
  // can offer to open their page.
  await saveGrace(refusal(409, `${name} has this phone number in your list already.`), {
    'GET /agents/customers': { customers: [holder] },
    [OPEN]: { id: 'c1' },
  });
  await press(`Open ${name}`);
  expect(screen.getByRole('header', { name })).toBeVisible();
  await press('Back to customers');
  expect(screen.queryByText('Grace Auma may not be saved yet') !== null).toBe(isKept);
});

it('says nothing of a refused number any more once another one is typed', async () => {
  await saveGrace(refusal(422, 'This number is not valid.'));
  screen.getByText('The request could not be completed.');
  // One digit differs. The refusal was about the old number, so it has to go before anything is
  // sent again.
  fireEvent.changeText(field('Phone number'), '0772111223');
  expect(screen.queryByText('The request could not be completed.')).toBeNull();
});

it('tells in the list of a customer who was refused after the form was left, and of nobody who was given up', async () => {
  // Keeps the save unanswered until the test calls `answer`, so the form can be left while the
  // request is on its way.
  let answer: (value: unknown) => void = () => undefined;
  await saveGrace(() => new Promise((resolve) => (answer = resolve)));
  screen.unmount();
  await openList();
  // While the save is still running the list says nothing, because it may yet succeed.
  expect(screen.queryByText('Grace Auma may not be saved yet')).toBeNull();
  await act(async () => answer(refusal(409, 'Refused.')));
  await settle();
  screen.getByText('Grace Auma may not be saved yet');
  // The agent serves somebody else first.
  screen.unmount();
  // Lets pending timers run after the screen has closed, so that the next opening is a separate
  // visit.
  await act(() => new Promise((resolve) => setTimeout(resolve)));
  await openList();
  await press('See why');
  screen.getByText('The request could not be completed.');
  // Looking at the question doesn't answer it: it is asked again.
  screen.unmount();
  await act(() => new Promise((resolve) => setTimeout(resolve)));
  await openList();
  await press('See why');
  screen.getByText('The request could not be completed.');
  await press('Go on with Grace Auma');
  await press('Cancel');
  expect(screen.queryByText('Grace Auma may not be saved yet')).toBeNull();
});

it('asks about a customer who may not be saved, before the next one is typed in', async () => {
  let answer: (value: unknown) => void = () => undefined;
  const { answers, calls } = await saveGrace(() => new Promise((resolve) => (answer = resolve)));
  screen.unmount();
  await openForm();
  expect(screen.getByText('Grace Auma may not be saved yet')).toBeVisible();
  // Otherwise nobody would hear of the answer.
  expect(screen.getByRole('button', { name: 'Add somebody else' })).toBeDisabled();
  // From here on the list cannot be read either, so it cannot tell whether Grace was saved.
  answers['GET /agents/customers'] = noAnswer;
  await act(async () => answer(refusal(504, 'Gateway timeout')));
  await settle();
  await press('Go on with Grace Auma');
  expect(field('Phone number').props.value).toBe('0772111222');
  // A 504 does not say whether the server has saved her, so the text must not claim that it
  // failed.
  expect(screen.getByText(/may have gone through/)).toBeVisible();
  screen.unmount();

  await openForm();
  screen.getByText('If you add somebody else, what you typed for Grace Auma is deleted.');
  await press('Add somebody else');
  expect(field('Phone number').props.value).toBe('');
  fireEvent.changeText(field('Customer name'), 'Grace Auma');
  fireEvent.changeText(field('Phone number'), '0701333444');
  // Answers with the name that was sent, so the second customer is confirmed under what was typed
  // for them.
  answers[ADD] = ({ body }: SentCall) => ({
    reference: 'r2',
    customer: { display_name: body.name },
    contact_phone: '',
  });
  await press('Save customer');
  // Two requests with two numbers: the second carries nothing of what was given up.
  expect(calls(ADD).map(({ body }) => body.phone)).toEqual(['0772111222', '0701333444']);
});

it.each([
  ['asked about', false],
  ['back in its form', true],
])('says so when a save that went on without its form has worked, while it is %s', async (_, goesOn) => {
  let answer: (value: unknown) => void = () => undefined;
  await saveGrace(() => new Promise((resolve) => (answer = resolve)));
  screen.unmount();
  await openForm();
  // Without this step the question about Grace is on the screen when the answer comes, and with it
  // her form. The news must appear in both cases.
  if (goesOn) await press('Go on with Grace Auma');
  await act(async () => answer(GRACE));
  await settle();
  expect(screen.getByText('Grace Auma is saved.')).toBeVisible();
  fireEvent.changeText(field('Customer name'), 'J');
  expect(field('Customer name').props.value).toBe('J');
  // The field is as empty as when the notice appeared, yet the notice must not come back once the
  // agent has begun to type.
  fireEvent.changeText(field('Customer name'), '');
  expect(screen.queryByText('Grace Auma is saved.')).toBeNull();
});

it('says that a customer is saved while their page still opens', async () => {
  // Opening her page never gets an answer, so the form stays on the screen with its notice.
  await saveGrace(GRACE, { [OPEN]: () => new Promise(() => undefined) });
  screen.getByText('Grace Auma is saved.');
});

it('says that a customer is saved whose page does not open, and leads there, not to a second one', async () => {
  // No answer is set for opening the page, so the save works and the opening fails. The server's
  // "Grace A." differs from the typed name, which shows that the notice uses the saved one.
  const { answers, calls } = await saveGrace({ ...GRACE, customer: { display_name: 'Grace A.' } });
  const notice = /^Grace A. is saved, but could not be opened. /;
  expect(screen.getByText(notice)).toHaveTextContent(/The request could not be completed.$/);
  answers[OPEN] = noAnswer;
  await press('Try again');
  expect(screen.getByText(notice)).toHaveTextContent(/Check your connection and try again.$/);
  answers[OPEN] = { id: 'c1' };
  await press('Try again');
  expect(screen.getByRole('header', { name: 'Grace A.' })).toBeVisible();
  // "Try again" was pressed twice and repeated only the opening. Another save would have added her
  // a second time.
  expect(calls(ADD)).toHaveLength(1);
});

it('keeps the list without a connection, with who was looked for in vain and added, until they are deleted', async () => {
  const [agnes, moses] = ['Agnes', 'Moses'].map((name) => ({ reference: name, customer: { display_name: name } }));
  // This server finds Agnes and Moses for an empty search and nobody for any other text.
  const { answers } = await saveGrace(refusal(422, 'This number is not valid.'), {
    'GET /agents/customers': ({ query }: SentCall) => ({ customers: query === 'q=' ? [agnes, moses] : [] }),
    [OPEN]: { id: 'c1' },
    'DELETE /agents/customers/r1': {},
  });
  await press('Cancel');
  // Types a search, waits 400 ms of real time for the list to follow, and returns the names shown
  // in their order on the screen.
  const search = async (text: string) => {
    fireEvent.changeText(screen.getByLabelText('Search by name or phone number'), text);
    await act(() => new Promise((resolve) => setTimeout(resolve, 400)));
    await settle();
    return screen.queryAllByText(/^(Agnes|Grace Auma|Moses)$/).map(({ props }) => props.children);
  };
  // This empty result is remembered for the number. Grace must join it once she is added, although
  // the server is not asked again with success.
  expect(await search('0772 111 222')).toEqual([]);
  await press('Add a customer');
  fireEvent.changeText(field('Customer name'), 'Grace Auma');
  answers[ADD] = GRACE;
  await press('Save customer');
  // Without answers from the server, the lists below can only come from what the app has kept and
  // changed itself.
  answers['GET /agents/customers'] = noAnswer;
  await press('Back to customers');
  // The search has spaces and a leading 0 and her saved number begins with +256, yet they must
  // match.
  expect(await search('0772 111 222')).toEqual(['Grace Auma']);
  // Grace takes her place between the other two by name, not at the end.
  expect(await search('')).toEqual(['Agnes', 'Grace Auma', 'Moses']);
  await press(/^Grace Auma/);
  await press('Delete customer details');
  await press('Delete customer');
  // The list still has no connection, so the deletion too must have been applied to the kept one.
  expect(await search('')).toEqual(['Agnes', 'Moses']);
});

it('brings back who was half-typed when the phone ended the app, and says why they are not saved', async () => {
  queryCache.clear();
  setBaseUrl('https://api.test');
  answerCalls({ 'GET /agents/customers': { customers: [] } }, TAB);
  setBearerToken('t1', 'ruth');
  await openForm();
  fireEvent.changeText(field('Phone number'), '0772111222');
  // Gives the half-typed form time to be written to the phone's secure storage, which does not
  // happen at once.
  await act(() => new Promise((resolve) => setTimeout(resolve, 1100)));
  // A copy, because the next sign-in may change what the device holds.
  const kept = new Map(device.secureItems);
  screen.unmount();
  // In place of a new run: somebody else signs in, but the phone has what it had when the app was ended.
  setBearerToken('t2', 'moses');
  await settle();
  device.secureItems = kept;
  setBearerToken('t3', 'ruth');

  await openList();
  // Only the number was typed, so it stands where the name would be.
  screen.getByText('0772111222 may not be saved yet');
  await press('See why');
  // Looking at the question doesn't answer it: it is asked again.
  screen.unmount();
  await openForm();
  screen.getByText('You have not saved this yet.');
  await press('Go on with 0772111222');
  expect(field('Phone number').props.value).toBe('0772111222');
  fireEvent.changeText(field('Customer name'), 'Zainab');
  // The reason goes as soon as the agent types on.
  expect(screen.queryByText('You have not saved this yet.')).toBeNull();
});

it('says at once that a number from abroad can pay for nothing', async () => {
  await saveGrace(refusal(422, 'This number is not valid.'));
  const warning = () => screen.queryByText('Only a Ugandan number can pay with mobile money.');
  // 0772111222 is a Ugandan number in its local form, so there is no warning yet.
  expect(warning()).toBeNull();
  // +254 is the code of Kenya, while Ugandan numbers have +256. The warning comes while typing,
  // without a save.
  fireEvent.changeText(field('Phone number'), '+254 712 345 678');
  expect(warning()).toBeVisible();
});

it('begins with the whole number or name that was just looked for in vain', async () => {
  const { answers } = await saveGrace(refusal(422, 'This number is not valid.'));
  await press('Cancel');
  // Searches, waits for the result and only then opens the form, so the app knows whether anybody
  // was found.
  const addAfter = async (text: string) => {
    fireEvent.changeText(screen.getByLabelText('Search by name or phone number'), text);
    await act(() => new Promise((resolve) => setTimeout(resolve, 400)));
    await settle();
    await press('Add a customer');
  };
  // The number comes first and the name second in each pair below.
  const begun = () => [field('Phone number').props.value, field('Customer name').props.value];
  const answered = [];
  for (const text of ['moses okello', 'mos', '0772', '0772 111 444']) {
    await addAfter(text);
    answered.push(begun());
    await press('Cancel');
  }
  // "moses okello" has two words and is taken as a name, with capitals. "mos" and "0772" may be
  // mere beginnings and are left out. "0772 111 444" is a whole number and is taken with its
  // spaces.
  expect(answered).toEqual([
    ['', 'Moses Okello'],
    ['', ''],
    ['', ''],
    ['0772 111 444', ''],
  ]);

  // That number still stands in the list, but the next customer has another one.
  await press('Add a customer');
  // A search is offered once. It was used by the form that has just been cancelled.
  expect(begun()).toEqual(['', '']);
  await press('Cancel');

  // "Add a customer" was tapped before the search was answered.
  const none = answers['GET /agents/customers'];
  let answer: () => void = () => undefined;
  answers['GET /agents/customers'] = () => new Promise((resolve) => (answer = () => resolve(none)));
  await addAfter('0772 111 666');
  // Nobody knows yet whether the number is in the list, so it is not taken over.
  expect(begun()).toEqual(['', '']);
  await press('Cancel');
  answers['GET /agents/customers'] = none;
  answer();
  await settle();
  await press('Add a customer');
  // The search has now ended in vain, and the form opened too early has not used it up.
  expect(begun()).toEqual(['0772 111 666', '']);
  await press('Cancel');

  await addAfter('0772 111 333');
  fireEvent.changeText(field('Customer name'), 'Joy');
  screen.unmount();
  await openList();
  // The next number is somebody else's.
  await addAfter('0772 111 555');
  await press('Go on with Joy');
  // Joy keeps the number she was begun with, though 0772 111 555 was looked for since.
  expect(begun()).toEqual(['0772 111 333', 'Joy']);
  answers[ADD] = GRACE;
  answers[OPEN] = () => new Promise(() => undefined);
  await press('Save customer');
  // Once Joy is saved, the form is empty: the number searched in the meantime must not slip in for
  // the next customer.
  expect(begun()).toEqual(['', '']);

  screen.unmount();
  await openList();
  // The search still stands there from before, and may be about somebody who has left.
  await press('Add a customer');
  expect(begun()).toEqual(['', '']);
  await press('Cancel');
  answers['GET /agents/customers'] = { customers: [GRACE] };
  await addAfter('0772 111 222');
  // This time the search found Grace, so her number is no beginning for somebody new.
  expect(begun()).toEqual(['', '']);
});
