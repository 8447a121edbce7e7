/*
 * Runs the assistant's screen against a faked server, mostly to check that words, taps and
 * cancellations are neither lost nor sent twice. `assistant` holds a conversation and answers from
 * it, and `open` shows the screen with those answers. Many tests then replace entries of the same
 * `answers` object midway, so that the next request fails, loses its answer or succeeds. The
 * results are read from the texts on the screen and from the bodies of the requests.
 */
import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Keyboard } from 'react-native';
import type { ShopAssistantBlock, ShopAssistantMessage } from '../../records/assistant/ShopAssistantMessage';
import { type Answers, noAnswer, openScreen, press, refusal, type SentCall, settle } from '../../testing/openScreen';
import { startConsumerOfflineSync } from '../talk/offlineDrafts';

const TURN = 'POST /consumer/assistant/turn';
const THREAD = 'GET /consumer/assistant/thread';
const CANCEL = 'POST /consumer/cancellations';

/** Answers each question once, with these parts. */
function assistant(blocks: ShopAssistantBlock[] = []) {
  const messages: ShopAssistantMessage[] = [];
  const answer = ({ body: { client_message_id: id, text, action } }: SentCall) => {
    // A tap has no text and is stored as its type, such as "[add_item]", which is the form that
    // `placeOf` looks for.
    const asked = { message_id: id, direction: 'INBOUND', text: text ?? `[${action.type}]` };
    const answered = { message_id: `${id}-a`, direction: 'OUTBOUND', text: `About ${asked.text}`, blocks };
    // A repeated id gets its answer again but adds nothing to the conversation.
    if (!messages.some(({ message_id }) => message_id === id)) messages.push(asked, answered);
    return { messages: [asked, answered] };
  };
  const answers: Answers = {
    [TURN]: answer,
    // The thread is answered newest first, while `messages` is kept oldest first. `reverse` works
    // in place, so it gets a copy; otherwise each read would turn the stored order round.
    [THREAD]: () => ({ conversation_id: 'c1', messages: [...messages].reverse() }),
    'GET /consumer/assistant/feed': {},
  };
  return { answers, answer };
}

async function open(answers: Answers) {
  const opened = await openScreen('Assistant', undefined, answers, { assisted: false });
  // Lets the first read of the conversation finish, so that later turns can carry its id, "c1".
  await settle();
  return { ...opened, turns: () => opened.calls(TURN).map(({ body }) => body) };
}

const box = () => screen.getByLabelText('Message Marevo AI');
const type = (text: string) => fireEvent.changeText(box(), text);
async function ask(text: string) {
  type(text);
  await press('Send');
}

// The connection state outlives a test, so one that fails while offline would otherwise upset the
// tests after it.
afterEach(() => act(() => setOnline(true)));

it('keeps the words of a question that failed, and asks it again under the same id', async () => {
  const { answers, answer } = assistant();
  const { turns } = await open(answers);
  answers[TURN] = refusal(500, 'A hiccup.');
  // The spaces around the word are dropped before it is shown and sent.
  await ask(' rice ');
  screen.getByText('A hiccup.');
  screen.getByText('rice');

  // The unanswered words return to the message box when the customer asks something else.
  answers[TURN] = answer;
  await ask('beans');
  screen.getByText('About beans');
  expect(box()).toHaveDisplayValue('rice');
  // `turnFor` finds the returned turn by its text, "rice", and uses it again instead of making a
  // new one.
  await press('Send');
  screen.getByText('About rice');
  expect(box()).toHaveDisplayValue('');
  expect(screen.queryByText('Try again')).toBeNull();
  // Three turns went out: "rice", "beans" and "rice" again. The middle one is skipped.
  const [first, , again] = turns();
  expect(again).toEqual({ ...first, client_message_id: first.client_message_id });
  expect(first).toEqual({
    client_message_id: expect.stringMatching(/^[0-9a-z]+-[0-9a-z]{8}$/),
    conversation_id: 'c1',
    text: 'rice',
  });

  // The same words later are a new question.
  await ask('rice');
  // The answer made `noteDone` forget the returned turn, so nothing with this text is left for
  // `turnFor` to find.
  expect(turns().at(-1).client_message_id).not.toBe(first.client_message_id);
});

