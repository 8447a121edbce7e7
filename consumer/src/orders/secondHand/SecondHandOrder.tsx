import { Button, InlineAlert, Row, Screen, SectionBoundary } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { partsPurchaseTitle } from '../../cart/hasPartsPurchase';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { OrderPaymentDeliverySection } from '../../payments/orderSection/OrderPaymentDeliverySection';
import { numbered, useOrderNumbers } from '../../session/OrderNumbers';
import { orderNumberText } from '../../texts/orderTexts';
import type { OrderView } from '../detail/orderView';
import { OrderPaymentBadge } from '../OrderPaymentBadge';
import { Outdated } from '../Outdated';
import { OrderReturnsSection } from '../returns/OrderReturnsSection';
import { WaitingReturns } from '../returns/WaitingReturns';
import { SupportContact } from '../support/SupportContact';
import { useMissingParts } from '../useMissingParts';
import { CollectionCard } from './CollectionCard';
import { CollectionPin } from './CollectionPin';

/** An order of things bought from people. */
export function SecondHandOrder({ view }: { view: OrderView }) {
  const { record, orderId, items, failed, refresh, hasParts, partItemIds } = view;
  const navigation = useNavigation<ConsumerNavigation>();
  const { isReadingOrder, readAgain } = useMissingParts(orderId, refresh);
  const collection = record.c2c_collection ?? [];
  return (
    <Screen
      width="reading"
      title={hasParts ? partsPurchaseTitle(items, true) : 'Second-hand order'}
      subtitle={numbered(useOrderNumbers()[orderId], orderNumberText(orderId))}
      back={{ label: 'My orders', onPress: () => navigation.navigate('Orders') }}
    >
      <Row justify="space-between" wrap>
        {failed ? (
          <Outdated text="Could not refresh this order. Do not rely on an old collection status." />
        ) : (
          <OrderPaymentBadge record={record} />
        )}
        <Button variant="secondary" size="sm" icon="refresh" loading={isReadingOrder} onPress={readAgain}>
          Refresh
        </Button>
      </Row>
      <WaitingReturns orderId={orderId} />
      <SectionBoundary>
        <OrderPaymentDeliverySection orderId={orderId} personalSale />
      </SectionBoundary>
      {collection.map((entry) => (
        <CollectionCard key={entry.line_id} entry={entry} items={items} />
      ))}
      {collection.length === 0 && (
        <InlineAlert tone="warning">Collection details are not available yet. Refresh or contact Marevo.</InlineAlert>
      )}
      <CollectionPin view={view} />
      <SectionBoundary>
        <OrderReturnsSection orderId={orderId} personalSale partItemIds={partItemIds} />
      </SectionBoundary>
      <SupportContact orderId={orderId} onOpenCase={(caseId) => navigation.navigate('SupportCase', { caseId })} />
    </Screen>
  );
}
