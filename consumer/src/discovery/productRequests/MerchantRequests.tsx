/*
 * Puts the form for a new request above the list of earlier ones. Both halves share a single set
 * of actions, so a message or a running action is known to the form and to the cards alike. The
 * list is fetched again on a timer while an answer may still come, and the form keeps its own
 * state in a separate component.
 */
import { QueryState, Section, Skeleton, Stack, ThemedText, TOKENS } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { discoveryRouteKey } from '../../search/discoveryRouteKey';
import { useCustomerForm } from '../../shared/useCustomerForm';
import { NewRequestCard } from './NewRequestCard';
import { productRequestsQuery } from './productRequestQueries';
import { RequestCard } from './RequestCard';
import { EMPTY_REQUEST } from './requestForm';
import { type RequestActions, useRequestActions } from './useRequestActions';

const POLL_MS = 15_000;

interface MerchantRequestsProps {
  productName?: string;
  categoryId?: string;
}

/** Asks the shops for a product, and shows what they offer. */
export function MerchantRequests({ productName = '', categoryId = '' }: MerchantRequestsProps) {
  const isInFront = useIsFocused();
  // The interval is 15 seconds while the screen has focus and some request can be cancelled or is
  // MATCHING. Otherwise the expression is false, or undefined before the first load, and the timer
  // stops. A list with nothing but cancelled requests is therefore not polled.
  const requests = useQuery({
    ...productRequestsQuery,
    // A shop may answer at any time.
    refetchInterval: ({ state: { data } }) =>
      isInFront && data?.requests.some(({ status, can_cancel }) => can_cancel || status === 'MATCHING') && POLL_MS,
  });
  // Called once here and passed down: a call in each card would give each its own message and busy
  // state.
  const actions = useRequestActions();
  return (
    <Stack>
      <ThemedText variant="bodySmall" tone="muted">
        A request is not an order and does not guarantee the product will be found. You pay only if you accept an offer
        and check out.
      </ThemedText>
      <NewRequest productName={productName} categoryId={categoryId} actions={actions} />
      <Section title="Your requests">
        <QueryState
          query={requests}
          skeleton={<Skeleton height={80} radius={TOKENS.radius.lg} />}
          compact
          errorTitle="Could not load your requests."
          isEmpty={({ requests }) => requests.length === 0}
          empty={{ icon: 'store', title: 'No product requests yet.' }}
        >
          {({ requests }) => (
            <Stack>
              {requests.map((request) => (
                <RequestCard key={request.request_id} request={request} actions={actions} />
              ))}
            </Stack>
          )}
        </QueryState>
      </Section>
    </Stack>
  );
}

/** A component of its own, so that typing does not draw the list of requests again. */
function NewRequest({
  productName,
  categoryId,
  actions,
}: Required<MerchantRequestsProps> & { actions: RequestActions }) {
  // The props count just for the first render. After a successful send, start becomes
  // EMPTY_REQUEST, although the props still name the search.
  const [start, setStart] = useState({ ...EMPTY_REQUEST, productName, categoryId });
  // The form's name is built from the props and not from start, so it stays the same after a send,
  // and another search gets another name.
  const form = useCustomerForm(`product request ${discoveryRouteKey(productName, categoryId)}`, start);
  return (
    <NewRequestCard
      form={form.values}
      onChange={form.change}
      sending={actions.sending}
      said={actions.said}
      // The next request starts empty: it is not about the search that led here.
      onSend={() => actions.send(form, () => setStart(EMPTY_REQUEST))}
    />
  );
}
