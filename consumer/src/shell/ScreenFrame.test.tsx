import { ThemedText } from '@marevo/ui';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ASSISTED_ROUTES, type ConsumerRoute } from '../navigation/routes';
import { ScreenFrame } from './ScreenFrame';

interface Expected {
  opens: unknown[];
  /** With each of these, the screen can't open, and leads to `to` instead. */
  recovers?: unknown[];
  to?: ConsumerRoute;
}

const anything: Expected = { opens: [undefined, {}, { q: ' ', other: 1 }] };

/** A screen that opens with an id, but not if that is missing or broken. */
const withId = (name: string, to: ConsumerRoute, others: object = {}): Expected => ({
  opens: [
    { [name]: 'a-1', ...others },
    { [name]: ' a 1 ', ...others, more: true },
  ],
  recovers: [undefined, others, { [name]: '  ', ...others }, { [name]: 'a\n1', ...others }, { [name]: 12, ...others }],
  to,
});

const vehicles = { vertical: 'MOTORS' };
const property = { vertical: 'PROPERTY' };
const broken = [{ vertical: 'SHOP' }, { vertical: '' }, { vertical: null }];
const result = { vertical: 'SHOP', domain: 'GOODS', category: 'c1', title: 'Phones' };

const EXPECTED: Record<ConsumerRoute, Expected> = {
  Assistant: anything,
  DeepLink: anything,
  Saved: anything,
  MissionDetail: withId('missionId', 'Saved'),
  Home: anything,
  HomeRecommendationList: anything,
  SellOptions: anything,
  Explore: anything,
  Browse: anything,
  BrowseHub: {
    opens: [undefined, {}, { vertical: 'EATS' }],
    recovers: [{ vertical: 'eats' }, { vertical: 'EATS', q: 'rice' }, null, ['EATS']],
    to: 'Home',
  },
  BrowseResults: {
    opens: [result, { ...result, category: 'c'.repeat(160) }, { ...result, ...vehicles, domain: 'USED' }],
    recovers: [
      undefined,
      { ...result, title: ' ' },
      { ...result, category: 'c\n1' },
      { ...result, category: 'c'.repeat(161) },
      { ...result, vertical: 'EATS' },
      { ...result, vertical: 'constructor' },
    ],
    to: 'Home',
  },
  Build: {
    opens: [undefined, {}, { groupId: 'cement', q: 'roof' }],
    recovers: [{ groupId: ' ' }, { groupId: 7 }],
    to: 'Home',
  },
  Health: {
    opens: [undefined, {}, { groupId: 'first-aid' }],
    recovers: [{ groupId: ' ' }, { groupId: 'first-aid', q: 'plaster' }],
    to: 'Home',
  },
  Farm: {
    opens: [undefined, {}, { groupId: 'farm-fish', q: 'NPK 17-17-17', cityId: ' kla ' }],
    recovers: [
      { groupId: 'fish' },
      { q: 'maize  flour' },
      { q: '100' },
      { q: 'a b c d e f g' },
      { q: 'maize!' },
      { cityId: 'k'.repeat(101) },
      { page: 2 },
    ],
    to: 'Home',
  },
  FarmAssistant: {
    opens: [undefined, { groupId: 'farm-fish' }],
    recovers: [{ q: 'maize' }, { groupId: 'fish' }],
    to: 'Home',
  },
  FarmProductDetail: {
    opens: [{ listingId: 'l_1' }, { listingId: 'l'.repeat(128), groupId: 'farm-fish', cityId: 'kla' }],
    recovers: [undefined, { listingId: 'l.1' }, { listingId: 'l'.repeat(129) }, { listingId: 'l1', cityId: 'kla ' }],
    to: 'Home',
  },
  FarmCart: { opens: [undefined], recovers: [{}], to: 'Home' },
  ProductDetail: withId('productId', 'Browse', { presentation: 'HEALTH' }),
  Cart: anything,
  Checkout: anything,
  Orders: anything,
  OrderDetail: withId('orderId', 'Orders'),
  OpsChat: withId('threadId', 'ChatHistory'),
  Profile: anything,
  BusinessAccounts: anything,
  BusinessWorkspace: {
    opens: [{ businessId: 'biz_01-A' }],
    recovers: [undefined, { businessId: 'biz 01' }],
    to: 'BusinessAccounts',
  },
  SavedLocations: anything,
  Sell: { opens: [undefined, { presentation: 'MOTORS' }], recovers: [{ presentation: 'MARKET' }], to: 'Home' },
  MyListings: anything,
  SellListing: {
    opens: [undefined, { listingId: 'l1', presentation: 'MOTORS' }],
    recovers: [{ listingId: '' }, { listingId: 'l1', presentation: 'MARKET' }],
    to: 'Sell',
  },
  AssetMarket: {
    opens: [vehicles, property, { ...vehicles, motorSection: 'parts' }],
    recovers: [undefined, ...broken, { ...property, motorSection: 'parts' }, { ...vehicles, motorSection: 'boats' }],
    to: 'Home',
  },
  AssetListing: withId('listingId', 'Home'),
  AssetCompare: { opens: [{ ids: 'a,b' }], recovers: [undefined, { ids: 'a,,b' }, { ids: 'a, ' }], to: 'Home' },
  AssetChecklist: { opens: [vehicles, property], recovers: [undefined, ...broken], to: 'Home' },
  AssetWorkspace: { opens: [undefined, vehicles, property], recovers: broken, to: 'Orders' },
  AssetLead: withId('leadId', 'ChatHistory'),
  AssetSell: { opens: [undefined, vehicles, property], recovers: broken, to: 'Home' },
  AssetDeal: withId('dealId', 'AssetWorkspace'),
  AssetProfessionals: { opens: [vehicles, property], recovers: [undefined, ...broken], to: 'Home' },
  ProfessionalProfile: withId('partnerId', 'Home'),
  ProfessionalEnquiry: withId('enquiryId', 'ChatHistory'),
  BecomeProfessional: { opens: [undefined, vehicles, property], recovers: broken, to: 'More' },
  ProfessionalWorkspace: anything,
  AssetAssistant: { opens: [undefined, vehicles, property], recovers: broken, to: 'Home' },
  Used: anything,
  Category: {
    opens: [{ nodeId: 'kitchen', channel: 'B2C' }],
    recovers: [
      undefined,
      { nodeId: 'kitchen' },
      { nodeId: 'kitchen', channel: 'C2B' },
      { nodeId: ' ', channel: 'C2C' },
    ],
    to: 'Home',
  },
  WantedAlerts: anything,
  UsedListing: withId('listingId', 'Used'),
  UsedCheckout: anything,
  C2cChat: withId('threadId', 'ChatHistory'),
  AiCommerce: anything,
  ChatHistory: anything,
  ContextChat: withId('conversationId', 'ChatHistory'),
  InviteFriends: anything,
  Rewards: anything,
  Listings: {
    opens: [undefined, { presentation: 'FARM', categoryId: ' ' }, { presentation: 'HEALTH', categoryId: 'c1' }],
    recovers: [{ presentation: 'HEALTH', categoryId: ' ' }],
    to: 'Home',
  },
  Restaurants: anything,
  RestaurantMenu: withId('storeRef', 'Restaurants'),
  AccountStatus: anything,
  ProductRequests: anything,
  PaymentAccounts: anything,
  Store: withId('merchantId', 'Browse'),
  PasswordSecurity: anything,
  PrivacySecurity: anything,
  TermsPolicies: anything,
  Help: anything,
  SupportCase: withId('caseId', 'ChatHistory'),
  More: anything,
  SupportThread: withId('conversationId', 'ChatHistory'),
  MerchantChat: withId('threadId', 'ChatHistory'),
  MerchantSearch: anything,
};

