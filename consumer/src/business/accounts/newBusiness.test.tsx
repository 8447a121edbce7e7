/*
 * Drives the business accounts screen through its buttons against faked server answers, and checks
 * both what was sent and where the customer ends up. The cases centre on lost answers: a repeated
 * creation must send the same request, and an invitation without an answer is settled by reading
 * the lists again. Tests change the answers midway to play the server's next state.
 */
import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type Answers, noAnswer, openScreen, press, refusal, settle } from '../../testing/openScreen';

const CREATE = 'POST /consumer/businesses';
/**
 * The first test adds its creation answer to this shared object; the invitation tests work on
 * copies, so their changes stay with them.
 */
const answers: Answers = {
  'GET /consumer/businesses': [],
  'GET /consumer/businesses/registration-options': {
    companies: [{ id: 'c1', name: 'Kasozi Ltd' }],
    locations: [{ id: 'u1', name: 'Wandegeya', region: 'Kampala' }],
  },
  'GET /consumer/business-invitations': [],
  'GET /consumer/businesses/b1': { id: 'b1', name: 'Nansubuga Catering', permissions: [] },
};

async function choose(label: string, option: string) {
  // The question mark of a label would be an operator in the pattern, so a dot takes its place.
  // The pattern is anchored only at the start and lets the button's name go on after the label.
  await press(new RegExp(`^${label.replace('?', '.')}`));
  await press(option, 'menuitem');
}

/**
 * Finds the same button under both of its names, as it is renamed once the outcome is unclear.
 */
const submit = () => screen.getByRole('button', { name: /^(Create business account|Try again)$/ });

it('opens one business also when the first answer was lost', async () => {
  const { calls, container } = await openScreen('BusinessAccounts', undefined, answers, { assisted: false });
  await screen.findByText('Create a business account');
  await press('Create a business account');
  await choose('Which business?', 'A different business');
  fireEvent.changeText(screen.getByLabelText('What is your business called?'), 'Nansubuga Catering');
  await choose('What does your business do?', 'Farm');
  await choose('Where is your business?', 'Wandegeya (Kampala)');
  await press('Confirm I own or can register this business');
  expect(submit()).toBeDisabled(); // the phone number is only "+256"
  expect(screen.queryByText(/^Enter a valid phone number/)).toBeNull();
  // Behind the prefix stand only nine digits, 077234567, one short of a local number, so the
  // problem shows. The next entry has all ten.
  fireEvent.changeText(screen.getByLabelText('Business phone number'), '+256077234567');
  expect(screen.getByText(/^Enter a valid phone number/)).toBeVisible();
  fireEvent.changeText(screen.getByLabelText('Business phone number'), '+2560772345678');

  answers[CREATE] = noAnswer;
  fireEvent.press(submit());
  // The second press comes before the first request has settled and must not send another one; the
  // count of two calls below includes the later retry.
  fireEvent.press(submit());
  await settle();
  expect(screen.getByText(/^We could not confirm your last request/)).toBeVisible();
  expect(screen.getByLabelText('Business phone number')).toBeDisabled();

  act(() => setOnline(true));
  answers[CREATE] = { id: 'b1' };
  fireEvent.press(submit());
  await settle();
  const [first, second] = calls(CREATE).map(({ body }) => body);
  expect(calls(CREATE)).toHaveLength(2);
  // The phone was typed as +2560772345678. That isn't valid as a whole, so the prefix is dropped
  // and 0772345678 is sent.
  expect(first).toMatchObject({
    name: 'Nansubuga Catering',
    activity: 'Farm',
    phone: '0772345678',
    unitId: 'u1',
    staffExpected: false,
  });
  // Compares the whole bodies, not just the fields listed above, so any value made anew for the
  // retry would fail here.
  expect(second).toEqual(first);
  expect(container.getCurrentRoute()).toMatchObject({ name: 'BusinessWorkspace', params: { businessId: 'b1' } });
});

const invitation = { id: 'i1', businessId: 'b1', name: 'Ntinda Primary School', role: 'ADMIN', tasks: [], version: 3 };
const respond = 'POST /consumer/businesses/b1/invitations/i1/respond';

// The invitation is gone in both cases; only the list of businesses differs, and it decides which
// screen is in front at the end.
it.each([
  ['joined', [{ id: 'b1', name: 'Ntinda Primary School', location: 'Kampala' }], 'BusinessWorkspace'],
  ['withdrawn by the business', [], 'BusinessAccounts'],
])('tells by the list of businesses what became of an invitation without an answer: %s', async (_, mine, route) => {
  const invited: Answers = { ...answers, 'GET /consumer/business-invitations': [invitation] };
  const { container } = await openScreen('BusinessAccounts', undefined, invited, { assisted: false });
  // The lists change before the refusal, as if the server had done its work and only the answer
  // came too late.
  invited[respond] = () => {
    invited['GET /consumer/business-invitations'] = [];
    invited['GET /consumer/businesses'] = mine;
    return refusal(504, 'Late.');
  };
  await press('Join business: Ntinda Primary School');
  expect(container.getCurrentRoute()).toMatchObject({ name: route });
  // An empty list of businesses means the customer didn't join, so the notice is expected exactly
  // once.
  expect(screen.queryAllByText('This invitation has changed or ended.')).toHaveLength(mine.length ? 0 : 1);
});

it('joins the business that has invited the customer, and shows a refusal', async () => {
  const invited: Answers = { ...answers, 'GET /consumer/business-invitations': [invitation] };
  // A refusal leaves the invitation in the list, so the same button can be pressed again after the
  // answer is replaced.
  invited[respond] = refusal(409, 'This invitation has changed.');
  const { calls, container } = await openScreen('BusinessAccounts', undefined, invited, { assisted: false });
  await press('Join business: Ntinda Primary School');
  expect(screen.getByText('This invitation has changed.')).toBeVisible();
  invited[respond] = { accepted: true, businessId: 'b1' };
  await press('Join business: Ntinda Primary School');
  expect(calls(respond).at(-1)?.body).toEqual({ action: 'ACCEPT', version: 3 });
  expect(container.getCurrentRoute()).toMatchObject({ name: 'BusinessWorkspace' });
});
