/*
 * Draws the card for one shop in the cart: its name, a link to its store, a note on separate
 * delivery, and its lines in a long list. `StoreCart` groups the items and passes the same
 * `contents`, `changes` and `editor` to each card. For a row, this code turns them into plain
 * values such as `disabled` and `busy`, which the memoised `StoreLine` can compare. What is being
 * typed goes only to the line that `editor.editing` names, so a keystroke leaves the props of the
 * other lines as they were in this respect.
 */
import { Card, Divider, Icon, LongList, Row, Stack, ThemedText } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import type { CartItem } from '../../api/calls/cart';
import { VisitStoreLink } from '../../shared/VisitStoreLink';
import type { CartContents } from '../changes/cartContents';
import type { CartChanges } from '../changes/useCartChanges';
import type { QuantityEditor } from './BuildQuantity';
import { StoreLine } from './StoreLine';

interface StoreCardProps {
  /**
   * The merchant's id, or the id of the cart line where it has none, as `cartStores` builds it.
   */
  storeKey: string;
  /**
   * Never empty by its type, so the first line can be read for the shop's name without a check.
   */
  lines: readonly [CartItem, ...CartItem[]];
  /** Other shops send parts of the order too. */
  isApart: boolean;
  contents: CartContents;
  /**
   * `busy` reaches the lines only when the cart has parts or a build. In other carts they get a
   * constant false and need not be drawn again for it.
   */
  changes: CartChanges;
  editor: QuantityEditor;
  /** The quantity that is being typed for one of the lines. */
  typed?: string;
}

/** What one shop sends. */
export function StoreCard({ storeKey, lines, isApart, contents, changes, editor, typed }: StoreCardProps) {
  // The first line speaks for the shop: names on later lines are not compared with it.
  const name = lines[0].merchantBusinessName;
  // One line without `motors_purchase` is enough for the link. A shop with a motors line and a bag
  // of rice gets it, a shop with motors lines alone does not.
  const hasStore = lines.some(({ motors_purchase }) => !motors_purchase);
  return (
    <Card testID={`cart-merchant-${storeKey}`}>
      <Stack gap={4}>
        <View>
          <Row gap={2}>
            <Icon name="store" size={20} />
            <ThemedText variant="heading" style={styles.name}>
              {name}
            </ThemedText>
          </Row>
          <Row gap={2} wrap>
            {hasStore && (
              <View style={styles.link}>
                <VisitStoreLink
                  merchantId={lines.find(({ merchantId }) => merchantId)?.merchantId}
                  merchantName={name}
                  testID={`cart-visit-store-${name}`}
                />
              </View>
            )}
            {isApart && (
              <ThemedText variant="caption" tone="muted">
                Delivered separately
              </ThemedText>
            )}
          </Row>
        </View>
        <LongList
          rows={lines}
          keyOf={keyOf}
          rowHeight={120}
          gap={16}
          renderRow={(item) => (
            <Stack gap={4}>
              {item !== lines[0] && <Divider />}
              <StoreLine
                item={item}
                cartHasPartsOrBuild={contents.hasPartsOrBuild}
                disabled={changes.isDisabled(item)}
                busy={contents.hasPartsOrBuild && changes.busy}
                change={changes.change}
                changeNow={changes.changeNow}
                editor={editor}
                typed={item.cart_item_id === editor.editing ? typed : undefined}
              />
            </Stack>
          )}
        />
      </Stack>
    </Card>
  );
}

const keyOf = ({ cart_item_id }: CartItem) => cart_item_id;

const styles = StyleSheet.create({
  name: { flexShrink: 1 },
  // The link is higher than its text, so that it is easy to tap. This takes the extra room back.
  link: { marginVertical: -6 },
});
