/*
 * Draws one line of goods and turns taps on it into changes of the shared list work. A quantity
 * goes from LineQuantity to work.choose, and a removal goes through a question on the page to
 * work.write. The line keeps no quantity of its own: it shows what the work reports, and its only
 * state is a measured width. Failures come back through the work under the line's item_id.
 */
import {
  AnswerAlert,
  Button,
  countOf,
  FittingText,
  InlineAlert,
  QuantityStepper,
  Row,
  Stack,
  ThemedText,
} from '@marevo/ui';
import { tradeUnitText } from '@marevo/ui/trade';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { removeFromCart, removeFromList } from '../api/calls/stockLists';
import type { WholesaleNavigation } from '../navigation/WholesaleScreen';
import { moneyText } from '../records/moneyText';
import type { StockList, StockListItem } from '../records/StockList';
import { GoodsPicture } from '../shared/GoodsPicture';
import { PageQuestion } from '../shared/PageQuestion';
import { lineNotice, quantityRange } from './readyToOrder';
import type { ListWork } from './useListWork';

interface StockLineProps {
  /**
   * Its is_cart decides which call removes the goods.
   */
  list: StockList;
  item: StockListItem;
  work: ListWork;
}

/** Goods in the cart or in a saved list, with their quantity to change. */
export function StockLine({ list, item, work }: StockLineProps) {
  const navigation = useNavigation<WholesaleNavigation>();
  // The price and the total are compared with null, so an amount of 0 is still shown. line_total
  // is also null after the server has taken a new quantity, until the lists are read again, and
  // the total then stays blank.
  const {
    item_id,
    wholesale_offer_id,
    name,
    trade_unit,
    units_per_trade_unit: pieces,
    buyer_unit_price,
    line_total,
  } = item;
  // The work holds one question string for all lines, so asking about another line closes the
  // question here.
  const isAsked = work.question === `remove ${item_id}`;
  const isChanging = work.isChanging(item);
  // The notice is worked out from the item as it was read, so during a change it would speak of
  // the old quantity.
  const notice = isChanging ? null : lineNotice(item);
  // Told in one place only: inside the question while that is open, otherwise as an alert under
  // the line.
  const failure = work.failureAt(item_id);
  // Measured only while the real total is shown. If that was 90 wide, the dots keep a minimum of
  // 90; measuring during a change would record the placeholder instead.
  const [totalWidth, setTotalWidth] = useState(0);

  // The place is the same one that quantity changes of this line use, so a removal clears an
  // earlier failure here before it starts.
  const remove = () =>
    work.write<unknown>({
      place: item_id,
      // The cart call names the goods by their offer and sends the quantity last read as the
      // expected one. The saved list call needs only the line's id.
      call: () =>
        list.is_cart
          ? removeFromCart(list.list_id, { wholesale_offer_id, expected_quantity: item.quantity })
          : removeFromList(list.list_id, item_id),
      // Used when the answer was lost: the removal counts as done once no list holds this line.
      isDone: (lists) => !lists.some(({ items }) => items.some((one) => one.item_id === item_id)),
      // Closes the question only after success. A refused removal leaves it open with the failure
      // in it, so the buyer can try again.
      onDone: () => work.setQuestion(),
    });

  return (
    <Stack gap={3} testID={`stock-line-${item_id}`}>
      <Row gap={3} align="flex-start">
        <GoodsPicture inWords uri={item.photo_url} size={72} />
        <View style={styles.words}>
          <ThemedText variant="subheading">{name}</ThemedText>
          <ThemedText>{`${work.quantityOf(item)} × ${tradeUnitText(trade_unit, 'unit')}`}</ThemedText>
          {pieces && <ThemedText variant="bodySmall" tone="muted">{`${countOf(pieces, 'item')} in each`}</ThemedText>}
          {buyer_unit_price != null && (
            <ThemedText variant="bodySmall" tone="muted">
              {`${moneyText(buyer_unit_price)} per ${tradeUnitText(trade_unit, 'unit')}${trade_unit && pieces ? ` of ${pieces}` : ''}`}
            </ThemedText>
          )}
        </View>
      </Row>
      <View style={styles.controls}>
        <View style={styles.quantity}>
          {work.isEditor && item.available && <LineQuantity list={list} item={item} work={work} />}
        </View>
        {/* With large letters, the total stands below the stepper. It keeps its width while it is unknown, so that
            no button moves. */}
        <View
          onLayout={({ nativeEvent }) => !isChanging && setTotalWidth(nativeEvent.layout.width)}
          style={[styles.total, isChanging && { minWidth: totalWidth }]}
        >
          <FittingText variant="heading" accessibilityRole="text">
            {isChanging ? '…' : line_total != null && moneyText(line_total)}
          </FittingText>
        </View>
      </View>
      {/* The notice and the failure come and go with the quantity. Above the stepper, they would move another button
          under the next tap. */}
      {notice && <InlineAlert tone="warning">{notice}</InlineAlert>}
      {failure && !isAsked && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
      {isAsked ? (
        <PageQuestion
          title="Remove these goods?"
          yes="Remove goods"
          no="Keep goods"
          variant="danger"
          disabled={!work.canChange}
          busy={work.running === item_id}
          failure={failure}
          onYes={remove}
          onNo={() => work.setQuestion()}
        />
      ) : (
        <Row wrap gap={2}>
          <Button
            size="sm"
            variant="secondary"
            accessibilityLabel={`See product: ${name}`}
            onPress={() => navigation.navigate('WholesaleOfferDetail', { offerId: wholesale_offer_id })}
          >
            See product
          </Button>
          {work.isEditor && (
            <Button
              size="sm"
              variant="secondary"
              icon="trash"
              accessibilityLabel={`Remove ${name}`}
              disabled={!work.canChange}
              onPress={() => work.setQuestion(`remove ${item_id}`)}
            >
              Remove
            </Button>
          )}
        </Row>
      )}
    </Stack>
  );
}

/**
 * Changes the quantity. If the shop doesn't sell the present one, the buyer can only choose the smallest that it sells.
 */
function LineQuantity({ list, item, work }: StockLineProps) {
  // With 12 in the list and a max of 5, a tap that asks for 11 chooses 5.
  const range = quantityRange(item);
  // If the list holds more than the shop has by now, one tap leads to what it has: each step in between would be
  // refused.
  const choose = (quantity: number) => work.choose(list, item, Math.min(quantity, range.max));
  // An empty range means that no quantity can be ordered. With a min of 10 and a max of 4, the
  // button for the minimum would otherwise choose 4, which is below it.
  const disabled = !work.canChoose || range.min > range.max;
  if (item.quantity_problem) {
    return (
      <Button size="sm" variant="secondary" disabled={disabled} onPress={() => choose(range.min)}>
        Use minimum
      </Button>
    );
  }
  // The value comes from the work, not from item.quantity, so a second tap counts on from the
  // first before the server has answered.
  return (
    <QuantityStepper
      {...range}
      value={work.quantityOf(item)}
      itemLabel={item.name}
      disabled={disabled}
      onChange={choose}
    />
  );
}

/**
 * When the controls wrap, the automatic left margin keeps the total at the right edge of its own
 * row.
 */
const styles = StyleSheet.create({
  words: { flex: 1, gap: 2 },
  controls: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  quantity: { flexGrow: 1, maxWidth: '100%', alignItems: 'flex-start' },
  total: { maxWidth: '100%', marginLeft: 'auto', alignItems: 'flex-end' },
});
