/*
 * Checks which selling tools a member gets from the features of the business and the member's own
 * permissions, and how the tabs and the request for approval behave after that. Requests are
 * answered from the `answers` object by method and path. Tests change that object between presses,
 * so a change has to come before the press that causes the read.
 */
import { ThemedText } from '@marevo/ui';
import { fireEvent, screen } from '@testing-library/react-native';
import { MerchantToolsContext } from '../navigation/MerchantTools';
import { capabilities } from '../testing/capabilities';
import { type Answers, openPart, press, pressBack, refusal, settle } from '../testing/openScreen';
import { sellerShop } from '../testing/sellerShop';
import { SellSection } from './SellSection';

/**
 * Its text tells whether a product was handed over, which lets the table tell the full card from
 * the one for a single product.
 */
const Buyers = ({ focused }: { focused?: object }) => <ThemedText>{focused ? 'One price' : 'All buyers'}</ThemedText>;

const openSection = async (
  features: string[],
  permissions: string[],
  props: Parameters<typeof SellSection>[0] = {},
  answers: Answers = {},
) => {
  const section = (
    <MerchantToolsContext value={{ BuyersCard: Buyers }}>
      <SellSection {...props} />
    </MerchantToolsContext>
  );
  const me = { merchantId: 'm1', permissions, capabilities: capabilities({ features }) };
  // Written into the caller's own object, so a test that kept it can swap other answers later and
  // still has this one.
  answers['GET /me'] = me;
  const server = await openPart(section, answers, { assisted: false });
  await settle();
  return server;
};

/**
 * In the order of the tree. The table compares the whole list, so one text too many fails a row
 * just as a missing one does.
 */
const texts = () => screen.queryAllByText(/./).map(({ props }) => props.children);

const MANAGE = ['wholesale.supply.manage', 'wholesale.supply.orders', 'inventory.manage'];
/**
 * A permission of the member, whereas the list above holds features of the business. The tabs need
 * both: with MANAGE alone a member gets links to orders and stock.
 */
const MANAGER = ['wholesale.manage'];
const focused = { merchantProductId: 'p1', offerId: 'o1' };
const TABS = ['My Store', 'My buyers', 'My shop', 'Sell existing goods'];

it.each<[string, string[], string[], Parameters<typeof SellSection>[0], string[]]>([
  ['a manager', MANAGE, MANAGER, {}, [...TABS, 'All buyers']],
  ['a manager who follows an odd link', MANAGE, MANAGER, { initialTab: 'x' }, [...TABS, 'All buyers']],
  ['other members', MANAGE, [], {}, ['Orders', 'Stock']],
  ['a manager with one product', MANAGE, MANAGER, { focused }, ['One price']],
  ['other members with one product', MANAGE, [], { focused }, ['You cannot change buyer prices.']],
  [
    'a business that may only buy',
    ['wholesale.apply'],
    [],
    {},
    ['Wholesale selling is not available for this account. Contact Marevo Support if you need help.'],
  ],
])('shows %s what they may use', async (_, features, permissions, props, expected) => {
  await openSection(features, permissions, props);
  expect(texts()).toEqual(expected);
});

const openTab = (name: string) => {
  fireEvent.press(screen.getByRole('tab', { name }));
  return settle();
};

it('keeps what was typed while its user looks at another tab, and reads that one again', async () => {
  const SHOP = 'GET /seller/profile';
  const GOODS = 'GET /seller/offers';
  const answers = { [SHOP]: sellerShop(), [GOODS]: { listings: [], next_cursor: null } };
  const { calls } = await openSection(MANAGE, MANAGER, { initialTab: 'settings' }, answers);
  await press('Change shop description');
  fireEvent.changeText(screen.getByLabelText('What should buyers know? (optional)'), 'Open on Sundays');
  await openTab('Sell existing goods');
  // Back is pressed while the form is covered, and must not close it.
  await pressBack();
  await openTab('My shop');
  expect(screen.getByLabelText('What should buyers know? (optional)')).toHaveProp('value', 'Open on Sundays');
  // The shop is read on opening and again on the return; the goods once, when their tab was looked
  // at.
  expect([calls(SHOP), calls(GOODS)].map(({ length }) => length)).toEqual([2, 1]);
});

it('asks for the approval of an older registration, and follows it', async () => {
  const SHOP = 'GET /seller/profile';
  const answers: Answers = {
    [SHOP]: { ...sellerShop(), profile: null },
    'PUT /profile': refusal(503, 'Try later.'),
  };
  const { calls } = await openSection(['wholesale.apply'], MANAGER, {}, answers);
  await press('Request wholesale approval');
  expect(texts()).toContain('Try later.');
  // The shop turns to PENDING before this answer returns, so a read that follows the request finds
  // the new status.
  answers['PUT /profile'] = () => {
    answers[SHOP] = sellerShop({ status: 'PENDING', decision_reason: 'We call you.' });
    return { profile: {} };
  };
  await press('Request wholesale approval');
  expect(calls('PUT /profile')[1]?.body).toEqual({ request_only: true });
  expect(texts()).toEqual(expect.arrayContaining(['Waiting for approval', 'We call you.', 'Check status']));
  answers[SHOP] = sellerShop();
  await press('Check status');
  expect(texts()).toContain('Wholesale approved');
});
