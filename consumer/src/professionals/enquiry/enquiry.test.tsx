/*
 * Tests the rules for controls and settling as tables, and the rest through the whole enquiry
 * screen. Answers are keyed by method and path, and calls returns what was sent to such a key.
 * Where a test needs the enquiry to change, it keeps the current thread in a variable that the
 * read answer returns anew each time. A write can thus take effect even though its own answer is
 * lost.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { AssetVertical } from '../../records/assets/AssetListing';
import type { ProfessionalBooking, ServiceEnquiryThread } from '../../records/assets/ServiceEnquiry';
import { noAnswer, openScreen, press, refusal, type SentCall, settle } from '../../testing/openScreen';
import { bookingControls, canSettle } from './enquiryRules';

/**
 * The ids in these paths must agree with e1 and b1 in the builders below, or the answers would not
 * belong to the records on screen.
 */
const READ = 'GET /consumer/assets/service-enquiries/e1';
const BOOK = 'POST /consumer/assets/service-enquiries/e1/book';
const QUOTE = 'POST /consumer/assets/service-enquiries/e1/quote';
const SAY = 'POST /consumer/assets/service-enquiries/e1/messages';
const MOVE = 'POST /consumer/assets/partner/bookings/b1';

/**
 * Makes the enquiry's own fields optional too, so that a test names only those it is about.
 */
type Changes = Omit<Partial<ServiceEnquiryThread>, 'enquiry'> & { enquiry?: Partial<ServiceEnquiryThread['enquiry']> };

/**
 * Merges the enquiry field by field but replaces everything else whole: messages passed in take
 * the place of 'Hello'. That message is written at 21:30 UTC, which is already the next day in
 * Uganda, three hours ahead.
 */
const threadOf = ({ enquiry, ...changes }: Changes = {}): ServiceEnquiryThread => ({
  role: 'CUSTOMER',
  enquiry: { enquiry_id: 'e1', vertical: 'PROPERTY', state: 'OPEN', ...enquiry },
  professional: { partnerId: 'p1', name: 'Namata' },
  messages: [{ message_id: 'm1', sender_role: 'CUSTOMER', created_at: '2026-03-01T21:30:00Z', body: 'Hello' }],
  ...changes,
});

/**
 * Starts as REQUESTED without time, place or rating. Without a rating, the filter in
 * bookingControls leaves 'rate' in place.
 */
const booking = (changes: Partial<ProfessionalBooking> = {}): ProfessionalBooking => ({
  booking_id: 'b1',
  state: 'REQUESTED',
  ...changes,
});

const open = (answers: Record<string, unknown>) =>
  openScreen('ProfessionalEnquiry', { enquiryId: 'e1' }, answers, { assisted: false });

// The expected names stand in the order of the CONTROLS table, since they are joined and compared
// as one text. The two SCHEDULED rows differ only in reportsOnAsset, which swaps 'complete' for
// 'report'.
it.each([
  ['PROFESSIONAL', 'REQUESTED', false, 'accept decline time'],
  ['PROFESSIONAL', 'SCHEDULED', false, 'time start complete cancel'],
  ['PROFESSIONAL', 'SCHEDULED', true, 'time start cancel report'],
  ['PROFESSIONAL', 'COMPLETED', true, ''],
  ['CUSTOMER', 'ACCEPTED', true, 'cancel'],
  ['CUSTOMER', 'IN_PROGRESS', true, ''],
  ['CUSTOMER', 'REPORT_SUBMITTED', true, 'confirm rate'],
  ['CUSTOMER', 'CANCELLED', true, ''],
])('offers the %s of a booking that is %s (reports: %s): %s', (role, state, reportsOnAsset, expected) => {
  const professional = { partnerId: 'p1', name: 'Namata', reportsOnAsset };
  expect(bookingControls(threadOf({ role, professional, booking: booking({ state }) })).join(' ')).toBe(expected);
});

// The second column lists the roles that may settle. A booking without a price leaves it to the
// professional, and only until it is accepted; a declined or cancelled one gives it back to both,
// unless the enquiry itself is closed.
it.each([
  ['a new enquiry', 'CUSTOMER PROFESSIONAL', 'OPEN', undefined, undefined],
  ['an appointment without a price', 'PROFESSIONAL', 'OPEN', undefined, 'REQUESTED'],
  ['the same, accepted', '', 'OPEN', undefined, 'ACCEPTED'],
  ['a booked quotation', '', 'QUOTED', '150000', 'REQUESTED'],
  ['the same, done', '', 'QUOTED', '150000', 'CONFIRMED'],
  ['a declined booking', 'CUSTOMER PROFESSIONAL', 'QUOTED', '150000', 'DECLINED'],
  ['a cancelled booking', 'CUSTOMER PROFESSIONAL', 'QUOTED', '150000', 'CANCELLED'],
  ['a closed enquiry', '', 'CANCELLED', '150000', 'CANCELLED'],
])('lets price and time be settled, after %s, by: %s', (_, expected, state, quote_amount, booked) => {
  const enquiry = { state, quote_amount };
  // Asks canSettle once for each role on otherwise equal threads; no booked state means a null
  // booking.
  const roles = ['CUSTOMER', 'PROFESSIONAL'].filter((role) =>
    canSettle(threadOf({ role, enquiry, booking: booked ? booking({ state: booked }) : null })),
  );
  expect(roles.join(' ')).toBe(expected);
});

