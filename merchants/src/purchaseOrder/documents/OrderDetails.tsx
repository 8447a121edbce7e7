import { Button, Card, codeWords, formatDate, Stack, ThemedText } from '@marevo/ui';
import type { ReactNode } from 'react';
import type { WholesalePurchaseOrder } from '../../records/PurchaseOrder';
import { InvoiceCard } from './InvoiceCard';

interface OrderDetailsProps {
  order: WholesalePurchaseOrder;
  isOpen: boolean;
  onToggle: () => void;
  /** Between the invoice and the history. */
  children?: ReactNode;
}

/** What is rarely needed, behind a button: the papers of an order, and what happened to it. */
export const OrderDetails = ({ order, isOpen, onToggle, children }: OrderDetailsProps) => (
  <>
    <Button block variant="secondary" icon="document" expanded={isOpen} onPress={onToggle}>
      {isOpen ? 'Hide order details' : 'Order details and invoice'}
    </Button>
    {isOpen && order.invoice && <InvoiceCard invoice={order.invoice} />}
    {isOpen && children}
    {isOpen && <History events={order.history} />}
  </>
);

const History = ({ events }: { events: WholesalePurchaseOrder['history'] }) => (
  <Card>
    <Stack gap={2}>
      <ThemedText variant="heading">History</ThemedText>
      {events.map(({ at, action, note }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: events are only ever added at the end
        <ThemedText key={index} variant="bodySmall" tone="muted">
          {[formatDate(at), codeWords(action), note].filter(Boolean).join(' · ')}
        </ThemedText>
      ))}
    </Stack>
  </Card>
);
