import type { NewCartItem } from '../../api/calls/cart';
import type { MealChoices } from '../../records/restaurants/mealOption';
import type { MenuDish, RestaurantMenuRecord } from '../../records/restaurants/restaurantRecord';
import { mealOfferKey } from '../meals/mealOfferKey';
import { findDish } from './findDish';

const DISHES = 20;

/** A dish on its way into the cart, as it was when its buyer chose it. */
export interface MealToAdd {
  item: NewCartItem;
  offerKey: string;
}

/** The dish whose card is open, with what was chosen for it. */
export interface OpenDish {
  id: string;
  /** Tells whether the dish has changed since. */
  offerKey: string;
  showsExtras: boolean;
  choices: MealChoices;
  quantity: number;
}

export interface MenuState {
  search: string;
  section?: string;
  showsSoldOut: boolean;
  showsDetails: boolean;
  /** How many dishes are drawn. */
  shown: number;
  /** The dish that the way here has named. */
  routeDishId?: string;
  isRouteDishSought: boolean;
  open?: OpenDish;
  notice?: { tone: 'success' | 'alert'; text: string };
  /** The dish that was added last. */
  addedId?: string;
  /** Waits until the buyer gives up what another seller has in the cart. */
  replacement?: MealToAdd;
  /** An addition may have gone through: nothing more is added before somebody has looked. */
  mustCheckCart: boolean;
}

export type MenuAction =
  | { type: 'searched'; text: string }
  | { type: 'sectionChosen'; section?: string }
  | { type: 'soldOutTapped' }
  | { type: 'detailsTapped' }
  | { type: 'moreTapped' }
  | { type: 'wholeMenuTapped' }
  | { type: 'menuArrived'; menu: RestaurantMenuRecord }
  | { type: 'dishOpened'; dish: MenuDish }
  | { type: 'extrasTapped' }
  | { type: 'chosen'; choices: MealChoices }
  | { type: 'quantityChosen'; quantity: number }
  | { type: 'addStarted' }
  | { type: 'added'; id: string; name: string }
  | { type: 'refused'; text: string }
  | { type: 'dishChanged' }
  | { type: 'otherSellerFound'; replacement: MealToAdd }
  | { type: 'outcomeLost' }
  | { type: 'cartKept' }
  | { type: 'cartChecked' };

export const firstMenuState = (routeDishId?: string): MenuState => ({
  search: '',
  showsSoldOut: false,
  showsDetails: false,
  shown: DISHES,
  routeDishId,
  isRouteDishSought: false,
  mustCheckCart: false,
});

export function menuState(state: MenuState, action: MenuAction): MenuState {
  switch (action.type) {
    case 'searched':
      return { ...state, search: action.text, shown: DISHES };
    case 'sectionChosen':
      return { ...state, section: action.section, shown: DISHES };
    case 'soldOutTapped':
      return { ...state, showsSoldOut: !state.showsSoldOut, shown: DISHES };
    case 'detailsTapped':
      return { ...state, showsDetails: !state.showsDetails };
    case 'moreTapped':
      return { ...state, shown: state.shown + DISHES };
    case 'wholeMenuTapped':
      return { ...state, open: undefined, routeDishId: undefined, search: '', section: undefined, shown: DISHES };
    case 'menuArrived': {
      if (state.isRouteDishSought) return state;
      const dish = findDish(action.menu, state.routeDishId);
      return { ...(dish ? withOpen(state, dish) : state), isRouteDishSought: true };
    }
    case 'dishOpened':
      return withOpen(state, action.dish);
    case 'extrasTapped':
      return changeOpen(state, ({ showsExtras }) => ({ showsExtras: !showsExtras }));
    case 'chosen':
      return changeOpen(state, () => ({ choices: action.choices }));
    case 'quantityChosen':
      return changeOpen(state, () => ({ quantity: action.quantity }));
    case 'addStarted':
      return { ...state, notice: undefined, addedId: undefined };
    case 'added': {
      const notice = { tone: 'success', text: `${action.name} added to your cart.` } as const;
      const closed = { open: undefined, routeDishId: undefined, replacement: undefined };
      return { ...state, ...closed, notice, addedId: action.id };
    }
    case 'refused':
      return { ...state, replacement: undefined, notice: { tone: 'alert', text: action.text } };
    case 'dishChanged': {
      const text = 'This food has changed. Check the meal again.';
      return { ...state, replacement: undefined, notice: { tone: 'alert', text } };
    }
    case 'otherSellerFound':
      return { ...state, replacement: action.replacement };
    case 'outcomeLost': {
      const text = 'We could not confirm the addition. Check your cart before adding more.';
      return { ...state, replacement: undefined, mustCheckCart: true, notice: { tone: 'alert', text } };
    }
    case 'cartKept':
      return { ...state, open: undefined, replacement: undefined };
    case 'cartChecked':
      return { ...state, open: undefined, mustCheckCart: false, notice: undefined };
  }
}

const withOpen = (state: MenuState, dish: MenuDish): MenuState => ({
  ...state,
  notice: undefined,
  open: {
    id: dish.merchant_product_id,
    offerKey: mealOfferKey(dish),
    showsExtras: false,
    choices: {},
    quantity: 1,
  },
});

const changeOpen = (state: MenuState, change: (open: OpenDish) => Partial<OpenDish>): MenuState =>
  state.open ? { ...state, open: { ...state.open, ...change(state.open) } } : state;
