import { formatUgx } from '@marevo/ui';
import { tradeUnitText } from '@marevo/ui/trade';
import type { PurchaseOrderLine, WholesalePurchaseOrder } from '../../records/PurchaseOrder';
import { priceDigits } from '../../shared/priceInCents';

/** What one product costs the business on its shelf. */
export interface LandedCost {
  productId: string;
  name: string;
  /** What the cost is for, such as "stock item" or "sack". */
  unit: string;
  cost: number;
}

/** The delivery charge is shared among the goods by their value. Empty if the invoice has no amounts for that. */
export function landedCosts({ invoice, lines }: Pick<WholesalePurchaseOrder, 'invoice' | 'lines'>): LandedCost[] {
  const goods = Number(invoice?.goods_subtotal ?? Number.NaN);
  const delivery = Number(invoice?.delivery_fee ?? Number.NaN);
  if (!(goods > 0) || !isAmount(delivery)) return [];
  return lines.flatMap((line) => {
    const total = Number(line.line_total ?? Number.NaN);
    const items = line.quantity * (hasPieces(line) ? line.units_per_trade_unit : 1);
    if (!(items > 0) || !isAmount(total)) return [];
    const unit = hasPieces(line) ? 'stock item' : tradeUnitText(line.trade_unit, 'trade unit');
    const cost = (total + (delivery * total) / goods) / items;
    return [{ productId: line.merchant_product_id, name: line.product_name, unit, cost }];
  });
}

const isAmount = (amount: number) => Number.isFinite(amount) && amount >= 0;

const hasPieces = (line: PurchaseOrderLine): line is PurchaseOrderLine & { units_per_trade_unit: number } =>
  Number.isInteger(line.units_per_trade_unit) && Number(line.units_per_trade_unit) > 0;

/** What one unit earns at the price that the buyer has typed; null while there is none. */
export function profitText({ unit, cost }: LandedCost, typed: string): string | null {
  const price = Number(priceDigits(typed));
  if (!(price > 0) || !Number.isFinite(price)) return null;
  const profit = price - cost;
  const share = ((profit / price) * 100).toFixed(1);
  return `Estimated gross profit per ${unit}: ${formatUgx(profit)} (${share}% of selling price)`;
}
