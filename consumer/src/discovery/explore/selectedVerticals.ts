/*
 * Decides which marketplaces a search goes to, and in what order, from the words typed and the
 * server's list. useExplore calls selectedVerticals on every render, first without the server's
 * answer and then with it, so the words alone must give a usable result.
 */
import { ACTIVE_CONSUMER_VERTICAL_KEYS, isActiveConsumerVerticalKey } from '../../verticals/activeVerticals';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import { anyOf, automotivePartsQuery, constructionGoodsQuery, healthcareGoodsQuery } from '../goodsQueries';

type Rule = [finds: (text: string) => boolean, verticals: ConsumerVerticalKey[]];

const words = (...entries: string[]) => {
  const found = anyOf(...entries);
  return (text: string) => found.test(text);
};

/**
 * The order here is the order of the result: "Poultry feeds and a second-hand truck" gives FARM,
 * MOTORS, MARKET.
 */
const RULES: Rule[] = [
  [healthcareGoodsQuery, ['HEALTH']],
  [
    words(
      'farm',
      'seeds?',
      'seedlings?',
      'fertiliser',
      'fertilizer',
      'animal feeds?',
      'irrigation',
      'farm equipment',
      'poultry feeds?',
    ),
    ['FARM'],
  ],
  [constructionGoodsQuery, ['BUILD', 'SHOP']],
  [words('cars?', 'motorcycles?', 'vehicles?', 'toyota', 'subaru', 'suv', 'truck', 'boda'), ['MOTORS']],
  [words('land', 'houses?', 'apartment', 'plot', 'property', 'real estate'), ['PROPERTY']],
  [words('restaurants?', 'takeaway', 'pizza', 'meals?', 'rolex', 'lunch', 'dinner', 'breakfast'), ['EATS']],
  [words('used', 'second[ -]hand', 'refurbished'), ['MARKET']],
];

const UNLESS_NAMED: ConsumerVerticalKey[] = ['SHOP', 'BUILD', 'HEALTH', 'FARM', 'MARKET', 'MOTORS'];

/** The marketplaces that a search is most likely about, by its words alone. */
export function likelyVerticals(text: string): ConsumerVerticalKey[] {
  // Checked before the rules, so that a search for car parts names no other marketplace.
  if (automotivePartsQuery(text)) return ['MOTORS'];
  const named = RULES.flatMap(([finds, verticals]) => (finds(text) ? verticals : []));
  return (named.length > 0 ? named : UNLESS_NAMED).filter(isActiveConsumerVerticalKey);
}

/** The marketplaces to search, those with the best prospects first. `intent` is the server's list, if it has answered. */
export function selectedVerticals(q: string, searchAll: boolean, intent: unknown): ConsumerVerticalKey[] {
  if (searchAll) return ACTIVE_CONSUMER_VERTICAL_KEYS;
  // The answer is untyped: anything but an array counts as none, and unknown keys are dropped.
  const named = Array.isArray(intent) ? intent.filter(isActiveConsumerVerticalKey).slice(0, 8) : [];
  const likely = likelyVerticals(q);
  const isClear = constructionGoodsQuery(q) || healthcareGoodsQuery(q);
  // For building and health goods the words outrank the server: "cement" with FARM and SHOP gives
  // BUILD, SHOP, FARM. The Set keeps the first of two equal keys.
  return [...new Set(isClear ? [...likely, ...named] : [...named, ...likely])];
}