it('books at the price on screen, once, though the answer was lost', async () => {
  // The validity ends at 22:00 UTC on 8 March, so the screen must show 01:00 on 9 March in Uganda.
  const quoted = {
    state: 'QUOTED',
    quote_amount: '150000',
    quoted_at: 'q1',
    quote_valid_until: '2090-03-08T22:00:00Z',
  };
  let now = threadOf({ enquiry: quoted });
  const { calls } = await open({
    [READ]: () => now,
    [BOOK]: ({ body }: SentCall) => {
      // The booking is stored before the answer is lost, with the time taken from the request
      // itself, so the next read shows what was asked for.
      now = threadOf({ enquiry: { ...quoted, state: 'BOOKED' }, booking: booking(body) });
      return noAnswer();
    },
  });
  await screen.findByText('Quotation: UGX 150,000');
  expect(screen.getByText('Valid until 2090-03-09 01:00 (Uganda time)')).toBeOnTheScreen();
  expect(screen.getByText('You · Mon, 2 Mar 2026, 12:30 AM')).toBeOnTheScreen();
  // The first press has no time and must bring up the hint without a call; otherwise the list of
  // calls at the end would hold two.
  await press('Accept and book');
  expect(screen.getByText(/^Write a time that is still ahead/)).toBeOnTheScreen();
  fireEvent.changeText(screen.getByLabelText(/^Date and time/), '2090-05-01 09:30');
  await press('Accept and book');
  expect(screen.getByText('requested · 2090-05-01 09:30 (Uganda time)')).toBeOnTheScreen();
  expect(screen.queryByRole('alert')).toBeNull();
  // 09:30 in Uganda is sent as 06:30 UTC. The quoting moment 'q1' goes along as the price the
  // customer saw.
  expect(calls(BOOK).map(({ body }) => body)).toEqual([
    { scheduled_at: '2090-05-01T06:30:00.000Z', expected_quoted_at: 'q1' },
  ]);
});

// The third column holds the choices to press before the text shows: none for a typed time, a day
// and an hour for a chosen one.
it.each<[string, AssetVertical, string[], string]>([
  ['a time that is typed', 'PROPERTY', [], 'You accept the price of UGX 150,000.'],
  [
    'a time that is chosen',
    'MOTORS',
    ['Tomorrow', '10:00 AM'],
    'You accept the price of UGX 150,000. The professional must confirm the booking.',
  ],
])('names the price that a booking accepts beside its button: %s', async (_, vertical, time, text) => {
  const quoted = { vertical, state: 'QUOTED', quote_amount: '150000', quote_valid_until: '2090-03-08T22:00:00Z' };
  await open({ [READ]: threadOf({ enquiry: quoted }) });
  await settle();
  for (const choice of time) await press(choice);
  // getByText throws if the text is missing, so the bare call is the check.
  screen.getByText(text);
});

it('books nothing at a price that has run out', async () => {
  // Differs from the quotations above in its end date, which has passed here. Booking must go,
  // while cancelling the enquiry stays possible.
  const quoted = { state: 'QUOTED', quote_amount: '150000', quote_valid_until: '2026-03-08T22:00:00Z' };
  await open({ [READ]: threadOf({ enquiry: quoted }) });
  await screen.findByText('This price has run out. Ask the professional for a new one.');
  expect(screen.queryByRole('button', { name: 'Accept and book' })).toBeNull();
  screen.getByRole('button', { name: 'Cancel enquiry' });
});

it('does not take an appointment at another place for the one that was asked for', async () => {
  let now = threadOf();
  await open({
    [READ]: () => now,
    [BOOK]: ({ body }: SentCall) => {
      // The place comes after the spread and so overrides the requested 'Bukoto', while the time
      // stays as asked. A matching time alone must therefore not count as success.
      now = threadOf({ enquiry: { state: 'BOOKED' }, booking: booking({ ...body, location_text: 'Ntinda' }) });
      return noAnswer();
    },
  });
  fireEvent.changeText(await screen.findByLabelText('Place (optional)'), 'Bukoto');
  fireEvent.changeText(screen.getByLabelText(/^Date and time/), '2090-05-01 09:30');
  await press('Request appointment');
  screen.getByText('This enquiry has changed. Check it before you go on.');
});

