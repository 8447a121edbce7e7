import { chosenValues } from '@marevo/ui/choices';
import type { CartItem, ConsumerCart, NewCartItem } from '../../api/calls/cart';
import type { MealChoices, MealOption } from '../../records/restaurants/mealOption';
import type { MenuDish, RestaurantMenuRecord } from '../../records/restaurants/restaurantRecord';
import { mealOfferKey } from '../meals/mealOfferKey';
import { findDish } from './findDish';

const DISHES = 20;

/** A dish on its way into the cart, as it was when its buyer chose it. */
export interface MealToAdd {
  item: NewCartItem;
  offerKey: string;
  /** What lies in the cart that `item` names: all of it goes if the meal replaces it. */
  inCart?: readonly CartItem[] | null;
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
  /** The dish for which another screen has opened the menu. */
  routeDishId?: string;
  isRouteDishSought: boolean;
  open?: OpenDish;
  /** The dishes for which something was chosen and that are not in the cart yet, by id: each opens as it was left. */
  chosen: Readonly<Record<string, OpenDish>>;
  /** `mayRepeat`: another tap on "Add food" may add the open dish. */
  notice?: { tone: 'success' | 'alert'; text: string; mayRepeat?: boolean };
  /** The dish that was added last. */
  addedId?: string;
  /** The meal that waits until the buyer gives up another seller's goods in the cart. */
  replacement?: MealToAdd;
  /** The last meal may be in the cart, so the user has to check the cart before adding more. */
  mustCheckCart: boolean;
  /** The cart before that meal was sent. */
  cartBefore?: NewCartItem['food_cart_revision'];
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
  | { type: 'left' }
  | { type: 'refused'; text: string; mayRepeat?: boolean }
  | { type: 'dishChanged' }
  | { type: 'otherSellerFound'; replacement: MealToAdd }
  | { type: 'outcomeLost'; cartBefore: NewCartItem['food_cart_revision'] }
  | { type: 'cartKept' }
  | { type: 'cartRead'; now: ConsumerCart }
  | { type: 'cartChecked'; now: ConsumerCart };

export const firstMenuState = (routeDishId?: string, chosen: MenuState['chosen'] = {}): MenuState => ({
  search: '',
  showsSoldOut: false,
  showsDetails: false,
  shown: DISHES,
  routeDishId,
  isRouteDishSought: false,
  chosen,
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
      // The search is emptied, too: the next dish is often for somebody else.
      const closed = { open: undefined, routeDishId: undefined, replacement: undefined, search: '' };
      return { ...withoutChosen(state, action.id), ...closed, notice, addedId: action.id };
    }
    case 'left': {
      // While the user is away, an added meal may leave the cart again, but a refusal still holds.
      const notice = state.notice?.tone === 'success' ? undefined : state.notice;
      return { ...state, notice, addedId: undefined };
    }
    case 'refused': {
      const { text, mayRepeat } = action;
      return { ...state, replacement: undefined, notice: { tone: 'alert', text, mayRepeat } };
    }
    case 'dishChanged': {
      const text = 'This food has changed. Check the meal again.';
      return { ...state, replacement: undefined, notice: { tone: 'alert', text } };
    }
    case 'otherSellerFound':
      return { ...state, replacement: action.replacement };
    case 'outcomeLost': {
      const text = 'We could not confirm the addition. Check your cart before adding more.';
      const notice = { tone: 'alert', text } as const;
      return { ...state, replacement: undefined, mustCheckCart: true, cartBefore: action.cartBefore, notice };
    }
    case 'cartKept':
      return { ...state, open: undefined, replacement: undefined };
    case 'cartRead': {
      // The buyer was asked about another cart, such as one that they have emptied since. The dish stays open.
      const isPast = state.replacement && hasChanged(action.now, state.replacement.item.food_cart_revision);
      return isPast ? { ...state, replacement: undefined } : state;
    }
    case 'cartChecked': {
      const { now } = action;
      // The meal has arrived, so its choices are cleared: one more tap must not add it again.
      const isAdded =
        hasChanged(now, state.cartBefore) && now.items?.some(({ merchant_product_id: id }) => id === state.open?.id);
      return {
        ...(isAdded ? { ...withoutChosen(state, state.open?.id), search: '' } : state),
        open: undefined,
        mustCheckCart: false,
        notice: undefined,
      };
    }
  }
}

const hasChanged = ({ cart }: ConsumerCart, before: NewCartItem['food_cart_revision']): boolean =>
  (cart?.cart_id ?? null) !== (before?.cart_id ?? null) || (cart?.version ?? null) !== (before?.version ?? null);

function withOpen(state: MenuState, dish: MenuDish): MenuState {
  const { merchant_product_id: id, options } = dish;
  const left = state.chosen[id] ?? { showsExtras: false, choices: {}, quantity: 1 };
  const choices = stillOffered(left.choices, options);
  // Some of the choices are no longer offered. The user must not believe that the kitchen still gets them.
  const isLess = countOf(choices) < countOf(left.choices);
  return {
    ...state,
    notice: isLess ? { tone: 'alert', text: 'The meal options have changed. Choose again.' } : undefined,
    open: { ...left, id, offerKey: mealOfferKey(dish), choices },
  };
}

function changeOpen(state: MenuState, change: (open: OpenDish) => Partial<OpenDish>): MenuState {
  if (!state.open) return state;
  const open = { ...state.open, ...change(state.open) };
  return { ...state, open, chosen: { ...state.chosen, [open.id]: open } };
}

export function withoutChosen<State extends Pick<MenuState, 'chosen'>>(state: State, id = ''): State {
  const { [id]: _, ...chosen } = state.chosen;
  return { ...state, chosen };
}

function stillOffered(choices: MealChoices, options: readonly MealOption[]): MealChoices {
  const offered = options.map((option) => {
    const isOffered = (value: string) => option.type === 'TEXT' || option.values?.includes(value);
    const values = chosenValues(option, choices).filter(isOffered);
    return [option.key, option.type === 'MULTI' ? values : (values[0] ?? '')] as const;
  });
  return Object.fromEntries(offered.filter(([, entry]) => entry.length > 0));
}

const countOf = (choices: MealChoices): number => Object.values(choices).flat().filter(Boolean).length;
