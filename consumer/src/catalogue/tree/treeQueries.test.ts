/*
 * Runs `fetchTree` with only the network calls replaced, so that the request it makes and its
 * checks of the answer are tested together.
 */
import { apiFetchLive } from '../../api/apiFetch';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import { BUILD_CATALOGUE_PREVIEW } from '../build/buildGroups';
import { fetchTree } from './treeQueries';

jest.mock('../../api/apiFetch', () => ({ apiFetch: jest.fn(), apiFetchLive: jest.fn() }));

const server = jest.mocked(apiFetchLive);
const answers = (answer: unknown) => server.mockResolvedValue(answer);

it('reads the categories of a marketplace, and shows none of another', async () => {
  const tree = { channel: 'B2C', vertical: 'SHOP', categories: [] };
  answers(tree);
  expect(await fetchTree('B2C')).toBe(tree);
  expect(server).toHaveBeenLastCalledWith('/catalogue/tree?channel=B2C&presentation=SHOP');
  const problem = 'Could not load categories for this marketplace. Try again.';
  // The server still answers with the SHOP tree, while C2C asks for MARKET, so the mismatch is
  // refused.
  await expect(fetchTree('C2C')).rejects.toThrow(problem);
  expect(server).toHaveBeenLastCalledWith('/catalogue/tree?channel=C2C&presentation=MARKET');
  answers(undefined);
  await expect(fetchTree('B2C')).rejects.toThrow(problem);

  // Forgets the earlier calls, or the check that nothing was requested would fail.
  server.mockClear();
  // The cast gets an unknown key past the types. It must be refused before any request is made.
  await expect(fetchTree('B2C', 'SHOP&channel=B2B' as ConsumerVerticalKey)).rejects.toThrow(problem);
  expect(server).not.toHaveBeenCalled();
});

it('takes building categories only if they are sound', async () => {
  const tree = { channel: 'B2C', vertical: 'BUILD', partition_status: 'ACTIVE', categories: BUILD_CATALOGUE_PREVIEW };
  answers(tree);
  expect(await fetchTree('B2C', 'BUILD')).toBe(tree);
  // The general check doesn't look at the status, so this reaches the building parser and fails
  // with that parser's message.
  answers({ ...tree, partition_status: undefined });
  await expect(fetchTree('B2C', 'BUILD')).rejects.toThrow('Could not load building categories.');
});
