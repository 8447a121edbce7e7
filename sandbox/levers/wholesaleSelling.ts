/*
 * Handlers for a business that sells wholesale: they quote prices, decide which categories it may
 * sell, and fill a shop with goods. Quotes go through the price request service, while category
 * decisions and products are written straight into the world's records.
 */
import { businessCategoriesIn } from '../records/businessCategories';
import { priceRequestsIn } from '../records/priceRequest';
import { shopOwnersIn } from '../records/shopOwner';
import type { OpenRoutes } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { productsIn } from '../services/shopping/marketplace';
import { quotePrice, usualQuote } from '../services/wholesale/priceRequests';

const WEEK_SECONDS = 7 * 24 * 3600;

export const levers: OpenRoutes = {
  'POST /quote-price': ({ world, body }) => {
    const request = priceRequestsIn(world).find(({ id }) => !body.request || id === body.request);
    if (!request) throw new Refusal(404, 'Nobody has asked for a price.');
    const latest = request.quotes.at(-1);
    // The sides take turns: after a supplier's quote the buyer answers, and otherwise the supplier
    // quotes. The latest quote's id goes along as the expected one, or null for the first quote.
    quotePrice(world, request, latest?.by === 'SUPPLIER' ? 'BUYER' : 'SUPPLIER', {
      expected_quote_id: latest?.id ?? null,
      valid_until: world.timeIn(WEEK_SECONDS),
      lines: request.lines.map(({ offerId, quantity }) => ({
        merchant_product_id: `stock-${offerId}`,
        quantity,
        unit_price: String(body.price ?? usualQuote(world, request, offerId)),
      })),
    });
  },

  'POST /decide-category': ({ world, body }) => {
    const wanted = text(body.category);
    // Collects the requests for this category from all businesses, so one decision settles them
    // together. Businesses without such a request add nothing.
    const found = [...businessCategoriesIn(world).values()].flatMap(({ selling }) => selling.get(wanted) ?? []);
    if (found.length === 0) throw new Refusal(404, 'Nobody has asked to sell such goods.');
    for (const one of found)
      Object.assign(one, { status: text(body.status) || 'APPROVED', reason: text(body.reason) || null });
  },

  /** Fills a shop, for lists as long as those of a large one. */
  'POST /fill-store': ({ world, body }) => {
    const [shopId] = shopOwnersIn(world).values();
    if (!shopId) throw new Refusal(409, 'Nobody keeps a shop in this world.');
    // A missing, zero or unreadable count becomes 2000.
    const count = Number(body.products) || 2000;
    // Prices and stock follow from the place: number 1 costs 1010 with 1 in stock, number 50 costs
    // 1500 with none. Every fiftieth product is therefore sold out.
    for (let place = 1; place <= count; place++) {
      const id = `goods-${place}`;
      productsIn(world).push({
        id,
        name: `Phone cover no. ${place}`,
        categoryId: 'mobile-phones-accessories--feature-phones',
        vertical: 'SHOP',
        offers: [{ id: `${id}--${shopId}`, shopId, price: 1000 + place * 10, stock: place % 50 }],
      });
    }
  },
};
