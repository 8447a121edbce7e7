import { Button, Card, formatDateTime, paymentStatusKind, Screen, SectionBoundary, Stack, useIsWide } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { Fragment, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isAssistedCommerce } from '../../api/clientSession';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { isRouteOpen } from '../../session/isRouteOpen';
import { numbered, useOrderNumber } from '../../session/OrderNumbers';
import { joined } from '../../texts/joined';
import { orderNumberText } from '../../texts/orderTexts';
import { goodsSummary } from '../boughtItem';
import { HelpNotes } from '../help/HelpNotes';
import { OrderProblems } from '../lines/OrderProblems';
import { RefundsCard } from '../lines/RefundsCard';
import { useOrderActions } from '../lines/useOrderActions';
import { useAsksReroute } from '../logistics/useAsksReroute';
import { hasGoodsToCome, isOnlyCodes, isWorkAwaited, nonPhysicalQuery } from '../nonPhysical/nonPhysicalItems';
import { OrderNonPhysical0161 } from '../nonPhysical/OrderNonPhysical0161';
import { PinBlock } from '../pin/PinBlock';
import { PrescriptionPhotos } from '../prescription/PrescriptionPhotos';
import { MerchantCancellations } from '../privacy/MerchantCancellations';
import { ReturnInstead } from '../returns/ReturnInstead';
import { WaitingReturns } from '../returns/WaitingReturns';
import { SupportContact } from '../support/SupportContact';
import { MerchantNotices } from '../trust/MerchantNotices';
import { ReportNotes } from '../trust/ReportNotes';
import { BelowTheFold } from './BelowTheFold';
import { BoughtItems } from './BoughtItems';
import { MoreOrderDetails } from './MoreOrderDetails';
import { NextStepSection } from './NextStepSection';
import { firstStep, stepAfter } from './nextStep';
import { OrderSections } from './OrderSections';
import { OrderStatusCard } from './OrderStatusCard';
import type { OrderView } from './orderView';
import { PaymentAndDeliveryCard } from './PaymentAndDeliveryCard';
import { useAskAboutOrder } from './useAskAboutOrder';

