/*
 * Reads the instalment purchases of a customer page by page and draws a card for each while the
 * answer is current. A cancellation or a checked payment in a card calls readAgain, and during
 * that read a short panel takes the place of the cards. The page stack and the message about a
 * cancellation are held here, so both outlast the cards. Nothing is drawn while the screen is out
 * of focus or the first page has no purchases.
 */
import { AnswerAlert, Button, Card, InlineAlert, Stack, ThemedText, useNetworkStatus } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { keepPreviousData, useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { instalmentPurchases } from '../../api/calls/instalments';
import { PurchaseCard } from './PurchaseCard';
import { purchaseRules } from './purchaseRules';
import { usePageStack } from './usePageStack';

export interface PurchaseWays {
  onOrder: (orderId: string) => void;
  onHelp: () => void;
}

/** The purchases of a customer. Each read hides their cards: people may act only on what the server says now. */
export function PurchaseList({ scope, ...ways }: PurchaseWays & { scope: string }) {
  const queries = useQueryClient();
  const { online } = useNetworkStatus();
  const isInFront = useIsFocused();
  const pages = usePageStack();
  // Kept here, as the cards are drawn anew after each read.
  const [problem, setProblem] = useState<{ purchaseId: string; text: string }>();
  // With staleTime and gcTime at 0, a former answer is neither taken as fresh nor kept once
  // unused. While another page loads, keepPreviousData leaves the old page in data, so a page that
  // is still loading is not mistaken for an empty one.
  const { data, isSuccess, isFetching, refetch } = useQuery({
    queryKey: ['instalment-purchases', scope, pages.cursor],
    queryFn: () => instalmentPurchases(scope, pages.cursor),
    enabled: online && isInFront,
    placeholderData: keepPreviousData,
    retry: false,
    staleTime: 0,
    gcTime: 0,
  });
  // The key stops before the cursor, so it matches the pages of this scope whichever one is open.
  const readAgain = () => void queries.invalidateQueries({ queryKey: ['instalment-purchases', scope] });

  // Missing data counts as empty here, so a first read shows nothing until it has succeeded. Later
  // pages go on even when empty, because the button back must remain.
  if (!isInFront || (pages.isFirst && !data?.purchases.length)) return null;
  // If the purchase can't be cancelled any more, it was cancelled after all, and the problem is over.
  const isOpen = data?.purchases.some((one) => one.id === problem?.purchaseId && purchaseRules(one).canCancel);
  // Data kept from the previous page also counts as a success, so isSuccess alone would show old
  // cards with live buttons. isFetching rules that out.
  const isCurrent = online && isSuccess && !isFetching;
  return (
    <Stack gap={4}>
      {problem && isOpen && <AnswerAlert tone="warning">{problem.text}</AnswerAlert>}
      {isCurrent ? (
        <>
          <ThemedText variant="heading">Pay bit by bit</ThemedText>
          <InlineAlert tone="warning">
            You can see and check your existing payments. New payments are not available right now. Ask Marevo Support
            for help.
          </InlineAlert>
          <Button block variant="secondary" onPress={readAgain}>
            Check payments
          </Button>
          {data.purchases.map((purchase) => (
            <PurchaseCard
              key={purchase.id}
              scope={scope}
              purchase={purchase}
              onChanged={readAgain}
              onCancelled={(text) => setProblem(text === undefined ? undefined : { purchaseId: purchase.id, text })}
              {...ways}
            />
          ))}
          {data.next && <PageButton label="More purchases" onPress={() => data.next && pages.open(data.next)} />}
        </>
      ) : (
        <Card>
          <Stack gap={3}>
            <ThemedText variant="subheading">Pay bit by bit</ThemedText>
            <ThemedText>Connect and refresh to see your current payments.</ThemedText>
            <Button variant="secondary" disabled={!online} loading={isFetching} onPress={() => void refetch()}>
              Check payments
            </Button>
          </Stack>
        </Card>
      )}
      {/* Shown even if this page could not be read, so that the customer can go back. */}
      {!pages.isFirst && !isFetching && <PageButton label="Previous purchases" onPress={pages.goBack} />}
    </Stack>
  );
}

const PageButton = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Button variant="secondary" onPress={onPress}>
    {label}
  </Button>
);
