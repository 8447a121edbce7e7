import {
  AnswerAlert,
  Button,
  Card,
  CountInput,
  countOf,
  errorMessage,
  failureOf,
  formatUgx,
  LoadError,
  Row,
  Stack,
  ThemedText,
  typedAmount,
  typedCount,
} from '@marevo/ui';
import { isOutcomeUnclear } from '@marevo/ui/writes';
import { setCartPoints } from '../../api/calls/cart';
import { serverMessage } from '../../api/serverMessage';
import type { CartPricing } from '../../records/checkout/cartPricing';
import { usablePoints } from '../pricing/discounts';
import { useCartPriceChange } from '../pricing/useCartPriceChange';
import { useTypedDiscounts } from '../pricing/useTypedDiscounts';

interface PointsBoxProps {
  pricing?: CartPricing;
  /** The key of the cart that the pricing is for. */
  cartKey: string;
  /** The read that the pricing comes from. */
  read?: Parameters<typeof failureOf>[0] & { isError: boolean };
}

/** Spends reward points on the cart. */
export function PointsBox({ pricing, cartKey, read }: PointsBoxProps) {
  const { values, change: type } = useTypedDiscounts();
  const { running, busy, problem, change } = useCartPriceChange(cartKey);
  const rewards = usablePoints(pricing);
  // Without this error, a customer who wants to pay with points would pay more, and not know why.
  if (!pricing && read?.isError)
    return <LoadError compact {...failureOf(read)} title="Could not load Marevo Points." />;
  if (!rewards) return null;
  const { points_name, balance, max_points, applied_points, discount_amount, message } = rewards;

  const typed = pointsOf(values.points);
  const button = (label: string, points: number, isClosed = false) => (
    <Button
      variant="secondary"
      loading={running === label}
      disabled={isClosed || busy}
      onPress={() =>
        void change(label, {
          send: async () => {
            await setCartPoints(points);
            return undefined;
          },
          isDone: ({ rewards: now }) => now?.applied_points === Math.min(points, now?.max_points ?? 0),
          problemOf: (error) =>
            isOutcomeUnclear(error) ? errorMessage(error) : serverMessage(error, 'That did not work. Try again.'),
          onDone: () => type({ points: '' }),
        })
      }
    >
      {label}
    </Button>
  );

  return (
    <Card>
      <Stack gap={3}>
        <Stack gap={1}>
          <ThemedText variant="subheading">{points_name}</ThemedText>
          <ThemedText>{`You have ${countOf(balance, 'point')}. This order can use up to ${max_points}.`}</ThemedText>
          {applied_points > 0 && (
            <ThemedText>{`${countOf(applied_points, 'point')} used: -${formatUgx(discount_amount)}`}</ThemedText>
          )}
          {message && <ThemedText>{message}</ThemedText>}
          <ThemedText variant="caption" tone="muted">
            Points lower the price of eligible items only, never the delivery fee. Points are not exchanged for cash.
          </ThemedText>
        </Stack>
        <CountInput label="Points to use" value={values.points} onChangeText={(points) => type({ points })} />
        <Row wrap>
          {button('Use points', typed, typed === 0)}
          {button('Use the most', max_points)}
          {applied_points > 0 && button('Do not use points', 0)}
        </Row>
        {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
      </Stack>
    </Card>
  );
}

/** The whole points that were typed; 0 for anything that is not a number above zero. */
function pointsOf(typed: string): number {
  const points = Math.trunc(Number(typedCount(typed) ?? typedAmount(typed, { cents: true })));
  return Number.isSafeInteger(points) && points > 0 ? points : 0;
}
