/*
 * Tests the frame through the real screen, and the assistant page alone inside a given business.
 * The screen tests check when the business is covered, read again or refused; the assistant tests
 * check what is told from an answer and what is held back.
 */
import { setOnline } from '@marevo/ui';
import { act, screen } from '@testing-library/react-native';
import type { BusinessAccount } from '../../records/business/BusinessAccount';
import type { BusinessPermission } from '../../records/business/BusinessPermission';
import { type Answers, openPart, openScreen, press, settle } from '../../testing/openScreen';
import { BusinessAssistant } from '../assistant/BusinessAssistant';
import { OpenBusinessContext } from '../page/OpenBusinessContext';

const BUSINESS = 'GET /consumer/businesses/b1';
const CHECK = 'POST /consumer/businesses/b1/assistant';
/**
 * An ordinary member, so that what shows depends on `permissions` and not on owning the business.
 */
const business = (permissions: string[], more: object = {}) => ({
  id: 'b1',
  name: 'Nansubuga Catering',
  activity: 'Farm',
  location: 'Wandegeya',
  role: 'MEMBER',
  permissions,
  ...more,
});
const open = (answers: Answers) => openScreen('BusinessWorkspace', { businessId: 'b1' }, answers, { assisted: false });
/**
 * This text stands on the home page only, so null means that the page is covered.
 */
const shown = () => screen.queryByText('You are a member of this business');

it('covers the page while there is no connection, and reads the business again before it shows', async () => {
  const { calls } = await open({ [BUSINESS]: business(['assets.view']) });
  await screen.findByText('You are a member of this business');
  act(() => setOnline(false));
  expect(screen.getByText('Connect to the internet to open your business safely.')).toBeVisible();
  expect(shown()).toBeNull();
  act(() => setOnline(true));
  await settle();
  expect(shown()).toBeVisible();
  // One read on opening and one after the connection came back: what was read before must not be
  // enough.
  expect(calls(BUSINESS)).toHaveLength(2);
});

it('opens no other business than the one asked for', async () => {
  // The answer bears the id b2 although b1 was asked for, and must end as a failure instead of
  // showing b2.
  await open({ [BUSINESS]: business([], { id: 'b2' }) });
  expect(await screen.findByText(/^We could not open this business/)).toBeVisible();
});

/**
 * `mayOpen` says yes to everything here, so whatever the assistant hides, it hides because of
 * `permissions`.
 */
async function openAssistant(permissions: BusinessPermission[], answer: object) {
  const account = business(permissions) as BusinessAccount;
  await openPart(
    <OpenBusinessContext value={{ businessId: 'b1', account, permissions, isOpen: true }}>
      <BusinessAssistant startFind={false} mayOpen={() => true} onOpen={() => undefined} />
    </OpenBusinessContext>,
    { [CHECK]: { businessId: 'b1', ...answer } },
    { assisted: false },
  );
}

it('does not say that nothing needs attention above orders that do', async () => {
  const amounts = { collections: '350000.00', returned: '0.00', net: '350000.00' };
  // No cards and no issues, but two orders to check: empty lists alone must not count as nothing
  // to do.
  const finance = { month: '2026-12', ...amounts, needsCheck: 2, issues: [], topSuppliers: [] };
  await openAssistant(['finance.view'], { topic: 'finance', cards: [], finance });
  await press('Understand money and bills');
  expect(screen.getByText('2 orders need checking.')).toBeVisible();
  expect(screen.queryByText(/^No items needing attention/)).toBeNull();
});

it('tells what needs attention, without what the member may not see', async () => {
  // The bill belongs to finance, which a member with only `assets.view` may not see, so it must be
  // left out although the server sent it. A card with a count of 0 still shows.
  const cards = [
    { code: 'NO_PICTURE', page: 'assets', count: 0, label: 'Things without a picture', tip: 'Add one.' },
    { code: 'BILL', page: 'finance', count: 1, label: 'Unpaid bills', tip: 'Pay them.' },
  ];
  await openAssistant(['assets.view'], { topic: 'all', cards, modelAvailable: true });
  expect(screen.queryByText('Understand money and bills')).toBeNull();
  await press('What needs my attention?');
  expect(screen.getByText('0 — Things without a picture')).toBeVisible();
  expect(screen.queryByText(/Unpaid bills/)).toBeNull();
  await press('Look after things we own'); // the answer is about another topic
  expect(screen.getByText('Could not check your business. Try again.')).toBeVisible();
});