it('finds the answer that was lost on its way', async () => {
  const { answers, answer } = assistant();
  const { turns } = await open(answers);
  // The question and its answer are stored before the response is lost, so reading the
  // conversation again can find both.
  answers[TURN] = (sent: SentCall) => {
    answer(sent);
    return noAnswer();
  };
  await ask('rice');
  expect(screen.getAllByText('rice')).toHaveLength(1);
  screen.getByText('About rice');
  expect(screen.queryByText('Try again')).toBeNull();
  // The answer came from that reading, not from sending the question a second time.
  expect(turns()).toHaveLength(1);
});

it('is back with the question once the assistant can be read again', async () => {
  const { answers, answer } = assistant();
  const { container } = await open(answers);
  answers[TURN] = refusal(400, 'Closed.', { error_code: 'ASSISTANT_UNAVAILABLE' });
  await ask('rice');
  await press('Browse categories');
  answers[TURN] = answer;
  act(() => container.goBack());
  await settle();
  // The refused question never got into `messages`, so its answer can only come from a new
  // request.
  await press('Try again');
  screen.getByText('About rice');
});

it('looks for the order of a proposed cancellation only while it is shown', async () => {
  const proposal = { type: 'cancel_proposal', order_line_id: 'l1', amount: '5000.00' };
  const { calls, container, queries } = await open({
    ...assistant([proposal]).answers,
    'GET /consumer/orders': [{ order_id: 'o1' }],
    'GET /consumer/orders/o1': { order: { order_id: 'o1' }, lines: [{ order_line_id: 'l1' }] },
  });
  await ask('cancel it');
  act(() => container.navigate('Rewards'));
  await act(() => queries.invalidateQueries({ queryKey: ['orders'] }));
  await settle();
  // The one read was made while the proposal was on show. Invalidating the orders behind another
  // screen must not add a second.
  expect(calls('GET /consumer/orders/o1')).toHaveLength(1);
});

it('asks for a cancellation until it has arrived, and no more', async () => {
  const proposal = { type: 'cancel_proposal', order_line_id: 'l1', amount: '5000.00' };
  // Filled by the cancellation below. The refund answer is a function, so each read sees what the
  // list holds by then.
  const refunds: object[] = [];
  const payment = { state: 'AWAITING_PAYMENT' };
  const orders = {
    'GET /consumer/orders': [{ order_id: 'o0', state: 'COMPLETE' }, { order_id: 'o1' }],
    'GET /consumer/orders/o1': {
      order: { order_id: 'o1' },
      lines: [{ order_line_id: 'l1', fulfillmentGroup: { type: 'DELIVERY' } }],
      payment,
      delivery: { total: '2000' },
      purchased_items: ['Sugar', 'Rice'].map((product_name) => ({ order_line_id: 'l1', product_name, quantity: 1 })),
    },
    'GET /consumer/orders/o1/refund-decisions': () => ({ refunds }),
    'GET /consumer/refunds/r1/status': { status: 'REQUESTED', amount: '5000' },
  };
  const answers: Answers = { ...assistant([proposal]).answers, ...orders, [CANCEL]: refusal(409, 'Not now.') };
  const { calls, queries } = await open(answers);
  await ask('cancel it');
  // Both items belong to line "l1", so cancelling that one line takes both, and the text has to
  // name both.
  screen.getByText('This cancels all of it: 1 × Sugar, 1 × Rice.');
  // The order is paid on its own page, and read again as after each payment.
  payment.state = 'PAID';
  await act(() => queries.invalidateQueries({ queryKey: ['orders'] }));
  await settle();
  screen.getByText('Marevo decides whether money for the delivery comes back.');
  const confirm = () => screen.getByRole('button', { name: 'Confirm cancellation' });
  await press('Confirm cancellation');
  screen.getByText('Not now.');
  // A refusal is a clear answer: nothing was cancelled, so the customer may ask again.
  expect(confirm()).toBeEnabled();
  // Records the refund and then loses the answer, so only the refund list can show that the
  // cancellation arrived.
  answers[CANCEL] = () => {
    refunds.push({ refund_id: 'r1', amount: '5000' });
    return noAnswer();
  };
  // The second press comes before the first request has ended, and must not send another.
  fireEvent.press(confirm());
  fireEvent.press(confirm());
  await settle();
  act(() => setOnline(true));
  await settle();
  // One request was refused and one lost its answer. The double press added only one.
  expect(calls(CANCEL)).toHaveLength(2);
  // The proposal gives the amount as the text "5000.00", but the request carries the number 5000.
  expect(calls(CANCEL)[0]?.body).toEqual({ orderLineId: 'l1', reasonCode: 'CHANGED_MIND', amount: 5000 });

  // The cancellation has arrived: neither this proposal nor the same one later may send it again.
  await press('Confirm cancellation');
  await ask('did you cancel it?');
  await press('Confirm cancellation');
  screen.getByText(/^Cancellation requested/);
  expect(calls(CANCEL)).toHaveLength(2);
});