const navigation = { navigate: jest.fn(), replace: jest.fn(), canGoBack: jest.fn(() => false), goBack: jest.fn() };

const open = (name: ConsumerRoute, params: unknown, assisted = false) =>
  render(
    <ScreenFrame route={{ name, params }} navigation={navigation} assisted={assisted}>
      <ThemedText>The screen</ThemedText>
    </ScreenFrame>,
  );

beforeEach(() => jest.clearAllMocks());

it.each(Object.entries(EXPECTED) as [ConsumerRoute, Expected][])(
  'opens, recovers or closes %s',
  (name, { opens, recovers = [], to }) => {
    for (const params of opens) {
      open(name, params);
      screen.getByText('The screen');
    }
    for (const params of recovers) {
      navigation.replace.mockClear();
      open(name, params);
      expect(screen.queryByText('The screen')).toBeNull();
      fireEvent.press(screen.getByText(/^Open /));
      expect(navigation.replace).toHaveBeenCalledWith(to);
    }

    for (const params of [...opens, ...recovers]) {
      open(name, params, true);
      const isClosed = screen.queryByText('Not available in assisted shopping yet') !== null;
      expect(isClosed).toBe(!ASSISTED_ROUTES.has(name));
      if (isClosed) expect(screen.queryByText(/The screen|^Open /)).toBeNull();
    }
  },
);

it('draws a way back where the screen has none', () => {
  open('Cart', undefined);
  fireEvent.press(screen.getByTestId('screen-back'));
  expect(navigation.replace).toHaveBeenCalledWith('Orders');

  navigation.canGoBack.mockReturnValueOnce(true);
  fireEvent.press(screen.getByTestId('screen-back'));
  expect(navigation.goBack).toHaveBeenCalledTimes(1);

  open('UsedListing', undefined);
  expect(screen.queryByTestId('screen-back')).toBeNull();
  open('Orders', undefined);
  expect(screen.queryByTestId('screen-back')).toBeNull();
});
