import type { BusinessMarketKind } from '../../records/business/marketplace';

/** Words that tell where something is sold, looked at in this order. */
const SOURCE_HINTS: [kind: BusinessMarketKind, words: string][] = [
  ['PROPERTY', 'land, plot, house, building for sale, warehouse for sale, commercial property, office space'],
  [
    'MOTOR_GOODS',
    'tyre, tyres, tire, tires, spare part, spare parts, brake pad, brake pads, engine oil, vehicle batteries, car battery, motorcycle part, motorcycle parts',
  ],
  [
    'MOTORS',
    'car, cars, truck, trucks, motorcycle, motorcycles, buses, tractor, tractors, van, vans, pickup, vehicle, vehicles',
  ],
  ['EATS', 'lunch, breakfast, dinner, cooked meal, takeaway, restaurant meal, catering'],
  ['BUILD', 'cement, brick, bricks, roofing, iron sheet, iron sheets, timber, nails, paint, plumbing, tiles'],
  ['HEALTH', 'medicine, medicines, medical equipment, gloves, syringe, syringes, bandage, bandages, thermometer'],
  [
    'FARM',
    'maize, beans, rice, seedling, seedlings, fertiliser, fertilizer, farm produce, harvest, eggs, fresh vegetables',
  ],
  ['MARKET', 'second hand, second-hand, used, pre owned, pre-owned'],
  ['WHOLESALE', 'wholesale, carton, cartons, crate, crates, sack, sacks, bulk, boxes of, dozen, dozens'],
  [
    'SHOP',
    'paper, chair, chairs, desk, desks, soap, detergent, laptop, laptops, phone, phones, printer, stationery, cooking oil, rice, beans, equipment',
  ],
];

const MOST_LETTERS = 400;
const MOST_HINTS = 3;

/** A letter beside a word makes it part of another one, such as "house" in "warehouse". Accented letters count, too. */
const LETTER = '[\\wÀ-ɏ]';
const holdsOneOf = (words: string, needs: string) =>
  new RegExp(`(?<!${LETTER})(${words.replaceAll(', ', '|')})(?!${LETTER})`, 'i').test(needs);

/** Where else a business may find what it needs, from the whole words of its list. */
export function sourcingHints(needs: string, onOffer: readonly BusinessMarketKind[]): BusinessMarketKind[] {
  if (!needs.trim() || needs.length > MOST_LETTERS) return [];
  return SOURCE_HINTS.filter(([kind, words]) => onOffer.includes(kind) && holdsOneOf(words, needs))
    .map(([kind]) => kind)
    .slice(0, MOST_HINTS);
}
