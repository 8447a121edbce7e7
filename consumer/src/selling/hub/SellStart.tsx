/*
 * Shows a newcomer either the steps, the fee, the terms and the button to accept them, or a notice
 * that selling is not open, depending on `selling_open`. Accepting runs through the `terms` passed
 * in: this screen shows their progress and failure and holds no state of its own. In an assisted
 * session it also reads the customer's payouts, warns when no payout account is known, and holds
 * the button back until that read has ended.
 */
import { AnswerAlert, Button, Card, InlineAlert, Screen, Stack, ThemedText, useNetworkStatus } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import type { SellingAvailability } from '../../api/calls/sellerHub';
import { getAssistedPayouts } from '../../api/calls/sellerSales';
import { isAssistedCommerce } from '../../api/clientSession';
import { RestrictedSelling } from './RestrictedSelling';
import { SellingTermsText } from './SellingTermsText';
import type { SellingTermsWork } from './useSellingTerms';

interface SellStartProps {
  title: string;
  acceptLabel: string;
  availability: SellingAvailability;
  terms: SellingTermsWork;
}

/**
 * Each text is also its own React key, so no two steps may read the same.
 */
const STEPS = [
  '1. Add your item and photos.',
  '2. When it sells, take it to your chosen pickup point.',
  '3. Get paid after the buyer collects and the return period ends.',
];

/** How selling works, and its terms, for a customer who has not sold anything yet. */
export function SellStart({ title, acceptLabel, availability, terms }: SellStartProps) {
  // Decides only about the offline notice. The button learns of a lost connection through
  // `terms.canAccept`.
  const { online } = useNetworkStatus();
  // The fee may be absent, which `percent == null` covers for null and undefined alike. A fee of 0
  // is still stated, as "Marevo keeps 0%".
  const { account_selling_restricted, selling_open, platform_fee_percent: percent, reason } = availability;
  const isAssisted = isAssistedCommerce();
  // Without retries, one failed read ends the wait for the button.
  const payouts = useQuery({
    queryKey: ['assisted-payouts'],
    queryFn: getAssistedPayouts,
    enabled: isAssisted && selling_open === true,
    retry: false,
  });
  // A disabled query without data stays pending, so without `isAssisted` here the button would
  // never be enabled for customers who act for themselves. After a failed read this is false and
  // `data` is undefined: the notice appears, and the button depends on the terms alone.
  const isAccountUnread = isAssisted && payouts.isPending;
  return (
    <Screen title={title} width="reading" testID="c2c-start">
      {account_selling_restricted && <RestrictedSelling text="Your account cannot start selling right now." />}
      {isAssisted && selling_open && !isAccountUnread && !payouts.data?.payoutAccount && (
        <InlineAlert tone="warning" title="Marevo needs a number to send the money to">
          If there is none yet, the customer adds one in their own Marevo app: "More", "Referral history". For that,
          they need an email address: Marevo sends a code there.
        </InlineAlert>
      )}
      {selling_open ? (
        <Card>
          <Stack gap={3}>
            <ThemedText variant="heading">Sell things you own</ThemedText>
            <ThemedText>Use your existing Marevo account. Listing is free.</ThemedText>
            {STEPS.map((step) => (
              <ThemedText key={step}>{step}</ThemedText>
            ))}
            <ThemedText>
              {percent == null
                ? 'The sale fee will be shown before you list.'
                : `Marevo keeps ${percent}% of the item price when it sells.`}
            </ThemedText>
            <ThemedText>Keep payment and messages inside Marevo.</ThemedText>
            <SellingTermsText work={terms} />
            {!online && <InlineAlert>Connect to the internet to start selling.</InlineAlert>}
            {terms.failure && <AnswerAlert tone="alert">{terms.failure}</AnswerAlert>}
            <Button
              size="lg"
              block
              loading={terms.accepting}
              // The notice above may still come, and would push the button away from under the finger.
              disabled={!terms.canAccept || isAccountUnread}
              onPress={terms.accept}
              testID="c2c-accept-start"
            >
              {acceptLabel}
            </Button>
          </Stack>
        </Card>
      ) : (
        <InlineAlert tone="warning" title="Coming soon">
          {reason || 'Selling your own items is not open yet.'}
        </InlineAlert>
      )}
    </Screen>
  );
}
