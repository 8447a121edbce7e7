import type { World } from '../../server/World';
import { ugx } from '../money/ugx';
import { farFrom } from '../shopping/farFrom';
import { cityOf, findSales } from '../shopping/goods';
import type { Sale } from '../shopping/marketplace';
import { readSentence } from '../shoppingAssistant/readSentence';

const MOST = 3;

const priceLine = (sale: Sale) =>
  `${sale.product.name}: ${ugx(sale.offer.price)} at ${sale.shop.name}, ${cityOf(sale)?.name}.`;

/** What the things cost that a question names, as the search finds them; nothing if no shop has them. */
export function aboutPrices(world: World, question: string): string {
  const { things, place } = readSentence(world, question);
  const found = things.flatMap(({ words }) => {
    const search = words.join(' ');
    const far = ({ product }: Sale) => farFrom(search, product);
    const isElsewhere = (sale: Sale) => Number(cityOf(sale)?.id !== place?.cityId);
    const sales = findSales(world, { q: `${search} ${place?.name ?? ''}` }).filter((sale) => far(sale) < 2);
    // The cheapest phone is no charger, and in Jinja it is one that is sold there.
    const byPrice = (a: Sale, b: Sale) =>
      isElsewhere(a) - isElsewhere(b) || far(a) - far(b) || a.offer.price - b.offer.price;
    return (/cheap/i.test(question) ? sales.sort(byPrice) : sales).slice(0, MOST);
  });
  return found.map(priceLine).join('\n');
}
