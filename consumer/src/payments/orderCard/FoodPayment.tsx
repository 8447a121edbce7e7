/*
 * Shows one order's payment card, from the first reading of its summary to the paid state.
 * FoodPayment calls useFoodPayment once and hands the resulting object to the header, the paid
 * part and the unpaid part, so the chosen method, the lock and the running action are the same for
 * them all. The summary decides the body: a muted line until the first one arrives, then either
 * the news and record of a paid order or the ways to pay an unpaid one. Taps go back through the
 * functions on that object, such as check, continueCard and setChanging.
 */
import {
  AnswerAlert,
  Button,
  Card,
  formatUgx,
  Icon,
  InlineAlert,
  IntoView,
  KeptLine,
  Row,
  Stack,
  TapShield,
  ThemedText,
  TOKENS,
} from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import { PaymentNews } from '../PaymentNews';
import { ConfirmedPaymentRecords } from '../receipts/ConfirmedPaymentRecords';
import { UnpaidNews } from '../UnpaidNews';
import { usePayAt } from '../usePayAt';
import { PaymentLinkActions } from './PaymentLinkActions';
import { PaymentRecord } from './PaymentRecord';
import { type FoodPaymentState, useFoodPayment } from './useFoodPayment';
import { usePaymentLink } from './usePaymentLink';
import { WaysToPay } from './WaysToPay';

/**
 * Leaving out onTrack does more than drop the button that opens the order: the paid part also
 * loses its hints for an assisted customer, and WaysToPay is told that the page is not there to
 * pay.
 */
interface FoodPaymentProps {
  orderId: string;
  /** Opens the order. */
  onTrack?: () => void;
  /** Whether the order is food from a restaurant, as on the page that follows a food order. */
  foodOrder?: boolean;
  /** The order has only codes, which wait on its page: nothing is handed over for a PIN. */
  isOnlyCodes?: boolean;
  /** Somebody has asked for another way to pay while a payment waits. */
  isChanging?: boolean;
}

/** Pays an order that was just placed, and follows the payment until it is confirmed. Key it by the order's id. */
export function FoodPayment({ orderId, onTrack, foodOrder = true, isOnlyCodes, isChanging }: FoodPaymentProps) {
  // isChanging only sets the starting state, so a later change of the prop has no effect. That
  // state, the chosen method and the other phone number live in the hook, which is why a new order
  // needs a new key: otherwise they would carry over to it.
  const payment = useFoodPayment(orderId, isChanging);
  const { summary, online, readFailed, readProblem, assisted } = payment;
  // A paid summary can stay on screen while offline or after a failed read. It then counts as last
  // known only: the news says "Last checked: payment confirmed." and ConfirmedPaymentRecords is
  // not mounted.
  const isConfirmed = summary?.paid === true && online && !readFailed;
  // A failed read doesn't hide what an earlier summary showed: the paid or unpaid part stays, with
  // the problem told below it. Without a summary, a failed read removes "Checking your payment…",
  // so that the card doesn't seem to be still loading.
  return (
    <IntoView {...payment.answerInView}>
      <Card>
        <Stack gap={4}>
          <Header payment={payment} foodOrder={foodOrder} isConfirmed={isConfirmed} />
          {payment.checkNotice && (
            <AnswerAlert tone="info" comesLate={payment.isCheckAnswered}>
              {payment.checkNotice}
            </AnswerAlert>
          )}
          {!summary && !readFailed && <ThemedText tone="muted">Checking your payment…</ThemedText>}
          {summary?.paid && (
            <>
              <Stack gap={1}>
                <PaymentNews
                  payment={payment}
                  text={isConfirmed ? 'Your payment is confirmed.' : 'Last checked: payment confirmed.'}
                />
                <ThemedText tone="muted">See your order for the next update.</ThemedText>
                {onTrack && assisted && (
                  <ThemedText>
                    {isOnlyCodes
                      ? 'Open it for the code or file that was bought.'
                      : 'Open it to write its PIN down for the customer.'}
                  </ThemedText>
                )}
                {onTrack && assisted && foodOrder && <ThemedText>It shows once the food is ready.</ThemedText>}
              </Stack>
              {onTrack && (
                <Button block size="lg" onPress={onTrack}>
                  See my order
                </Button>
              )}
              <PaymentRecord attempts={summary.attempts} />
              {isConfirmed && !assisted && <ConfirmedPaymentRecords key={orderId} orderId={orderId} />}
            </>
          )}
          {summary && !summary.paid && <Unpaid payment={payment} onTrack={onTrack} />}
          {payment.notice && <AnswerAlert tone="info">{payment.notice}</AnswerAlert>}
          {!online && <InlineAlert>You are offline. Connect to check your payment.</InlineAlert>}
          {readProblem && <InlineAlert tone="alert">{readProblem}</InlineAlert>}
          <ThemedText variant="caption" tone="muted">
            Pay only in Marevo.{!isOnlyCodes && ' Give your collection PIN only when you receive your order.'}
          </ThemedText>
        </Stack>
      </Card>
    </IntoView>
  );
}