it('takes no second booking until the enquiry shows the first, in whatever words', async () => {
  // The earlier booking b0 is declined, so the customer can book again, and its presence must not
  // pass for the new booking.
  let now = threadOf({ booking: booking({ booking_id: 'b0', state: 'DECLINED' }) });
  const { calls } = await open({ [READ]: () => now, [BOOK]: null });
  fireEvent.changeText(await screen.findByLabelText(/^Date and time/), '2090-05-01 09:30');
  await press('Request appointment');
  // The call was answered but the thread still shows b0, so the button must stay disabled to
  // prevent a second booking.
  expect(screen.getByRole('button', { name: 'Request appointment' })).toBeDisabled();
  // AWAITING_REPLY is not in the CONTROLS table. The new booking must be recognised all the same,
  // without an alert.
  now = threadOf({ booking: booking({ state: 'AWAITING_REPLY' }) });
  await screen.findByText('Booking: awaiting reply');
  await settle();
  expect(screen.queryByRole('alert')).toBeNull();
  expect(calls(BOOK)).toHaveLength(1);
});

it('keeps the time of an appointment that is refused after its user has left', async () => {
  // Replaced by the promise's resolve once the booking is sent, so that the test can choose when
  // the refusal arrives: after the user has left the screen.
  let answer: (answer: Response) => void = () => undefined;
  const { container } = await open({
    [READ]: threadOf(),
    [BOOK]: () => new Promise((resolve) => (answer = resolve)),
  });
  fireEvent.changeText(await screen.findByLabelText(/^Date and time/), '2090-05-01 09:30');
  await press('Request appointment');
  act(() => container.goBack());
  answer(refusal(409, 'Not free then.'));
  await settle();
  // Opens the enquiry afresh, so both the reason and the typed time must have outlived the first
  // screen.
  act(() => container.navigate('ProfessionalEnquiry', { enquiryId: 'e1' }));
  await screen.findByText('Not free then.');
  expect(screen.getByLabelText(/^Date and time/)).toHaveDisplayValue('2090-05-01 09:30');
});

it('lets the professional quote a price above zero, and answer', async () => {
  // Kept outside the answers so that sent messages add up. Each read hands out a copy, and a later
  // push can't change an array that the screen already holds.
  const messages = [...threadOf().messages];
  const { calls } = await open({
    [READ]: () => threadOf({ role: 'PROFESSIONAL', messages: [...messages] }),
    [QUOTE]: null,
    // Refuses a message with the digits 0772 and stores any other, but then gives no answer: the
    // sender can learn of success only from the next read.
    [SAY]: ({ body }: SentCall) => {
      if (body.message.includes('0772')) return refusal(422, 'It holds a phone number.');
      // With one message present, the next id is m2, so the ids stay unique as list keys.
      messages.push({ message_id: `m${messages.length + 1}`, sender_role: 'PROFESSIONAL', body: body.message });
      return noAnswer();
    },
  });
  await screen.findByText(/^Customer · /);
  const amount = screen.getByLabelText('Amount (UGX)');
  fireEvent.changeText(screen.getByLabelText('What it covers'), 'Deed plan');
  fireEvent.changeText(amount, '0');
  expect(screen.getByRole('button', { name: 'Send quotation' })).toBeDisabled();
  // Separators and zero decimals must drop out: the same input is shown as UGX 150,000 and sent as
  // '150000'.
  fireEvent.changeText(amount, '150,000.00');
  expect(screen.getByText('UGX 150,000')).toBeOnTheScreen();
  await press('Send quotation');
  expect(calls(QUOTE).map(({ body }) => body)).toEqual([{ amount: '150000', note: 'Deed plan' }]);

  fireEvent.changeText(screen.getByLabelText('Message'), 'Call 0772 123 456');
  await press('Send');
  // Exactly one, because the page keeps its general failure note empty while the message's own
  // note shows the reason.
  expect(screen.getAllByText('It holds a phone number.')).toHaveLength(1);
  fireEvent.changeText(screen.getByLabelText('Message'), 'On Thursday');
  await press('Send');
  expect(screen.getByLabelText('Message')).toHaveDisplayValue('');
  expect(screen.getByText('On Thursday')).toBeOnTheScreen();
  // One refused and one stored: the lost answer must not lead to a repeated call.
  expect(calls(SAY)).toHaveLength(2);
});

it('confirms the time that the customer wished for, and asks before it declines', async () => {
  const wished = booking({ scheduled_at: '2090-05-01T06:30:00.000Z' });
  const { calls } = await open({
    [READ]: threadOf({ role: 'PROFESSIONAL', enquiry: { state: 'BOOKED' }, booking: wished }),
    [MOVE]: null,
  });
  await screen.findByText('Booking: requested');
  // The first press only asks. 'Cancel' then backs out of the question; it can't mean the booking,
  // since a professional has no cancel control while it is REQUESTED.
  await press('Decline');
  expect(calls(MOVE)).toHaveLength(0);
  await press('Cancel');
  // Unreadable text must send nothing, not even the wished time. Only the emptied field stands for
  // that time, which is then sent exactly as the booking holds it.
  fireEvent.changeText(screen.getByLabelText(/^Appointment/), 'soon');
  await press('Confirm appointment');
  expect(calls(MOVE)).toHaveLength(0);
  fireEvent.changeText(screen.getByLabelText(/^Appointment/), '');
  await press('Confirm appointment');
  expect(calls(MOVE).map(({ body }) => body)).toEqual([{ state: 'SCHEDULED', scheduled_at: wished.scheduled_at }]);
});
