/**
 * Matches a customer's words against a list of patterns and hands back the shopping list that
 * belongs to the first match. Nothing here looks up offers or prices: an entry is just a label, a
 * number and a unit.
 */
type Wanted = [label: string, quantity: number, unit: string];

/** For how many guests the goods below are enough. */
export const GUESTS = 20;
export const FOR_GUESTS: Wanted[] = [
  ['Rice', 2, 'bags'],
  ['Sugar', 3, 'packs'],
  ['Something to drink', 10, 'bottles'],
];

/** What each plan needs. The first entry that fits the customer's words is taken. */
const PLANS: [planned: RegExp, needs: Wanted[]][] = [
  [
    /birthday|party|wedding|introduction|graduation|baptism|funeral|christmas|easter|eid|feast|shower|meal|breakfast|lunch|dinner|supper|guests|visitors|people/i,
    FOR_GUESTS,
  ],
  [
    /paint/i,
    [
      ['Wall paint', 5, 'tins'],
      ['Bucket', 1, 'pieces'],
    ],
  ],
  [
    /build|roof|house|kitchen|fence/i,
    [
      ['Cement', 20, 'bags'],
      ['Plaster sand', 2, 'tonnes'],
      ['Clay brick', 500, 'pieces'],
      ['Iron sheet', 10, 'sheets'],
      ['Roofing nails', 3, 'packs'],
    ],
  ],
  [
    /school|term/i,
    [
      ['School uniform', 2, 'pieces'],
      ['School shoes', 1, 'pairs'],
      ['School bag', 1, 'pieces'],
      ['Exercise books', 2, 'packs'],
      ['Pens', 1, 'packs'],
    ],
  ],
  [
    /garden|farm|plant/i,
    [
      ['Maize seed', 2, 'packs'],
      ['Fertilizer', 1, 'bags'],
      ['Hand hoe', 2, 'pieces'],
    ],
  ],
  [
    /newborn|new baby|baby(?! shower| party)/i,
    [
      ['Baby diapers', 2, 'packs'],
      ['Infant formula', 2, 'tins'],
      ['Warm blanket', 1, 'pieces'],
    ],
  ],
];

/**
 * The order of the plans decides when several fit: "paint the house" gives the paint list, because
 * that entry stands before the one with "house". Without a match the result is an empty list,
 * never undefined, and canPlan relies on that.
 */
export const needsOf = (title: string) => PLANS.find(([planned]) => planned.test(title))?.[1] ?? [];

export const canPlan = (title: string): boolean => needsOf(title).length > 0;
