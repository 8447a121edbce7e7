import { Button, Card, formatDateTime, Row, Stack, ThemedText } from '@marevo/ui';
import { type FoodPickup, shownState } from '../../records/orders/orderRecord';
import { numbered, useOrderNumber } from '../../session/OrderNumbers';
import { orderStateText } from '../../texts/orderTexts';
import { goodsSummary } from '../boughtItem';
import { Outdated } from '../Outdated';
import { ON_THE_WAY, StateRow } from '../StateRow';
import { useMissingParts } from '../useMissingParts';
import { FoodEstimates } from './FoodEstimates';
import type { TrackedFoodLine } from './foodOrderView';
import { foodStatusText, saysMore } from './foodTexts';
import type { FoodOrder } from './useFoodOrder';

const CHECKING = 'Checking for the latest update. The status shown may be out of date.';
const OFFLINE = 'You are offline. This is the last known status.';

/** Where the food is, and when it should come. */
export function FoodProgressCard({ food }: { food: FoodOrder }) {
  const { record, stage, lines, isForCollection, isFresh, online } = food;
  const state = shownState(record);
  const number = useOrderNumber(food.orderId);
  const parts = useMissingParts(food.orderId, food.refresh);
  const notice = isFresh ? parts.notice : online ? CHECKING : OFFLINE;
  const { delivery_timing: timing, delivery_scheduled_for: wantedAt } = record.order;
  const restaurants = (record.food_restaurants ?? []).map(({ name }) => name).join(', ');
  const dishes = goodsSummary(record.purchased_items ?? []);
  const isThere = food.pickups.every(isWaiting);
  const several = lines.length > 0 ? 'Your order has several parts' : 'Checking your food order';
  return (
    <Card>
      <Stack gap={4}>
        <Stack gap={1}>
          <ThemedText variant="caption" tone="muted">
            {numbered(number, [restaurants || 'Your restaurant order', dishes].filter(Boolean).join(' · '))}
          </ThemedText>
          <StateRow
            orderId={food.orderId}
            text={stage ? foodStatusText(stage, isForCollection && isThere) : several}
            isOnTheWay={lines.some(isBrought)}
          />
          {stage && saysMore(stage, state) && <ThemedText>{orderStateText(state)}</ThemedText>}
          {food.isCollectionOver && <ThemedText>The time to collect it is over.</ThemedText>}
        </Stack>
        {!stage &&
          lines.map((one, index) => (
            <ThemedText key={one.line.order_line_id}>
              {`${partName(food, one, index)}: ${foodStatusText(one.stage, isFetched(one))}`}
            </ThemedText>
          ))}
        <FoodEstimates food={food} />
        {timing && timing !== 'ASAP' && wantedAt && (
          <ThemedText>{`Requested delivery: ${formatDateTime(wantedAt)}`}</ThemedText>
        )}
        <Row align="flex-start">
          <Button
            variant="secondary"
            size="sm"
            icon="refresh"
            loading={parts.isReadingOrder}
            disabled={!online || food.isReading}
            onPress={parts.readAgain}
          >
            Refresh status
          </Button>
          {notice && <Outdated text={notice} />}
        </Row>
      </Stack>
    </Card>
  );
}

/** Not food that is still on its way to the pickup point: a customer who went there now would find nothing. */
const isWaiting = ({ state }: FoodPickup) => state === 'READY';

const isBrought = ({ line, stage }: TrackedFoodLine) =>
  stage !== 'RECEIVED' && stage !== 'CLOSED' && ON_THE_WAY.has(line.fulfillmentGroup?.state ?? '');

const isFetched = ({ line, pickup }: TrackedFoodLine) =>
  pickup ? isWaiting(pickup) : line.fulfillmentGroup?.type === 'PICKUP';

function partName({ record }: FoodOrder, { line }: TrackedFoodLine, index: number): string {
  const items = (record.purchased_items ?? []).filter(({ order_line_id }) => order_line_id === line.order_line_id);
  return items.map(({ product_name }) => product_name || 'Food').join(', ') || `Part ${index + 1}`;
}
