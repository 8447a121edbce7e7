/*
 * Shows the seller how much waits in three other sections and the money that can be withdrawn,
 * both taken from one home query. The buttons only pass a section to onOpen, so the parent decides
 * how to get there. They are drawn while the query loads and after it fails, with plain labels in
 * place of counts, so the way to a section never depends on the answer.
 */
import {
  Button,
  Card,
  countOf,
  failureOf,
  formatUgx,
  LoadError,
  LoadingSkeleton,
  Section,
  Stack,
  ThemedText,
} from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useWhileShown } from '../../navigation/useWhileShown';
import type { SellerHubSection } from '../hub/SellerHubSection';
import { sellerHomeQuery } from '../hub/sellerHomeQuery';
import { POLL_MS } from '../hub/useHubPages';

/** Leads to the other sections, and says how much waits in each. */
export function NeedsAttention({ onOpen }: { onOpen: (section: SellerHubSection) => void }) {
  // These options follow the spread, so they win over the same ones in sellerHomeQuery. A stale
  // time of 0 makes each mount read again, and polling rests while the query is not enabled.
  const home = useQuery({
    ...sellerHomeQuery,
    staleTime: 0,
    refetchInterval: POLL_MS,
    enabled: useWhileShown(),
  });
  const { data, isPending, error } = home;
  // A count of 0 still appears for handover and returns, but unread 0 falls back to "Updates".
  const entries: [SellerHubSection, string][] = [
    ['EARNINGS', data ? `${countOf(data.handover, 'item')} to hand over` : 'Hand over items'],
    ['RETURNS', data ? `${countOf(data.returns, 'return')} to check` : 'Returns'],
    ['NOTICES', data?.unread ? countOf(data.unread, 'new update') : 'Updates'],
  ];
  return (
    <Section title="What needs your attention?">
      {isPending && <LoadingSkeleton rows={1} />}
      {error && <LoadError compact {...failureOf(home)} />}
      <Stack gap={2}>
        {entries.map(([section, label]) => (
          <Button key={section} block variant="secondary" onPress={() => onOpen(section)}>
            {label}
          </Button>
        ))}
      </Stack>
      <Card>
        <Stack gap={2}>
          <ThemedText variant="subheading">Money available to withdraw</ThemedText>
          <ThemedText variant="title" accessibilityRole="text">
            {data ? formatUgx(data.available_to_withdraw ?? 0) : 'Not available yet'}
          </ThemedText>
          <ThemedText tone="muted">Includes all your Marevo earnings.</ThemedText>
          <Button variant="secondary" icon="wallet" onPress={() => onOpen('MONEY')}>
            My money
          </Button>
        </Stack>
      </Card>
    </Section>
  );
}