const RICE = {
  type: 'product_cards',
  cards: [{ merchant_product_id: 'm1', product_id: 'p1', name: 'Rice', price: 24_000, merchant_name: 'Owino' }],
};

it('reads the cart until it shows what was put there', async () => {
  // The faked clock also moves on with real time, so waits inside the helpers still end.
  jest.useFakeTimers({ advanceTimers: true });
  const cards = [
    { merchant_product_id: 'a', product_id: 'p', name: 'Rice', price: 500, actions: [{ type: 'add_item' }] },
  ];
  const { answers, answer } = assistant([{ type: 'product_cards', cards }]);
  answers['GET /consumer/cart'] = { items: [] };
  const { container } = await open(answers);
  await ask('rice');
  const items = [
    { cart_item_id: 'a', merchant_product_id: 'a', productName: 'Rice', quantity: 1, price_at_add: '500' },
  ];
  // The turn is answered at once, but the cart shows the item only 2000 ms later. A single read
  // straight after the answer would find it empty.
  answers[TURN] = (sent: SentCall) => {
    setTimeout(
      () => Object.assign(answers, { 'GET /consumer/cart': { cart: { cart_id: 'c', version: 1 }, items } }),
      2000,
    );
    return answer(sent);
  };
  await press('Add Rice to cart');
  act(() => container.navigate('Cart'));
  await settle();
  // Goes past the 2000 ms, with time left for another read of the cart.
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(screen.getByTestId('cart-item-qty-a')).toHaveTextContent('1');
  jest.useRealTimers();
});

it('says that a product is saved, although the answer was lost', async () => {
  const SAVED = 'GET /consumer/saved-items';
  const { answers } = assistant([RICE]);
  answers[SAVED] = { saved_items: [] };
  answers['POST /consumer/saved-items'] = () => {
    // The item is saved although the request gets no answer, so the list of saved items is the
    // only proof.
    answers[SAVED] = { saved_items: [{ saved_item_id: 's1', product_id: 'p1', quantity: 1 }] };
    return noAnswer();
  };
  await open(answers);
  await ask('rice');
  await press('Save Rice');
  screen.getByText('Saved. You can find it in "More", under "Saved items & missions".');
});

it('sends nothing that is about the lock of the app', async () => {
  const { turns } = await open(assistant().answers);
  // The bare number does not mention the lock, yet it must stay on the phone as well.
  for (const said of ['I want to change my PIN', '4821']) {
    // The keyboard would cover the lock settings.
    const closed = jest.spyOn(Keyboard, 'dismiss').mockClear();
    await ask(said);
    expect(box()).toHaveDisplayValue('');
    screen.getByText(/^Choose how the app is locked/);
    // The spy is cleared in each round, so a call from the first text cannot pass for the second.
    expect(closed).toHaveBeenCalled();
  }
  expect(turns()).toEqual([]);
});

