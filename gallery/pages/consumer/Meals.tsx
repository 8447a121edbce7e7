/*
 * Shows the option picker of a dish and the row of a restaurant in several states. Both pickers
 * are controlled by the same choices in Page, so what is chosen in the first also reaches the
 * disabled one. The restaurant rows take constants, and their callbacks do nothing.
 */
import { MealChoicePicker, RestaurantRow } from '@marevo/consumer/parts';
import { type ComponentProps, useState } from 'react';
import { drawnPicture } from '../../frame/drawnPicture';
import { Sample } from '../../frame/Sample';

type Restaurant = ComponentProps<typeof RestaurantRow>['restaurant'];
type Options = ComponentProps<typeof MealChoicePicker>['options'];

const photo_url = drawnPicture({ width: 400, height: 300, color: '#B45309' });

const restaurant: Restaurant = {
  merchant_id: 'kitchen',
  name: 'Wandegeya Kitchen',
  ward_name: 'Wandegeya',
  open_now: true,
  rating: 4.4,
  review_count: 31,
  food_preview: [
    { merchant_product_id: 'rice', name: 'Rice with beef stew', usual_price: 12_000, from_price: true, photo_url },
    { merchant_product_id: 'pilau', name: 'Pilau with kachumbari and a piece of roast goat', photo_url: null },
  ],
};

/**
 * Leaves out the ward, the rating and the dishes to show a row with little data. The same object
 * serves two samples that differ only in isFresh.
 */
const closed: Restaurant = {
  merchant_id: 'grill',
  name: 'The Ntinda Stretcher Road Charcoal Grill and Family Garden',
  open_now: false,
  next_opening_at: '2026-01-05T15:00:00Z',
  review_count: 0,
  sponsored: true,
};

/**
 * Prices belong to values by position: Large goes with 3000 and Cheese with 2000, so edit both
 * arrays together. Three extras against a max_select of 2 let the limit be reached.
 */
const OPTIONS: Options = [
  { key: 'size', label: 'Size', type: 'CHOICE', required: true, values: ['Regular', 'Large'], prices: [0, 3_000] },
  {
    key: 'extras',
    label: 'Extras',
    type: 'MULTI',
    required: false,
    values: ['Egg', 'Avocado', 'Cheese'],
    prices: [1_000, 1_500, 2_000],
    max_select: 2,
  },
  { key: 'note', label: 'Note for the kitchen', type: 'TEXT', required: false },
];

const nothing = () => undefined;

export function Page() {
  // Starts with the one required option filled in and the optional ones absent. The setter is
  // passed straight to onChange and replaces the state without merging, so the picker has to hand
  // over the complete set of choices.
  const [choices, setChoices] = useState<ComponentProps<typeof MealChoicePicker>['value']>({ size: 'Large' });
  return (
    <>
      <Sample name="Choices for a dish">
        <MealChoicePicker options={OPTIONS} value={choices} onChange={setChoices} />
      </Sample>
      <Sample name="Locked">
        <MealChoicePicker options={OPTIONS} value={choices} onChange={setChoices} disabled />
      </Sample>
      <Sample name="Open">
        <RestaurantRow restaurant={restaurant} isFresh onOpen={nothing} onOpenDish={nothing} />
      </Sample>
      <Sample name="Closed, without dishes or a picture">
        <RestaurantRow restaurant={closed} isFresh onOpen={nothing} onOpenDish={nothing} />
      </Sample>
      <Sample name="Not checked lately">
        <RestaurantRow restaurant={closed} isFresh={false} onOpen={nothing} onOpenDish={nothing} />
      </Sample>
    </>
  );
}
