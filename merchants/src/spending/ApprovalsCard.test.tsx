/*
 * Runs the approvals card against canned server answers and checks what it shows and what it
 * sends. The tests cover the two lists of orders, a save that collides with a colleague's change,
 * taking the limit away, and who gets to edit. Fields that a test does not care about come from
 * the small builders at the top.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { capabilities } from '../testing/capabilities';
import { type Answers, openPart, press, refusal } from '../testing/openScreen';
import { ApprovalsCard } from './ApprovalsCard';

const approval = (id: string, status: string, fields: object = {}) => ({
  purchase_order_id: id,
  wholesaler: `Shop ${id}`,
  total: '4000.00',
  po_number: `PO-${id}`,
  mine: false,
  status,
  ...fields,
});

/**
 * The updated_at acts as the version of the rules: a save sends back the one it was based on, and
 * the tests change it to play a colleague's edit.
 */
const rules = (approval_threshold: string | null, updated_at: string, can_edit = true) => ({
  policy: { approval_threshold, updated_at, member_limits: {}, require_cost_centre: true },
  can_edit,
});

/**
 * The given answers are spread last, so a test names just the calls that differ from an empty list
 * and no limit.
 */
const open = (answers: Answers, permissions = ['purchasing.approve']) =>
  openPart(
    <ApprovalsCard />,
    {
      'GET /me': { merchantId: 'm1', permissions, capabilities: capabilities() },
      'GET /procurement/approvals': { approvals: [] },
      'GET /procurement/policy': rules(null, 't1'),
      ...answers,
    },
    { assisted: false },
  );

const field = () => screen.getByLabelText('Ask for approval from (UGX)');

it('lists the orders that wait, and the decided ones on demand', async () => {
  // One approval of each status; the one without a total shows '-' in place of an amount.
  const approvals = [
    approval('1', 'APPROVED', { total: null }),
    approval('2', 'PENDING', { mine: true }),
    approval('3', 'REJECTED'),
    approval('4', 'CHANGES_REQUESTED'),
  ];
  await open({ 'GET /procurement/approvals': { approvals } });
  screen.getByText('1 waiting');
  screen.getByText('UGX 4,000 · PO-2 · Your request');
  expect(screen.queryByText(/PO-1/)).toBeNull();
  await press('Past requests');
  for (const text of ['- · PO-1 · Agreed', 'UGX 4,000 · PO-3 · Declined', 'UGX 4,000 · PO-4 · Needs changes']) {
    screen.getByText(text);
  }
});

it('keeps a typed limit while a colleague changes it, and saves it over the new one on a new tap', async () => {
  let saved = rules('150000.50', 't1');
  const save = 'PUT /procurement/policy';
  // The policy is answered by a function, so a read after the refusal gets the colleague's rules
  // and not the first ones.
  const { calls } = await open({
    'GET /procurement/policy': () => saved,
    // The first save names t1: the rules move to 90000.00 at t2 and the save is refused. The
    // second names t2 and goes through.
    [save]: ({ body }: { body: { expected_updated_at: string } }) => {
      if (body.expected_updated_at === 't2') return {};
      saved = rules('90000.00', 't2');
      return refusal(409, 'The spending rules have changed.');
    },
  });
  await press('Change general limit');
  // The old limit has cents, which this field does not read as an amount, so there is nothing to
  // save until something else is typed.
  expect(screen.getByRole('button', { name: 'Save spending limit' })).toBeDisabled();
  // The dot groups thousands here: '200.000' is sent as '200000', while the field keeps the text
  // as typed.
  fireEvent.changeText(field(), '200.000');
  await press('Save spending limit');
  screen.getByText('Changed meanwhile. Check and save again.');
  screen.getByText('Ask for approval from UGX 90,000');
  expect(field().props.value).toBe('200.000');
  await press('Save spending limit');
  expect(calls(save).map(({ body }) => body)).toEqual([
    { threshold_only: true, approval_threshold: '200000', expected_updated_at: 't1' },
    { threshold_only: true, approval_threshold: '200000', expected_updated_at: 't2' },
  ]);
  // A save that went through closes the form.
  expect(screen.queryByLabelText('Ask for approval from (UGX)')).toBeNull();
});

// Thirteen digits are one more than the form allows, so the tap on save sends nothing. An emptied
// field is a valid choice and is sent as null.
it('takes the limit away, but none that is too long', async () => {
  const { calls } = await open({ 'PUT /procurement/policy': {} });
  await press('Change general limit');
  fireEvent.changeText(field(), '1234567890123');
  await press('Save spending limit');
  expect(calls('PUT /procurement/policy')).toEqual([]);
  await press('No general limit');
  await press('Save spending limit');
  expect(calls('PUT /procurement/policy')[0]?.body.approval_threshold).toBeNull();
});

// Editing needs both the permission and the server's can_edit; each case lacks one of them.
it.each([
  ['the member may not approve', ['purchasing.view'], true],
  ['the server says so', ['purchasing.approve'], false],
])('shows the rules alone where %s', async (_, permissions, canEdit) => {
  await open({ 'GET /procurement/policy': rules(null, 't1', canEdit) }, permissions);
  screen.getByText('No general spending limit.');
  screen.getByText('Orders need a spending group.');
  expect(screen.queryByText('Change general limit')).toBeNull();
});