it('asks later what was written without a connection', async () => {
  const { answers } = assistant();
  const { turns } = await open(answers);
  // Starts the queue that sends kept drafts. Without it, the question would stay on the phone
  // after the connection returns.
  await startConsumerOfflineSync();
  act(() => setOnline(false));
  await ask('rice');
  screen.getByText(/^You're offline. Saved as a draft/);
  expect(turns()).toEqual([]);

  act(() => setOnline(true));
  // One round is not enough: the draft goes out first, and its answer goes to the queue and not to
  // the screen, so the conversation has to be read again.
  await settle();
  await settle();
  screen.getByText('About rice');
  expect(screen.queryByText(/^You're offline/)).toBeNull();
  expect(turns()).toEqual([{ client_message_id: expect.any(String), conversation_id: 'c1', text: 'rice' }]);
});

it('saves for the mission that was begun by words written without a connection', async () => {
  const brief = { type: 'brief', mission_id: 'school' };
  const { answers, answer } = assistant([brief, RICE]);
  const missions = [{ mission_id: 'school' }];
  // Hands out a new array on each read, so that the later `push` does not change a list the app
  // already holds.
  answers['GET /consumer/assistant/missions'] = () => [...missions];
  const { turns } = await open(answers);
  await startConsumerOfflineSync();
  await ask('A school');
  act(() => setOnline(false));
  await ask('A wedding');
  answers[TURN] = (sent: SentCall) => {
    brief.mission_id = 'wedding';
    missions.push({ mission_id: 'wedding' });
    return answer(sent);
  };
  act(() => setOnline(true));
  for (let read = 0; read < 3; read++) await settle();
  // Both answers offer the same product, and the last button belongs to the newest one, which came
  // after the wedding was begun.
  fireEvent.press(screen.getAllByRole('button', { name: 'Save Rice' }).at(-1) as never);
  await settle();
  expect(turns().at(-1)?.action).toMatchObject({ type: 'save_candidate', mission_id: 'wedding' });
});

it('narrows the last search to what the fields say', async () => {
  const cards = { type: 'product_cards', presentation: 'BUILD', funnel: { listings: 12 }, cards: [] };
  const { answers, answer } = assistant([cards]);
  const { turns } = await open(answers);
  await ask('cement');
  await press('Refine results for cement');
  // The spaces and the comma are left out of the number sent, 15000, but the field keeps the text
  // as typed.
  fireEvent.changeText(screen.getByLabelText('Min price (UGX)'), ' 15,000 ');
  await press('Apply');
  // `previous_count` is the 12 listings from the funnel of the answer being narrowed.
  expect(turns()[1].action).toEqual({
    type: 'refine',
    query: 'cement',
    min_price: 15_000,
    previous_count: 12,
    presentation: 'BUILD',
  });
  // An answer without goods changes nothing about what was found.
  answers[TURN] = assistant().answer;
  // This answer has no product cards, so `searchedWords` gives undefined and the remembered query
  // stays "cement".
  await ask('thanks');
  await press('Refine results for cement');
  expect(screen.getByLabelText('Min price (UGX)')).toHaveDisplayValue(' 15,000 ');
  // Another search has limits of its own.
  answers[TURN] = answer;
  await ask('rice');
  await press('Refine results for rice');
  expect(screen.getByLabelText('Min price (UGX)')).toHaveDisplayValue('');
});

it('opens a new chat again as long as its words have no answer', async () => {
  const { answers } = assistant();
  const { container, calls } = await open({
    ...answers,
    'POST /consumer/assistant/threads': { conversation_id: 'c2' },
  });
  await press('New chat');
  // Nothing is sent. A draft alone is enough for `hasWords`, and so for this chat to count as
  // unanswered.
  type('Half a question');
  act(() => container.goBack());
  act(() => container.navigate('Assistant'));
  await settle();
  expect(box()).toHaveDisplayValue('Half a question');
  // With `latest`, the assistant opens where another screen has just asked something, and not the new chat.
  act(() => container.navigate('Assistant', { latest: true }));
  await settle();
  expect(box()).toHaveDisplayValue('');
  // The request names no conversation, which leaves the server to choose the latest.
  expect(calls(THREAD).at(-1)?.query).toBe('limit=30');
});

it('shows the answer to a photo that was lost on its way', async () => {
  const { answers, answer } = assistant();
  const photo = 'POST /consumer/assistant/visual-search';
  await open(answers);
  answers[photo] = () => {
    // Stores a question and its answer as a photo search would, before the response is lost.
    answer({ body: { client_message_id: 'photo', text: 'A photo' } } as SentCall);
    return noAnswer();
  };
  await press('Search with a photo');
  screen.getByText('About A photo');
  expect(screen.queryByText(/No connection|No answer/)).toBeNull();
});

it('goes on with what was written before the conversation was read', async () => {
  const { answers } = assistant();
  // Kept to be put back later. It reads the same `messages`, so it will then include what was
  // asked in the meantime.
  const { [THREAD]: read } = answers;
  answers[THREAD] = refusal(500, 'A hiccup.');
  const { queries } = await open(answers);
  screen.getByText("Couldn't load this conversation");
  // The conversation has no known id yet, so these words are held under the empty one.
  await ask('rice');
  screen.getByText('About rice');
  type('And be');
  answers[THREAD] = read;
  // Now the id is known, and `latestTalk` moves what was held under the empty id to "c1", with the
  // unfinished draft.
  await act(() => queries.invalidateQueries({ queryKey: ['assistant-thread'] }));
  expect(box()).toHaveDisplayValue('And be');
  // The question is now in the conversation that was read, and must not be shown a second time
  // from before.
  expect(screen.getAllByText('rice')).toHaveLength(1);
});
