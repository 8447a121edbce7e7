import type { Family } from '../server/Family';
import { Refusal } from '../server/Refusal';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { cityOf, photoOf } from '../services/shopping/goods';
import { isLiveAnimal } from '../services/shopping/liveAnimals';
import { type Sale, salesIn } from '../services/shopping/marketplace';
import { packInName } from '../services/shopping/specialGoods';

const LOW_STOCK = 5;

const facts = (sale: Sale) => ({
  name: sale.product.name,
  merchant_name: sale.shop.name,
  merchant_city: cityOf(sale)?.name ?? null,
  pack: packInName(sale.product),
});

interface Line {
  listingId: string;
  quantity: number;
}

function reviewed(line: Line, sale?: Sale) {
  if (!sale || isLiveAnimal(sale.product)) return { ...line, state: 'UNAVAILABLE' };
  if (line.quantity > sale.offer.stock) return { ...line, state: 'NOT_ENOUGH' };
  const unit_minor = sale.offer.price * 100;
  return { ...line, state: 'CHECKED', ...facts(sale), unit_minor, total_minor: unit_minor * line.quantity };
}

/** Farm goods as their preview shows them, and a basket of them checked against stock and prices. */
export const family: Family = {
  base: '/consumer/farm/preview',
  signedIn: customerRoutes({
    'GET /listings/:listing': ({ world, params, query }) => {
      const sale = salesIn(world).find(({ offer }) => offer.id === params.listing);
      if (sale?.product.vertical !== 'FARM' || sale.offer.stock === 0) {
        throw new Refusal(404, 'This product is no longer sold.');
      }
      return {
        vertical: 'FARM',
        status: 'STAGED',
        merchant_product_id: sale.offer.id,
        group_id: query.group ?? null,
        city_id: query.city_id ?? null,
        ...facts(sale),
        price: sale.offer.price,
        availability: sale.offer.stock > LOW_STOCK ? 'IN_STOCK' : 'LOW_STOCK',
        photos: [photoOf(sale.product)],
        brand: null,
        condition: null,
      };
    },
    'POST /cart-review': ({ world, body }) => {
      if (!Array.isArray(body.lines)) throw new Refusal(400, 'Choose valid quantities in your Farm cart.');
      const lines = (body.lines as Line[]).map((line) =>
        reviewed(
          line,
          salesIn(world).find(({ offer }) => offer.id === line.listingId),
        ),
      );
      const totals = lines.flatMap((line) => ('total_minor' in line ? line.total_minor : []));
      return {
        vertical: 'FARM',
        status: 'STAGED',
        lines,
        goods_minor: totals.length === lines.length ? totals.reduce((sum, total) => sum + total, 0) : null,
        delivery_minor: null,
        payable_minor: null,
      };
    },
  }),
};
