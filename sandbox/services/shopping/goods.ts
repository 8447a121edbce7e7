import { CITIES, WARDS } from '../../records/places';
import type { Offer, Product } from '../../records/product';
import type { Shopper } from '../../records/shopper';
import { soldIn } from '../../samples/categories';
import { goodsPhoto } from '../../samples/categoryPicture';
import type { World } from '../../server/World';
import { farFrom } from './farFrom';
import { canBeOrdered } from './liveAnimals';
import { type Sale, salesIn } from './marketplace';
import { placeNamed, withoutPlace } from './placeNamed';
import { isSame, isSpeltWell, readWords, SAID_AROUND, SOLD_WORDS, statedWords, wordsFor, wordsOf } from './soldWords';
import { packInName } from './specialGoods';

export const photoOf = ({ id, picture = id, categoryId }: Product) => goodsPhoto(picture, categoryId);

/**
 * Whether the text holds all words of a search, in singular or plural. Half a word finds those that begin like it, but
 * "table" is a whole word: it finds no tablets. The words of a category count only as a whole: "car" is not "care". The
 * group above the category doesn't count, or "tea" would find the sugar beside it.
 */
export function matches(text: string, search = '', categoryId = ''): boolean {
  const words = wordsOf(text);
  const kinds = wordsOf(categoryId.replace(/.*--/, ''));
  return wordsOf(search)
    .filter((wanted) => !SAID_AROUND.includes(wanted))
    .every(
      (wanted) =>
        [...words, ...kinds].some((word) => isSame(word, wanted)) ||
        (!isSpeltWell(wanted) && words.some((word) => word.startsWith(wanted))),
    );
}

/** The same for a text about no goods. There, each word may be half a word: "charge" finds "charged". */
export const holdsWords = (text: string, search = ''): boolean =>
  wordsOf(search).every((wanted) => matches(text, wanted) || wordsOf(text).some((word) => word.startsWith(wanted)));

/**
 * The words by which an offer is found. The name of its shop counts only if the search holds its first word, "Kisenyi":
 * not all goods of the Kisenyi Phone Centre are phones.
 */
function namesOf({ product, shop }: Sale, q = ''): string {
  const [ownName = ''] = wordsOf(shop.name);
  const seller = matches(q, ownName) ? shop.name : '';
  return `${wordsFor(product)} ${seller}`;
}

const wardOf = ({ shop }: Sale) => WARDS.find(({ id }) => id === shop.wardId);
export const cityOf = (sale: Sale) => CITIES.find(({ id }) => id === wardOf(sale)?.cityId);

/** "bricks 2000": a number that stands in no name tells how many are wanted. */
function withoutCount(q = ''): string {
  const words = wordsOf(q);
  return words.filter((word) => !/^\d+$/.test(word) || SOLD_WORDS.has(word)).join(' ') || q;
}

interface Wanted {
  vertical?: string;
  q?: string;
  /** Goods that cost more come last. */
  budget?: number;
  categoryId?: string;
  /** A city; anything else, such as "NEARBY", means all of them. */
  cityId?: string;
  /** Of shops that sell the same, those in this customer's town come first. */
  customer?: Shopper;
}

/** Lists goods that differ only in their size once: the first of them that is in stock. */
function oneOfEachModel(sales: Sale[]): Sale[] {
  const nameOf = ({ product }: Sale) => (product.variant ? `${product.variant.model} ${product.name}` : product.id);
  const shown = new Map<string, Sale>();
  for (const sale of sales) {
    const first = shown.get(nameOf(sale));
    if (!first || (first.offer.stock === 0 && sale.offer.stock > 0)) shown.set(nameOf(sale), sale);
  }
  return sales.filter((sale) => shown.get(nameOf(sale))?.product === sale.product);
}

/** What a product costs at least: a kilo or a litre of it, if its name says how much a pack holds. */
function leastPrice(product: Product): number {
  const { quantity = 1, unit = '' } = packInName(product) ?? {};
  const least = Math.min(...product.offers.map(({ price }) => price));
  return (least / quantity) * (['G', 'ML'].includes(unit) ? 1_000 : 1);
}

