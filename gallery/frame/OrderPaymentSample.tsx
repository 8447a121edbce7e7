import { AssistedAuthProvider, AuthProvider, NavigationContainer, paymentSummary } from '@marevo/consumer/parts';
import { QueryClient, QueryClientProvider, type QueryKey } from '@tanstack/react-query';
import { type ReactNode, useState } from 'react';
import { Sample } from './Sample';

interface OrderPaymentSampleProps {
  name: string;
  orderId: string;
  /** What differs from an order that nobody has paid yet; null if the server has not answered. */
  summary: Parameters<typeof paymentSummary>[0] | null;
  /** Further answers, each by the words of its key: "order-contact o1". */
  answers?: Record<string, unknown>;
  /** Further answers whose keys hold more than words. */
  keyedAnswers?: [key: QueryKey, answer: unknown][];
  /** Whether a customer shops alone; otherwise an agent shops for one. */
  own?: boolean;
  children: ReactNode;
}

const nothing = () => undefined;

/** An order whose payment stands still: nothing is read from a server. */
export function OrderPaymentSample({
  name,
  orderId,
  summary,
  answers = {},
  keyedAnswers = [],
  own,
  children,
}: OrderPaymentSampleProps) {
  const [queries] = useState(() => {
    const client = new QueryClient({
      defaultOptions: {
        queries: { enabled: false, staleTime: Number.POSITIVE_INFINITY, gcTime: Number.POSITIVE_INFINITY },
      },
    });
    if (summary) client.setQueryData(['order-payment', orderId], paymentSummary({ order_id: orderId, ...summary }));
    for (const [key, answer] of Object.entries(answers)) client.setQueryData(key.split(' '), answer);
    for (const [key, answer] of keyedAnswers) client.setQueryData(key, answer);
    return client;
  });
  return (
    <QueryClientProvider client={queries}>
      <Sample name={name}>
        <NavigationContainer documentTitle={{ enabled: false }}>
          {own ? (
            <AuthProvider onSessionChange={nothing}>{children}</AuthProvider>
          ) : (
            <AssistedAuthProvider customerId="customer-1" expiresAt="2099-01-01T00:00:00Z" onExit={nothing}>
              {children}
            </AssistedAuthProvider>
          )}
        </NavigationContainer>
      </Sample>
    </QueryClientProvider>
  );
}
