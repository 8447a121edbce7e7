import type { Block } from '../../records/assistantConversation';
import { namesOfListing } from '../../records/personalListing';
import type { World } from '../../server/World';
import { searchAssets } from '../assets/listings';
import { isListed, professionalsIn, professionLabel, verificationOf } from '../professionals/profiles';
import { listingCard, presentationOf } from '../secondHand/market';
import { personalListingsIn } from '../secondHand/personalListings';
import { matches } from '../shopping/goods';
import { dishesOf, restaurantsIn } from '../shopping/meals';
import { photoOfDish } from '../shopping/menus';
import { isCooking } from '../shopping/openingHours';
import { readBudget } from '../shopping/readSearch';

const MOST_CARDS = 6;

/** Such as "below 15 million", or in a plan "for 300,000". */
export const readCeiling = (text: string): number | undefined =>
  readBudget(text.replace(/\bfor (?=\d)/i, 'under ')).max;

export function assetResults(world: World, vertical: 'MOTORS' | 'PROPERTY', text: string): Block {
  const q = /toyota|nissan|subaru|isuzu|house|plot|land|flat/i.exec(text)?.[0].toLowerCase();
  const ceiling = readCeiling(text);
  const found = searchAssets(world, { vertical, q, max_price: ceiling && String(ceiling) } as Record<string, string>);
  return {
    type: vertical === 'MOTORS' ? 'motor_results' : 'property_results',
    query: q ?? '',
    district: '',
    max_price: ceiling ? String(ceiling) : '',
    more: found.length > MOST_CARDS,
    cards: found.slice(0, MOST_CARDS).map((one) => ({
      listing_id: one.id,
      title: one.title,
      photo_url: one.media[0]?.storage_key,
      asking_price: one.askingPrice ?? '',
      currency: one.currency,
      year: one.facts.model_year,
      district: one.district,
    })),
  };
}

export function serviceResults(world: World, vertical: 'MOTORS' | 'PROPERTY'): Block {
  const cards = professionalsIn(world)
    .filter((one) => one.vertical === vertical && isListed(one))
    .map((one) => {
      const { identityVerified, qualificationsVerified } = verificationOf(one);
      return {
        partner_id: one.id,
        name: one.business_name,
        profession_label: professionLabel(one),
        identity_verified: identityVerified,
        qualifications_verified: qualificationsVerified,
      };
    });
  const type = vertical === 'MOTORS' ? 'motor_service_results' : 'property_service_results';
  return { type, profession: '', district: '', cards };
}

export function foodResults(world: World, words: string): Block {
  const cards = restaurantsIn(world).flatMap((restaurant) => {
    const dish = words ? dishesOf(restaurant).find(({ name }) => matches(name, words)) : undefined;
    if (words && !dish) return [];
    const shown = dish ?? dishesOf(restaurant)[0];
    return {
      merchant_id: restaurant.id,
      name: restaurant.name,
      photo_url: shown && photoOfDish(shown),
      ...(dish && { dish_id: dish.id, dish_name: dish.name }),
      open_when_checked: isCooking(world, restaurant),
    };
  });
  return { type: 'food_results', query: words, more: cards.length > MOST_CARDS, cards: cards.slice(0, MOST_CARDS) };
}

export function usedResults(world: World, words: string): Block {
  const cards = personalListingsIn(world)
    .filter((one) => one.state === 'ACTIVE' && presentationOf(one) === 'MARKET' && matches(namesOfListing(one), words))
    .slice(0, MOST_CARDS)
    .map((one) => listingCard(world, one))
    .map(({ listing_id, title, price, condition, photo, seller }) => ({
      listing_id,
      title,
      price: String(price),
      currency: 'UGX',
      condition,
      photo_url: photo,
      seller: seller.name,
    }));
  return { type: 'used_results', presentation: 'MARKET', query: words, cards };
}