/** An order of goods from shops. */
export function OrdinaryOrder({ view: read }: { view: OrderView }) {
  // Not read here: the part that shows it reads it. A repair that is still to come needs the PIN, although its part may
  // count as done together with goods that came earlier.
  const { data: bought, isFetched } = useQuery({ ...nonPhysicalQuery(read.orderId), enabled: false });
  const view = { ...read, needsPin: read.needsPin || (!read.isClosed && isWorkAwaited(bought)) };
  const { orderId, record, hasHealth, isHealthOnly, isFarm, pin, needsPin } = view;
  // Nobody asks for the PIN of codes alone, such as airtime, and people would write it down in place of the code. So it
  // shows once it is known that something else was bought, or if that can't be read.
  const isCodes = isOnlyCodes(record, bought);
  const showsPin = !isCodes && (isFetched || hasGoodsToCome(record));
  const navigation = useNavigation<ConsumerNavigation>();
  const actions = useOrderActions(view);
  const ask = useAskAboutOrder(orderId);
  const number = useOrderNumber(orderId);
  const isWide = useIsWide();
  const [step, setStep] = useState(() => firstStep(view));
  const newStep = stepAfter(view, { step, asksReroute: useAsksReroute(orderId) });
  if (newStep !== step) setStep(newStep);
  const openCase = (caseId: string) => navigation.navigate('SupportCase', { caseId });
  const how = record.order.fulfillment_type === 'DELIVERY' ? 'Delivery' : 'Pickup';

  const status = (
    <Fragment key="status">
      <OrderStatusCard view={view} actions={actions} />
      <SectionBoundary>
        <WaitingReturns orderId={orderId} />
        <ReportNotes orderId={orderId} />
        {needsPin && <HelpNotes orderId={orderId} />}
      </SectionBoundary>
    </Fragment>
  );
  // Good to know, but nothing to do: at the handover, the customer must find the PIN above it.
  const news = (
    <SectionBoundary key="news">
      <MerchantNotices orderId={orderId} />
      <MerchantCancellations orderId={orderId} record={record} />
    </SectionBoundary>
  );
  const refunds = <RefundsCard view={view} refunds={actions.cancellations.refunds} />;
  const isOver = step === 'again';
  const next = (
    <Fragment key="next">
      {/* Customers who get money back ask for that before they buy again. */}
      {isOver && refunds}
      <NextStepSection orderId={orderId} step={step} />
    </Fragment>
  );
  const healthHelp = hasHealth && (
    <SupportContact
      key="help"
      orderId={orderId}
      buttonLabel="I need help"
      quickOrderHelp
      forBadGoods={<ReturnInstead orderId={orderId} />}
      onOpenCase={openCase}
    />
  );
  const prescription = <PrescriptionPhotos key="prescription" orderId={orderId} />;
  const pinBlock = isCodes
    ? // Who has cancelled without paying gets no code.
      (!view.isClosed || bought?.paid || paymentStatusKind(record.payment?.state) === 'PAID') && (
        <Card key="codes">
          <SectionBoundary>
            <OrderNonPhysical0161 orderId={orderId} />
          </SectionBoundary>
        </Card>
      )
    : showsPin && <PinBlock key="pin" view={view} />;
  // A customer at the pickup point knows where it is. Who opens a finished order comes for its code, or for the PIN of
  // a repair that is still to come.
  const isPinFirst = step === 'collect' || (isOver && (isCodes ? !view.isOffTrack : needsPin));
  const side = (
    <Fragment key="side">
      {!isOver && refunds}
      <OrderProblems view={view} actions={actions} />
      {/* If the PIN is missing, its card has this help already, and for agents only help with the handover. */}
      {!hasHealth && (isAssistedCommerce() || pin !== null || !needsPin || !showsPin) && (
        <SupportContact
          orderId={orderId}
          quickOrderHelp
          forBadGoods={<ReturnInstead orderId={orderId} />}
          onOpenCase={openCase}
        />
      )}
    </Fragment>
  );
  const payment = <PaymentAndDeliveryCard key="payment" view={view} actions={actions} />;
  const items = <BoughtItems key="items" view={view} actions={actions} />;
  const sections = <OrderSections key="sections" orderId={orderId} step={step} />;

  return (
    <Screen
      title={orderNumberText(orderId)}
      subtitle={joined(
        [numbered(number, `${how} · placed ${formatDateTime(record.order.created_at)}`), goodsSummary(view.items)],
        '\n',
      )}
      back={{ label: 'My orders', onPress: () => navigation.navigate('Orders') }}
      meta={
        isRouteOpen('ContextChat') && (
          <Button
            variant="secondary"
            size="sm"
            icon="assistant"
            accessibilityLabel="Ask about this order"
            loading={ask.busy}
            onPress={ask.open}
          >
            {isWide && 'Ask about this order'}
          </Button>
        )
      }
    >
      {!hasHealth && prescription}
      {isWide ? (
        <View style={styles.columns}>
          <Stack gap={5} style={styles.main}>
            {status}
            {next}
            {news}
            {healthHelp}
            {hasHealth && prescription}
            {isHealthOnly || isFarm ? [items, sections] : [sections, items]}
          </Stack>
          <Stack gap={5} style={styles.side}>
            {pinBlock}
            {payment}
            {side}
          </Stack>
        </View>
      ) : (
        <Stack gap={5}>
          {status}
          {isPinFirst && pinBlock}
          {next}
          {!isPinFirst && pinBlock}
          {news}
          {healthHelp}
          {hasHealth && prescription}
          {side}
          {payment}
          <BelowTheFold>
            {items}
            {sections}
          </BelowTheFold>
        </Stack>
      )}
      <BelowTheFold>
        <MoreOrderDetails view={view} step={step} />
      </BelowTheFold>
    </Screen>
  );
}

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', alignItems: 'flex-start', gap: 24 },
  main: { flex: 1 },
  side: { width: 380 },
});
