/*
 * Checks that a search without results offers to pass its words on, and that this offer is missing
 * in an assisted session. The same empty answers serve both screens. Each test opens its screen
 * first as assisted and then not, and follows the button to the field that must already hold the
 * searched words.
 */
import { screen } from '@testing-library/react-native';
import { type Answers, openScreen, press, type SentCall, settle } from '../testing/openScreen';

/**
 * The mocked replies repeat the `presentation` that the request asked for.
 */
const presentationOf = ({ query }: SentCall) => new URLSearchParams(query).get('presentation');

const NOTHING: Answers = {
  'POST /consumer/search-intent': { verticals: [] },
  'GET /consumer/search': (sent: SentCall) => ({ presentation: presentationOf(sent), results: [] }),
  'GET /consumer/c2c/listings': (sent: SentCall) => ({ presentation: presentationOf(sent), items: [] }),
  'GET /consumer/assets/search': { results: [] },
  'GET /consumer/restaurants': { restaurants: [], food_types: [] },
  'GET /catalogue/tree': { channel: 'C2C', vertical: 'MARKET', categories: [] },
  'GET /consumer/categories': [],
  'GET /consumer/product-requests': { requests: [] },
  'GET /consumer/wanted': { alerts: [] },
};

it.each([
  ['Explore', 'Product name'],
  ['Used', 'What do you need?'],
] as const)('asks others for what "%s" could not find, but not for an agent', async (route, field) => {
  const search = async (assisted: boolean) => {
    await openScreen(route, { q: 'door lock' }, NOTHING, { assisted });
    await settle();
    await settle();
    // Throws unless the empty result is on screen, so a missing button can't be put down to a page
    // still loading.
    screen.getByText(/matched "door lock"/);
  };
  await search(true);
  expect(screen.queryByText('Find it for me')).toBeNull();
  await search(false);
  await press('Find it for me');
  await settle();
  expect(screen.getByLabelText(field).props.value).toBe('door lock');
});