interface HeaderProps {
  payment: FoodPaymentState;
  foodOrder: boolean;
  /**
   * Stricter than summary.paid, which also holds for a last known state: the title says "Paid"
   * only with this, while the icon, the amount and the missing check button go by summary.paid.
   */
  isConfirmed: boolean;
}

/** Nothing that comes and goes stands above "Check payment": people tap it again and again while they wait. */
function Header({ payment, foodOrder, isConfirmed }: HeaderProps) {
  const { summary, waiting, running } = payment;
  const toPay = foodOrder ? 'Pay for your food' : 'Pay for your order';
  // The first match wins: a paid order gets the check mark even if waiting is also true, a waiting
  // one the clock, and everything else, including a summary that is not there yet, the wallet.
  const icon = (summary?.paid && 'check-circle') || (waiting && 'clock') || 'wallet';
  // A paid order shows its order_total, an unpaid one its amount_due, which is also the amount
  // that pay sends. The check button turns primary when the outcome is unclear, since paying is
  // disabled then and checking is the way on.
  return (
    <Stack gap={1}>
      <Row gap={3}>
        <Icon name={icon} size={26} />
        <ThemedText variant="heading" style={styles.title}>
          {(isConfirmed && 'Paid') || (waiting && 'Waiting for payment') || toPay}
        </ThemedText>
      </Row>
      <Row gap={3} wrap style={styles.checked}>
        <View style={styles.amount}>
          <ThemedText variant="title" accessibilityRole="text">
            {summary && formatUgx(summary.paid ? summary.order_total : summary.amount_due)}
          </ThemedText>
          <KeptLine small>{payment.checked}</KeptLine>
        </View>
        {!summary?.paid && (
          <Button
            size="sm"
            variant={payment.isUnclear ? 'primary' : 'secondary'}
            loading={running === 'check'}
            disabled={!payment.canCheck}
            accessibilityLabel="Check payment status"
            onPress={() => void payment.check()}
            style={styles.check}
          >
            {running === 'check' ? 'Checking…' : 'Check payment'}
          </Button>
        )}
      </Row>
    </Stack>
  );
}

interface UnpaidProps extends Pick<FoodPaymentProps, 'onTrack'> {
  payment: FoodPaymentState;
}

function Unpaid({ payment, onTrack }: UnpaidProps) {
  const { summary, assisted, waiting, cardWaiting, locked, isChanging, setChanging } = payment;
  // Held here because two parts use the one link: WaysToPay creates it, PaymentLinkActions shares
  // or cancels it. Once the order is paid, Unpaid unmounts and the hook's state goes with it.
  const link = usePaymentLink(payment);
  const payAt = usePayAt(payment.takesPayment);
  return (
    <Stack gap={4}>
      <UnpaidNews payment={payment} />
      {waiting && (
        <InlineAlert tone="warning">
          {cardWaiting
            ? 'Check your secure card payment. Do not start another payment.'
            : 'Approve the request on the paying phone if prompted. Do not send money separately.'}
        </InlineAlert>
      )}
      {summary?.blocked_reason === 'ORDER_NOT_PAYABLE' && (
        <ThemedText>This order cannot be paid now. Check its status before placing another order.</ThemedText>
      )}
      {!assisted && waiting && cardWaiting && (
        <Button block disabled={locked} onPress={() => void payment.continueCard()}>
          Continue card payment
        </Button>
      )}
      {waiting && summary?.can_change_method && (
        <Button
          block
          variant="secondary"
          disabled={locked}
          expanded={isChanging}
          onPress={() => setChanging(!isChanging)}
        >
          {isChanging ? 'Keep waiting' : 'Change how I pay'}
        </Button>
      )}
      {payment.takesPayment && (
        <IntoView on={payAt} forPayment>
          <WaysToPay payment={payment} isPageToPay={onTrack !== undefined} onAskSomebody={link.create} />
          {isChanging && <TapShield />}
        </IntoView>
      )}
      {summary?.payment_request?.status === 'OPEN' && (
        <PaymentLinkActions link={link} disabled={locked} isPaying={waiting || payment.isUnclear} />
      )}
      {onTrack && (
        <Button block variant="secondary" onPress={onTrack}>
          Open my order
        </Button>
      )}
    </Stack>
  );
}

/**
 * The amount grows into the room beside the button but never past the row's width, so long text
 * breaks instead of running out of the card.
 */
const styles = StyleSheet.create({
  title: { flex: 1 },
  // As high as with its button, so that nothing moves when the button goes.
  checked: { minHeight: TOKENS.touchTarget },
  amount: { flexGrow: 1, maxWidth: '100%' },
  // Near what is told below: both have to be in view on a small phone.
  check: { alignSelf: 'flex-end' },
});
