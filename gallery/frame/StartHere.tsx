/*
 * Offers the ways into the gallery's demo as a list, in which a press opens the way's address in a
 * new tab. Apart from the agents' app, which has a port of its own, the addresses are mere query
 * strings that lead back to this same gallery with another `page`. titleOfWay uses the same list
 * in the other direction, from the current query string to a title, so the exact text of the
 * addresses and their order in WAYS both matter.
 */
import { settings } from '@marevo/device';
import { type IconName, ListGroup, ListRow, Stack, ThemedText } from '@marevo/ui';
import { DEMO_WORLD } from './openSandboxWorld';

/** Where `npm start` serves the agents' app. */
const AGENTS_PORT = 8081;

/**
 * URLSearchParams keeps the order of insertion and encodes the values: 'partners/BecomingPartner'
 * gives `?page=partners%2FBecomingPartner`. titleOfWay compares this text with the beginning of
 * the window's query, so parameters that are added behind it later don't disturb the match.
 */
const page = (name: string, query: Record<string, string>) => `?${new URLSearchParams({ page: name, ...query })}`;

/**
 * An empty route adds no parameter at all. Amina's plain address is therefore the beginning of the
 * one with `&route=BusinessAccounts`, which is the case where titleOfWay needs the last match.
 */
const asCustomer = (customer: string, route: string) =>
  page('consumer/AppStack', { world: DEMO_WORLD, customer, ...(route && { route }) });

/**
 * The params travel as JSON inside a single parameter: `{ farm: true }` becomes
 * `params=%7B%22farm%22%3Atrue%7D`.
 */
const asShop = (customer: string, params: object) =>
  page('merchants/WholesaleStack', { world: DEMO_WORLD, customer, params: JSON.stringify(params) });

interface Way {
  /**
   * Also the React key of the row, so no two ways may share a title.
   */
  title: string;
  subtitle: string;
  icon: IconName;
  /**
   * Either a full address or a query string alone, which the browser resolves against the current
   * page.
   */
  address: string;
}

const WAYS: Way[] = [
  {
    title: "The agents' app",
    subtitle: 'Grace Nakato shops, orders and pays for the customers beside her',
    icon: 'users',
    address: `http://${window.location.hostname}:${AGENTS_PORT}`,
  },
  {
    title: "The customers' own app",
    subtitle: 'Amina Nansubuga shops for herself, and asks Marevo AI',
    icon: 'bag',
    address: asCustomer('Amina', ''),
  },
  {
    title: 'A business account',
    subtitle: 'Nansubuga Catering: its staff, suppliers and orders, and what it owns',
    icon: 'building',
    address: asCustomer('Amina', 'BusinessAccounts'),
  },
  {
    title: 'A shop that sells wholesale',
    subtitle: "Amina's Kisenyi Phone Centre accepts, packs and hands over orders",
    icon: 'store',
    address: asShop('Amina', { wholesaleSide: 'SELL' }),
  },
  {
    title: 'Buying stock wholesale',
    subtitle: 'Charles Okot fills the shelves of Okot Traders',
    icon: 'boxes',
    address: asShop('Charles', { wholesaleSide: 'BUY' }),
  },
  {
    title: 'A farm that buys',
    subtitle: 'Charles Okot looks for what his farm needs',
    icon: 'category-agro',
    address: asShop('Charles', { farm: true }),
  },
  {
    title: 'Becoming a partner',
    subtitle: 'A shop, a rider or a pickup point registers, and you approve it',
    icon: 'user-plus',
    address: page('partners/BecomingPartner', {}),
  },
  {
    title: 'Valuers of houses',
    subtitle: 'Amina Nansubuga answers people who ask what a house is worth',
    icon: 'home',
    address: asCustomer('Amina', 'ProfessionalWorkspace'),
  },
];

/**
 * The title of the way that has led here. Of two addresses that begin alike, the longer one stands further down, so the
 * last match counts.
 */
export const titleOfWay = () => WAYS.filter(({ address }) => window.location.search.startsWith(address)).at(-1)?.title;

// Without `noopener`, the new tab would begin with a copy of what this one keeps.
const openTab = (address: string) => window.open(address, '_blank', 'noopener');

/** The ways that visitors look for, each in a tab of its own. */
export const StartHere = () => (
  <Stack>
    <ThemedText variant="title">Start here</ThemedText>
    <ListGroup>
      {WAYS.map(({ address, ...way }) => (
        <ListRow key={way.title} {...way} onPress={() => openTab(address)} />
      ))}
    </ListGroup>
    <ThemedText>
      What you do in one tab shows up in the others. Open two side by side: what Charles (Okot Traders) orders from
      Kisenyi Phone Centre, you accept as Amina; all other shops answer by themselves.
    </ThemedText>
    <ThemedText>
      {'Codes that come by e-mail or SMS stand '}
      <ThemedText
        tone="accent"
        accessibilityRole="link"
        onPress={() => openTab(`${settings.apiAddress}/sandbox/worlds/demo/codes`)}
      >
        on this page
      </ThemedText>
      .
    </ThemedText>
  </Stack>
);
