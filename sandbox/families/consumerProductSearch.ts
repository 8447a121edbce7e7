import type { Family } from '../server/Family';
import { text } from '../server/fields';
import type { World } from '../server/World';
import { searchAssets } from '../services/assets/listings';
import { isFound, presentationOf, usedFarFrom } from '../services/secondHand/market';
import { personalListingsIn } from '../services/secondHand/personalListings';
import { areaRoutes, customerRoutes } from '../services/shopping/customerRoutes';
import { farFrom } from '../services/shopping/farFrom';
import { findSales, merchantOffer, photoOf } from '../services/shopping/goods';
import type { Sale } from '../services/shopping/marketplace';
import { findRestaurants } from '../services/shopping/menus';
import { searchedCity } from '../services/shopping/pickupPoints';
import { readSearch } from '../services/shopping/readSearch';
import { packsFor, searchQuestion } from '../services/shopping/searchQuestion';
import { readWords } from '../services/shopping/soldWords';

/** Which marketplaces have something under these words, first those with the thing itself. */
function marketplaces(world: World, q: string): string[] {
  const words = readWords(q);
  const goods = [
    ...findSales(world, { q }).map(({ product }) => ({ vertical: product.vertical, far: farFrom(words, product) })),
    ...personalListingsIn(world)
      .filter((one) => one.state === 'ACTIVE' && isFound(one, words))
      .map((one) => ({ vertical: presentationOf(one), far: usedFarFrom(words, one) })),
  ];
  return [
    ...new Set([
      ...goods.sort((a, b) => a.far - b.far).map(({ vertical }) => vertical),
      ...searchAssets(world, { q }).map(({ vertical }) => vertical),
      ...(findRestaurants(world, { q }).length > 0 ? ['EATS'] : []),
    ]),
  ];
}

/** How the offers stand against the budget that the customer has typed. */
function againstBudget(sales: Sale[], budget: { max: number; basis: string }) {
  const within = sales.filter(({ offer }) => offer.price <= budget.max).length;
  return { ...budget, within, unknown: 0, none_within: within === 0 && sales.length > 0 };
}

/** How many packs cover the amount that was typed. */
function neededFor(sale: Sale, quantity: ReturnType<typeof readSearch>['intent']['quantity']) {
  const packs = quantity && packsFor(sale, quantity);
  return packs && { units_needed: Math.ceil(packs), item_subtotal: Math.ceil(packs) * sale.offer.price };
}

/** The search for products, which reads amounts, brands and budgets out of the words. */
export const family: Family = {
  base: '/consumer',
  signedIn: {
    ...customerRoutes({
      'POST /search-intent': ({ world, body }) => {
        const { words } = readSearch(text(body.q));
        return { verticals: marketplaces(world, words) };
      },
    }),
    ...areaRoutes({
      'GET /search': ({ world, address, query }, customer) => {
        const { q, presentation = 'SHOP', city_id: cityId } = query;
        const read = readSearch(q);
        const { words, intent } = read;
        const { budget } = intent;
        const sales = findSales(world, { q: words, budget: budget?.max, vertical: presentation, cityId, customer });
        const products = new Set(sales.map(({ product }) => product));
        return {
          presentation,
          results: [...products].map((product) => ({
            product_id: product.id,
            name: product.name,
            photo_url: photoOf(product),
            merchants: sales
              .filter((sale) => sale.product === product)
              .map((sale) => ({
                ...merchantOffer(sale, address),
                ...neededFor(sale, intent.quantity),
                ...(budget && sale.offer.price > budget.max && { budget_status: 'OVER' }),
              })),
          })),
          match: { clarification: searchQuestion(world, read, { vertical: presentation, sales }) },
          intent,
          budget: budget && againstBudget(sales, budget),
          scope:
            sales.length === 0 && cityId === undefined
              ? { label: 'Uganda', expanded: true }
              : { label: searchedCity(customer, cityId), expanded: false },
        };
      },
    }),
  },
};