/** Whether an offer is found by its names, with its category, and with what its shop states. */
function isFound(sale: Sale, q: string): boolean[] {
  const { product, offer } = sale;
  const names = namesOf(sale, q);
  // Whole words only, as those of the category: "toy" is no part for a Toyota.
  const stated = `${product.categoryId} ${statedWords(product.id, offer.id)}`;
  return [matches(names, q), matches(names, q, product.categoryId), matches(names, q, stated)];
}

/** How big it shall be, which few sellers write. */
const SIZE = /\b(?:small|big|large)\b/gi;

/**
 * The words to search for: first all of them, then without a town or a size, which hide nothing beside other words. The
 * town may also belong to the name of a shop, or be all that was asked for.
 */
export function searchesFor(words: string): string[] {
  const town = placeNamed(words);
  const goods = (town ? withoutPlace(words, town) : words).replace(SIZE, '');
  return matches('', goods) ? [words] : [words, goods];
}

/**
 * What is sold in a named town comes first. The things themselves come before what only belongs to them, such as a
 * cabbage before its seed, and goods with the words in their name before others of a category with these words. Of
 * these, a search for something cheap shows the cheapest first.
 */
export function findSales(
  world: World,
  { vertical, budget = Infinity, categoryId, cityId, customer, ...wanted }: Wanted,
): Sale[] {
  const q = readWords(withoutCount(wanted.q));
  const searches = searchesFor(q);
  const town = placeNamed(q)?.cityId;
  const categories = categoryId && soldIn(categoryId);
  const isCity = CITIES.some(({ id }) => id === cityId);
  const found = salesIn(world, customer).flatMap((sale) => {
    const { product, offer } = sale;
    const isThere =
      (!vertical || product.vertical === vertical) &&
      (!categories || categories.includes(product.categoryId)) &&
      (!isCity || cityOf(sale)?.id === cityId);
    const fit = isThere ? searches.flatMap((one) => isFound(sale, one)).indexOf(true) : -1;
    const isElsewhere = town !== undefined && town !== cityOf(sale)?.id;
    const rank = (offer.price > budget ? 200 : 0) + (isElsewhere ? 100 : 0) + 10 * farFrom(q, product) + fit;
    return fit < 0 ? [] : { sale, rank };
  });
  const priceOf = ({ sale }: { sale: Sale }) => (/\bcheap/.test(q) ? leastPrice(sale.product) : 0);
  return oneOfEachModel(found.sort((a, b) => a.rank - b.rank || priceOf(a) - priceOf(b)).map(({ sale }) => sale));
}

/** The campaign behind a price, as it is told to buyers. */
export function campaignOf({ price, campaign }: Offer) {
  if (!campaign) return null;
  const { name, priceBefore } = campaign;
  return {
    name,
    campaign_price: String(price),
    reference_price: String(priceBefore),
    savings: String(priceBefore - price),
    discount_percent: Math.round((100 * (priceBefore - price)) / priceBefore),
    min_quantity: 1,
    conditions: ['While stocks last'],
  };
}

/** The shop's film of an offer. `address` is where the caller reaches this world. */
function videosOf({ product, offer: { video } }: Sale, address: string) {
  if (!video) return undefined;
  const { file, seconds } = video;
  const url = `${address}/product-videos/${file}`;
  return [
    { video_id: file, url, content_type: 'video/mp4', duration_seconds: seconds, thumbnail_url: photoOf(product) },
  ];
}

/** What a shop asks for a product, as search and product page show it. */
export function merchantOffer(sale: Sale, address: string) {
  const { offer, shop } = sale;
  const videos = videosOf(sale, address);
  return {
    merchant_product_id: offer.id,
    merchant_id: shop.id,
    business_name: shop.name,
    merchant_city: cityOf(sale)?.name,
    price: String(offer.campaign?.priceBefore ?? offer.price),
    campaign_label: campaignOf(offer),
    availability_status: canBeOrdered(sale) ? 'AVAILABLE' : 'UNAVAILABLE',
    sponsored: false,
    highlights: [],
    videos,
    video: videos?.[0],
  };
}
