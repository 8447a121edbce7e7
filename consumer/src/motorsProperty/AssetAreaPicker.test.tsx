/*
 * Tests that a customer picks a district from a list while an agent types it.
 */
import { screen } from '@testing-library/react-native';
import { openPart, press } from '../testing/openScreen';
import { AssetAreaPicker } from './AssetAreaPicker';

const picker = <AssetAreaPicker value="" onChange={() => undefined} label="District" />;

it('offers a customer the districts', async () => {
  const units = [{ name: 'Wakiso' }, { name: 'Gulu' }];
  // The agent's test below leaves this option out, so here it must say that no agent is shopping.
  await openPart(picker, { 'GET /auth/marevo/administrative-units': { units } }, { assisted: false });
  await press('District');
  expect(screen.getAllByRole('menuitem')).toHaveLength(2);
});

it('lets an agent type the district, and asks for no list that is closed to agents', async () => {
  const { sent } = await openPart(picker, {});
  screen.getByLabelText('District');
  expect(screen.queryByRole('button')).toBeNull();
  // The query is disabled for agents, so mounting the picker sends nothing.
  expect(sent).toEqual([]);
});
