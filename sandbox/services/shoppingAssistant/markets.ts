/*
 * Turns a parsed sentence into blocks of cards for vehicles, property, the professionals around
 * them, meals and used goods. The searches share the world and the sentence, and keep nothing
 * between calls. The patterns in ASKED serve twice: assetResults picks its query out of the
 * sentence with them, while usedResults cuts them away before it looks for names of used things.
 * soldByPeople runs usedResults with a stricter limit and drops the result if shops sell the thing
 * itself.
 */
import type { Block } from '../../records/assistantConversation';
import { namesOfListing, type PersonalListing } from '../../records/personalListing';
import { WARDS } from '../../records/places';
import type { World } from '../../server/World';
import { searchAssets } from '../assets/listings';
import { isListed, professionalsIn, professionLabel, serves, verificationOf } from '../professionals/profiles';
import { listingCard, presentationOf, usedFarFrom } from '../secondHand/market';
import { personalListingsIn } from '../secondHand/personalListings';
import { JUST_BELONGS } from '../shopping/farFrom';
import { matches } from '../shopping/goods';
import { dishesOf, restaurantsIn } from '../shopping/meals';
import { photoOfDish } from '../shopping/menus';
import { isCooking } from '../shopping/openingHours';
import { isSold } from './goods';
import type { Sentence } from './readSentence';

/**
 * Limits the cards for assets, food and used things. serviceResults does not cut its list.
 */
const MOST_CARDS = 6;

/** The words by which people ask for vehicles and property. */
export const ASKED = {
  MOTORS:
    /\b(?:car|suv|pickup|van|bus|truck|lorry|motorcycle|boda|tricycle|toyota|nissan|subaru|isuzu|honda|bajaj|mitsubishi|mercedes|premio|vitz|corolla|noah|hilux|hiace)(?=s?\b)/i,
  PROPERTY: /\b(?:house|plot|land|flat|apartment)(?=s?\b)/i,
};

/**
 * Place and budget go to the search as text, where an empty string stands for "not named". A
 * budget of 0 counts as none, too.
 */
export function assetResults(world: World, vertical: 'MOTORS' | 'PROPERTY', { rest, budget, place }: Sentence): Block {
  // The new flags replace those of the pattern, so "i" is lost and the text must be in lower case
  // first. With "g", match returns all the words and not just the first. The plural "s" is only
  // looked ahead at: "Toyota cars" gives "toyota car".
  const q = rest.toLowerCase().match(new RegExp(ASKED[vertical], 'g'))?.join(' ') ?? '';
  const [district, max_price] = [place?.name ?? '', budget ? String(budget) : ''];
  const found = searchAssets(world, { vertical, q, district, max_price });
  return {
    type: vertical === 'MOTORS' ? 'motor_results' : 'property_results',
    query: q,
    district,
    max_price,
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

/**
 * The vertical picks both the professionals and the type of the block. Without a place, the
 * district is an empty string.
 */
export function serviceResults(world: World, vertical: 'MOTORS' | 'PROPERTY', { place }: Sentence): Block {
  const district = place?.name ?? '';
  const cards = professionalsIn(world)
    .filter((one) => one.vertical === vertical && isListed(one) && serves(one, district))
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
  return { type, profession: '', district, cards };
}

/**
 * The words of a sentence that stand in one of these names. Words such as "with" are left out: they say nothing, and
 * would fit even an empty name.
 */
const wordsNaming = (text: string, names: string[]): string =>
  (text.match(/[a-z]{4,}|\btv\b/gi) ?? [])
    .filter((word) => !matches('', word) && names.some((name) => matches(name, word)))
    .join(' ');

/**
 * Works in two passes: first it finds which words of the sentence stand in the name of any dish,
 * then it looks in each restaurant for a dish that matches them. If no dish was named, restaurants
 * are shown without a dish_id.
 */
export function foodResults(world: World, { rest, place }: Sentence): Block {
  const dishes = restaurantsIn(world).flatMap(dishesOf);
  const words = wordsNaming(
    rest,
    dishes.map(({ name }) => name),
  );
  const cards = restaurantsIn(world).flatMap((restaurant) => {
    // An undefined dish means either that none was named or that this restaurant lacks it. Only
    // the second rules the restaurant out, which is why words are checked again below.
    const dish = words ? dishesOf(restaurant).find(({ name }) => matches(name, words)) : undefined;
    // A place without a city does not narrow the search.
    const isThere =
      !place?.cityId || WARDS.some(({ id, cityId }) => id === restaurant.wardId && cityId === place.cityId);
    if ((words && !dish) || !isThere) return [];
    // Without a named dish, the first one lends only its photo. A restaurant without dishes has no
    // photo.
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

/** Words that name no thing, as in "Show me used things". */
export const SAID_OF_ALL =
  /\b(?:second.?hand|used|i|show|see|find|want|need|buy|any|(?:some|any)?things?|goods|items?|stuff|please)\b/gi;

/** The used things that a sentence names, the nearest first, or all of them if it names nothing. */
export function usedResults(world: World, { rest, budget = Infinity }: Sentence, farthest = JUST_BELONGS) {
  // Names are compared with these listings alone, so a word that stands only in an inactive one
  // does not count as named.
  const sold = personalListingsIn(world).filter((one) => one.state === 'ACTIVE' && presentationOf(one) === 'MARKET');
  const wanted = rest.replace(SAID_OF_ALL, '');
  // Removing "car" from "used cars" leaves a lone "s", which wordsNaming skips because it takes
  // words of four letters or more, and "tv".
  const goods = Object.values(ASKED).reduce((left, asset) => left.replace(new RegExp(asset, 'gi'), ''), wanted);
  const words = wordsNaming(goods, sold.map(namesOfListing));
  // If no listing has any of the words in its name, the search falls back to the text that still
  // holds the vehicle words. So "used cars" looks for "cars".
  const far = (one: PersonalListing) => usedFarFrom(words || wanted, one);
  const cards = sold
    .filter((one) => matches(namesOfListing(one), words || wanted) && one.price <= budget && far(one) <= farthest)
    .sort((a, b) => far(a) - far(b))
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
  // The query stays empty after that fallback; soldByPeople then fills in its own words.
  return { type: 'used_results', presentation: 'MARKET', query: words, cards };
}

/** What only people sell, while shops have just what belongs to it: a bicycle, and not its chain. */
export function soldByPeople(world: World, wish: Sentence): Block[] {
  const words = wish.words.join(' ');
  // One less than the default limit leaves out listings at JUST_BELONGS itself, in line with
  // isSold, which counts only goods below it.
  const used = usedResults(world, wish, JUST_BELONGS - 1);
  return isSold(world, words) || used.cards.length === 0 ? [] : [{ ...used, query: used.query || words }];
}
