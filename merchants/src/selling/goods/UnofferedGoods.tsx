import { Badge, Button, Card, Row, Stack, ThemedText } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import type { SellerListingRow } from '../../records/SellerOffer';
import { GoodsPicture } from '../../shared/GoodsPicture';

interface UnofferedGoodsProps {
  product: SellerListingRow;
  /** Absent if the product can't be offered, or the member may not offer it. */
  onOffer?: () => void;
  onStock?: () => void;
  isBusy: boolean;
  /** The terms of a product are being edited, of this one or another. */
  isEditing: boolean;
}

/** A product of the shop that is not sold wholesale yet, and what it takes to begin. */
export function UnofferedGoods({ product, onOffer, onStock, isBusy, isEditing }: UnofferedGoodsProps) {
  const { merchant_product_id, name, photo_url, physical, stock_tracked, available_stock } = product;
  return (
    <Card>
      <Stack gap={3}>
        <Row gap={3} align="flex-start">
          <GoodsPicture uri={photo_url} size={88} />
          <Stack gap={1} style={styles.words}>
            <ThemedText variant="subheading">{name}</ThemedText>
            <ThemedText variant="bodySmall" tone="muted">
              Not selling wholesale yet
            </ThemedText>
            <ThemedText variant="bodySmall" tone="muted">
              {stock_tracked ? `${available_stock ?? 'Not known'} available` : 'Stock not counted'}
            </ThemedText>
            <Badge>Wholesale off</Badge>
          </Stack>
        </Row>
        {onOffer && (
          <Button
            block
            size="lg"
            icon="tag"
            about={name}
            testID={`edit-offer-${merchant_product_id}`}
            disabled={isBusy || isEditing}
            onPress={onOffer}
          >
            Sell wholesale
          </Button>
        )}
        {onStock && physical !== false && stock_tracked !== true && (
          <Button block variant="secondary" icon="boxes" about={name} disabled={isEditing} onPress={onStock}>
            Set up stock
          </Button>
        )}
      </Stack>
    </Card>
  );
}

const styles = StyleSheet.create({ words: { flex: 1 } });
