/*
 * Reads the shop's readiness for wholesale and lists each check beneath a coloured state. The
 * query waits until the buyer is known and carries the buyer's key, so that one buyer's result is
 * not shown to another. While it loads, nothing is drawn in its place.
 */
import { Badge, type BadgeTone, Card, codeWords, QueryState, Stack, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { myReadiness } from '../../api/calls/sellerShop';
import type { SellerReadiness } from '../../records/SellerProfile';
import { useBuyer } from '../../session/useBuyer';

/**
 * A state that is missing here falls back to the `alert` tone, so a new one from the server still
 * shows, with its code put into words.
 */
const TONES: Record<string, BadgeTone> = {
  READY_TO_TRADE: 'success',
  MISSING_SETUP: 'warning',
  PENDING_REVIEW: 'warning',
};

/** What a shop still misses before it can trade wholesale. */
export function ReadinessCard() {
  const { key, isKnown } = useBuyer();
  const query = useQuery({
    queryKey: ['wholesale-readiness', ...key],
    queryFn: myReadiness,
    enabled: isKnown,
    refetchOnMount: 'always',
  });
  return (
    <QueryState compact query={query} errorTitle="Couldn't load readiness" skeleton={null}>
      {({ state, checks }) => (
        <Card>
          <Stack gap={3}>
            <ThemedText variant="heading">Ready to trade</ThemedText>
            <Badge tone={TONES[state] ?? 'alert'}>{codeWords(state)}</Badge>
            {checks.map((check) => (
              <ThemedText key={check.key} tone="muted">
                {checkText(check)}
              </ThemedText>
            ))}
          </Stack>
        </Card>
      )}
    </QueryState>
  );
}

/**
 * A check that is done leaves out its action and whether it was required. An open one names both:
 * a required "Address" with the action "Add it" reads "Needed · Address - Add it".
 */
function checkText({ ok, required, label, action }: SellerReadiness['checks'][number]): string {
  if (ok) return `Done · ${label}`;
  return `${required ? 'Needed' : 'Recommended'} · ${label} - ${action}`;
}
