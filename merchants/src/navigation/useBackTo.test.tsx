/*
 * Mounts screens and a menu row to check what differs between an agent and a member of the
 * merchant. The first test follows the back links until the agent's exit handler runs; the second
 * tries one SectionLink under three pairs of sign-in and permissions.
 */
import { screen } from '@testing-library/react-native';
import { openPart, openScreen, press } from '../testing/openScreen';
import { MerchantNavigationContext } from './MerchantNavigation';
import { SectionLink } from './SectionRow';

it('leads an agent from a screen to the buying home, and from there to their own work', async () => {
  const { container, onExit, calls } = await openScreen('WholesalerCatalogue', { merchantId: 'm1' }, {});
  await press('Buy stock', 'link');
  // A single route is left: going back replaces the catalogue instead of stacking the buying home
  // on top of it.
  expect(container.getRootState()?.routes.map(({ name }) => name)).toEqual(['Wholesale']);
  await press('Back to Agent', 'link');
  expect(onExit).toHaveBeenCalledTimes(1);
  expect(calls('GET /me')).toEqual([]);
});

// The agent's row must stay hidden although the permission is there and the route is allowed.
it.each([
  ['a member who may', { assisted: false }, ['users.manage'], true],
  ['a member who may not', { assisted: false }, [], false],
  ['an agent', {}, ['users.manage'], false],
])('shows a row of the menus to %s', async (_, who, permissions, isShown) => {
  const menus = { parentOf: () => null, routeAllowed: () => true, open: jest.fn() };
  const link = (
    <MerchantNavigationContext value={menus}>
      <SectionLink to="Users" label="People" perm="users.manage" />
    </MerchantNavigationContext>
  );
  await openPart(link, { 'GET /me': { merchantId: 'm1', permissions, capabilities: null } }, who);
  expect(screen.queryByText('People') !== null).toBe(isShown);
});
