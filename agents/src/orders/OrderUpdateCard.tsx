/*
 * Draws the news of one order as a row that can be tapped, with a call button below it if the
 * phone number can be dialled. The wording comes from `orderNews`, while the raw payment and order
 * states go to the badges, which choose their tone by them. The card keeps no state: a tap hands
 * the update to `onOpen`, and the parent answers through `isOpening` and `disabled`.
 */
import { links } from '@marevo/device';
import { Button, ListGroup, ListRow, Row, Stack, ThemedText, TOKENS } from '@marevo/ui';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { isDiallable } from '../shared/isDiallable';
import { type OrderUpdate, orderNews } from './orderUpdate';
import { StateBadge } from './StateBadge';

interface OrderUpdateCardProps {
  /**
   * `memo` compares by reference, so an order without news must stay the same object from read to
   * read, as React Query's structural sharing sees to by default.
   */
  update: OrderUpdate;
  onOpen: (update: OrderUpdate) => void;
  isOpening: boolean;
  /**
   * True while another order opens. With `o1` opening, the card of `o1` has `isOpening` and that
   * of `o2` is disabled; the call button heeds neither.
   */
  disabled: boolean;
}

/** Memoised: the orders are read every half minute, and most have no news. */
export const OrderUpdateCard = memo(({ update, onOpen, isOpening, disabled }: OrderUpdateCardProps) => {
  const { customer_name, order_number, phone } = update;
  const { changed, payment, state, details } = orderNews(update);
  const line = isOpening ? 'Opening the order…' : changed;
  // The call button stands outside the `ListRow`, so that pressing it does not also open the
  // order. If dialling fails, nothing is reported, but the number can still be read on the button.
  return (
    <ListGroup>
      <ListRow
        title={<ThemedText variant="subheading">{`${customer_name} · ${order_number}`}</ThemedText>}
        subtitle={
          <Stack gap={2} style={styles.news}>
            {line && <ThemedText variant="bodySmall">{line}</ThemedText>}
            <Row wrap gap={2}>
              <StateBadge state={update.payment} text={payment} />
              <StateBadge state={update.state} text={state} />
            </Row>
            {details !== '' && <ThemedText variant="bodySmall">{details}</ThemedText>}
          </Stack>
        }
        disabled={disabled}
        onPress={() => onOpen(update)}
      />
      {phone && isDiallable(phone) && (
        <View style={styles.call}>
          <Button
            variant="secondary"
            size="sm"
            icon="phone"
            onPress={() => void links.dial(phone).catch(() => undefined)}
          >
            {`Call ${phone}`}
          </Button>
        </View>
      )}
    </ListGroup>
  );
});

const styles = StyleSheet.create({
  news: { paddingTop: TOKENS.space[1] },
  // In line with the row above.
  call: { paddingVertical: TOKENS.space[2], paddingHorizontal: TOKENS.space[4] },
});
