/*
 * Puts a small card on top of `useBuyer` and `useCardWrites` and presses its button against a
 * mocked server. The first press saves but loses the answer, so the hook has to read the record
 * again to learn the outcome. The second comes after the client's token has changed and must send
 * nothing.
 */
import { Button, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { screen } from '@testing-library/react-native';
import { getLive } from '../api/call';
import { listApprovals, saveProcurementPolicy } from '../api/calls/approvals';
import { setAuthToken } from '../api/clientSession';
import { capabilities } from '../testing/capabilities';
import { noAnswer, openPart, press } from '../testing/openScreen';
import { useBuyer } from './useBuyer';
import { useCardWrites } from './useCardWrites';

interface Policy {
  limit: string;
  updated_at: string;
}

function LimitCard() {
  const { key, isReady } = useBuyer();
  const query = useQuery({
    queryKey: ['policy', ...key],
    queryFn: () => getLive<Policy>('/merchants/wholesale/procurement/policy'),
    enabled: isReady,
  });
  const approvals = useQuery({ queryKey: ['approvals', ...key], queryFn: listApprovals, enabled: isReady });
  const { write, failureOf } = useCardWrites({ record: ['policy'], query, alsoChanges: ['approvals'] });
  // The button appears only after both reads, so a second read of the approvals must come from the
  // write.
  if (!query.data || !approvals.data) return null;
  const { limit, updated_at } = query.data;
  const save = () =>
    write({
      name: 'save',
      sends: '9',
      send: () => saveProcurementPolicy({ approval_threshold: '9', expected_updated_at: updated_at }),
      isDone: (now) => now.limit === '9',
      isAsSeen: (now) => now.updated_at === updated_at,
    });
  return (
    <>
      <ThemedText>{failureOf() ?? limit}</ThemedText>
      <Button onPress={() => void save()}>Save</Button>
    </>
  );
}

it('finds a change whose answer was lost, shows it everywhere, and writes for nobody else', async () => {
  const POLICY = '/procurement/policy';
  const policy = { limit: '5', updated_at: 't1' };
  const { calls, queries } = await openPart(
    <LimitCard />,
    {
      'GET /me': { merchantId: 'm1', permissions: [], capabilities: capabilities() },
      [`GET ${POLICY}`]: () => policy,
      'GET /procurement/approvals': {},
      // The change is stored before the answer is lost. `updated_at` stays `t1`, so `isAsSeen`
      // still holds on the next read, and only the limit of 9 shows that the save arrived.
      [`PUT ${POLICY}`]: () => {
        policy.limit = '9';
        return noAnswer();
      },
    },
    { assisted: false },
  );
  await press('Save');
  expect(screen.getByText('9')).toBeTruthy();
  expect(calls('GET /procurement/approvals')).toHaveLength(2);
  const keys = queries
    .getQueryCache()
    .getAll()
    .map(({ queryKey }) => queryKey);
  expect(JSON.stringify(keys)).not.toContain('merchant-token');

  // Changes the client's token alone. The screen still holds the earlier session, so the two
  // differ and `write` stops before its request: the count of PUT calls stays at 1.
  setAuthToken('of-somebody-else');
  await press('Save');
  expect(calls(`PUT ${POLICY}`)).toHaveLength(1);
});
