import { Card, Divider, Icon, Row, Stack, ThemedText } from '@marevo/ui';
import { Fragment } from 'react';
import { StyleSheet } from 'react-native';
import type { CartItem } from '../../api/calls/cart';
import { VisitStoreLink } from '../../shared/VisitStoreLink';
import type { CartRegime } from '../cartRegime';
import type { CartChanges } from '../useCartChanges';
import type { QuantityEditor } from './BuildQuantity';
import { StoreLine } from './StoreLine';

interface StoreCardProps {
  storeKey: string;
  lines: readonly [CartItem, ...CartItem[]];
  /** Other shops send parts of the order too. */
  isApart: boolean;
  regime: CartRegime;
  changes: CartChanges;
  editor: QuantityEditor;
}

/** What one shop sends. */
export function StoreCard({ storeKey, lines, isApart, regime, changes, editor }: StoreCardProps) {
  const name = lines[0].merchantBusinessName;
  const hasStore = lines.some(({ motors_purchase }) => !motors_purchase);
  return (
    <Card testID={`cart-merchant-${storeKey}`}>
      <Stack gap={4}>
        <Row gap={2} wrap>
          <Icon name="store" size={20} />
          <ThemedText variant="heading" style={styles.name}>
            {name}
          </ThemedText>
          {hasStore && (
            <VisitStoreLink
              merchantId={lines.find(({ merchantId }) => merchantId)?.merchantId}
              merchantName={name}
              testID={`cart-visit-store-${name}`}
            />
          )}
          {isApart && (
            <ThemedText variant="caption" tone="muted">
              Delivered separately
            </ThemedText>
          )}
        </Row>
        {lines.map((item, index) => (
          <Fragment key={item.cart_item_id}>
            {index > 0 && <Divider />}
            <StoreLine item={item} isReview={regime.isReview} changes={changes} editor={editor} />
          </Fragment>
        ))}
      </Stack>
    </Card>
  );
}

const styles = StyleSheet.create({ name: { flexShrink: 1 } });
