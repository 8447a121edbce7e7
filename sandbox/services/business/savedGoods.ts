/*
 * Gathers what a business could order from three sources into one shape that `orderFromSuppliers`
 * can split by supplier. Each line therefore names its seller, and units are already worded for
 * their quantity.
 */
import type { SavedGoods } from '../../records/buyingRequest';
import type { World } from '../../server/World';
import { money } from '../wholesale/offers';
import { requestsOf, requestView } from '../wholesale/priceRequests';
import { listsOf, listView } from '../wholesale/stockLists';
import { savedThings } from './savedThings';

/** "sack", or "boxes" for more than one; undefined for goods that are sold one by one. */
function unitsOf(tradeUnit: string | null, quantity: number): string | undefined {
  const unit = tradeUnit?.toLowerCase();
  // Goods without a trade unit stay undefined here; `orderFromSuppliers` then calls them pieces.
  if (!unit || quantity === 1) return unit;
  return unit.endsWith('x') ? `${unit}es` : `${unit}s`;
}

/** What a business has in its lists, what it has agreed on with suppliers, and what it has saved in the shops. */
export const savedGoods = (world: World, businessId: string): SavedGoods[] => [
  ...listsOf(world, businessId)
    .filter(({ items }) => items.length > 0)
    .map((list) => {
      const { list_id, name, items } = listView(world, list);
      return {
        kind: 'WHOLESALE_LIST',
        id: list_id,
        label: name,
        goodsTotal: money(items.reduce((sum, { line_total }) => sum + Number(line_total), 0)),
        lines: items.map((item) => ({
          sellerName: item.wholesaler.business_name,
          title: item.name,
          quantity: item.quantity,
          unit: unitsOf(item.trade_unit, item.quantity),
          unitsPerTradeUnit: item.units_per_trade_unit ?? undefined,
          unitPrice: item.buyer_unit_price,
        })),
      };
    }),
  ...requestsOf(world, { businessId }).flatMap((request) => {
    // Seen as the buyer, the other party is the supplier, whose name goes on each line.
    const { status, other_party, quotes } = requestView(world, request, 'BUYER');
    const quote = quotes.at(-1);
    // Only the latest quote counts, and it must still be active. Once ordered, a request is
    // `CONVERTED` and drops out here.
    if (status !== 'ACCEPTED' || quote?.status !== 'ACTIVE') return [];
    // The id is that of the quote, not of the request: `orderFromSuppliers` compares it with the
    // last quote of each request to mark the price as used. With another id, the price would be
    // offered again.
    return {
      kind: 'PRICE_QUOTE',
      id: quote.quote_id,
      label: `${quote.lines.map(({ product_name }) => product_name).join(', ')} from ${other_party}`,
      goodsTotal: quote.goods_total,
      expiresAt: quote.valid_until,
      lines: quote.lines.map((line) => ({
        sellerName: other_party,
        title: line.product_name,
        quantity: line.quantity,
        unit: unitsOf(line.trade_unit, line.quantity),
        unitsPerTradeUnit: line.stock_factor ?? undefined,
        unitPrice: line.unit_price,
      })),
    };
  }),
  ...savedThings(world, businessId),
];
