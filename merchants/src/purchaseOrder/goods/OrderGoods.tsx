import { Card, Stack, ThemedText } from '@marevo/ui';
import { moneyText } from '../../records/moneyText';
import type { WholesalePurchaseOrder } from '../../records/PurchaseOrder';
import { GoodsRow } from './GoodsRow';

/** What the buyer ordered. */
export const OrderGoods = ({ order }: { order: WholesalePurchaseOrder }) => (
  <Card>
    <Stack>
      <ThemedText variant="heading">Your goods</ThemedText>
      {order.lines.map((line) => (
        <GoodsRow
          key={line.line_id ?? line.merchant_product_id}
          line={line}
          piecesText="items each"
          pictureSize={64}
          amount={moneyText(line.line_total)}
        />
      ))}
      <ThemedText variant="subheading">{`Goods: ${moneyText(order.goods_total)}`}</ThemedText>
    </Stack>
  </Card>
);
