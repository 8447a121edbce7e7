import { useNetworkStatus } from '@marevo/ui';
import { perSignIn, useKeptAction } from '@marevo/ui/writes';
import { useFocusEffect } from '@react-navigation/native';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useCallback, useEffect, useReducer } from 'react';
import { getCartUnasked } from '../../api/calls/cart';
import { accountKey, captureSessionGuard } from '../../api/clientSession';
import { cartQuery } from '../../cart/cartQuery';
import { cartWork } from '../../cart/changes/CartWork';
import { useNoteAddition } from '../../cart/changes/missingGoods';
import type { RestaurantMenuRecord } from '../../records/restaurants/restaurantRecord';
import { readableDiscoveryData } from '../../search/discoveryAnswer';
import { mealOfferKey } from '../meals/mealOfferKey';
import { restaurantQuery } from '../restaurantQuery';
import { addDish, whyMissing } from './addDish';
import { mealTotal } from './dishPrice';
import { findDish } from './findDish';
import { mealsInCart } from './mealsInCart';
import { firstMenuState, type MealToAdd, type MenuState, menuState, withoutChosen } from './menuState';
import { useMenuRead } from './useMenuRead';

/** What was chosen from a menu and is not in the cart yet. It stays for a user who leaves the restaurant. */
const keptMeals = perSignIn((): Pick<MenuState, 'chosen'> => ({ chosen: {} }));

/** A restaurant's menu, what was chosen from it, and the way into the cart. */
export function useRestaurantMenu(storeRef: string, dishId?: string) {
  const queries = useQueryClient();
  const { online } = useNetworkStatus();
  const name = accountKey(`menu ${storeRef}`);
  const kept = keptMeals(name);
  const [state, dispatch] = useReducer(menuState, dishId, (id) => firstMenuState(id, kept.chosen));
  const { running, busy, run } = useKeptAction(name);
  const noteAddition = useNoteAddition();
  const read = useMenuRead(storeRef);
  const { menu } = read;
  const { queryKey } = restaurantQuery(storeRef);
  const canOrder = read.isFresh && menu?.open_now === true;

  const cart = useQuery({ ...cartQuery, queryFn: getCartUnasked, staleTime: 0 });

  useEffect(() => {
    if (menu) dispatch({ type: 'menuArrived', menu });
  }, [menu]);

  const { data: heldCart } = cart;
  useEffect(() => {
    if (heldCart) dispatch({ type: 'cartRead', now: heldCart });
  }, [heldCart]);

  useFocusEffect(
    useCallback(() => {
      const leave = () => dispatch({ type: 'left' });
      // Also clears what an answer has shown while the user was away.
      leave();
      return leave;
    }, []),
  );

  const { chosen } = state;
  useEffect(() => {
    kept.chosen = chosen;
  }, [kept, chosen]);

  const isLocked = busy || state.mustCheckCart || state.replacement !== undefined;

  const submit = (meal: MealToAdd) =>
    run('add', async () => {
      dispatch({ type: 'addStarted' });
      const isSameSession = captureSessionGuard();
      const id = meal.item.merchant_product_id;
      const keep = (now: RestaurantMenuRecord) => queries.setQueryData(queryKey, now);
      const outcome = await cartWork(queries).add(() => addDish(meal, { storeRef, keep }), {
        // After a lost answer, the meal may be in the cart.
        isIn: ({ type }) => type === 'added' || type === 'outcomeLost',
        offerId: id,
      });
      if (outcome.type === 'added') kept.chosen = withoutChosen(kept, id).chosen;
      noteAddition(findDish(menu, id)?.name ?? 'your last meal', whyMissing(outcome));
      if (!isSameSession()) return;
      dispatch(outcome);
      if (outcome.type === 'refused') void queries.invalidateQueries({ queryKey });
    });

  /** Puts the open dish into the cart. */
  const add = () => {
    const { open } = state;
    // The menu may have been read again since it was drawn.
    const dish = findDish(queries.getQueryData(queryKey), open?.id);
    if (!open || !dish || isLocked || !canOrder) return;
    if (mealOfferKey(dish) !== open.offerKey) {
      return dispatch({ type: 'refused', text: 'This meal has changed. Review it before adding.' });
    }
    const total = mealTotal(dish, open);
    if (!total) return;
    const item = {
      merchant_product_id: open.id,
      quantity: open.quantity,
      expected_food_unit_price: total.each,
      ...(dish.options.length > 0 && { customization: open.choices }),
    };
    void submit({ item, offerKey: open.offerKey });
  };

  /** Adds the dish that waits, in place of all that the cart holds. */
  const replaceCart = () => {
    if (state.replacement && canOrder) void submit(state.replacement);
  };

  /** Reads the cart after a lost answer. The meal is not added again by itself. */
  const checkCart = () =>
    void run('check', async () => {
      const isSameSession = captureSessionGuard();
      const { data, isSuccess } = await cart.refetch();
      if (isSameSession() && isSuccess) dispatch({ type: 'cartChecked', now: data });
    });

  return {
    ...read,
    state,
    dispatch,
    online,
    canOrder,
    isAdding: running === 'add',
    isCheckingCart: running === 'check',
    /** Nothing can be chosen or added now. */
    isLocked,
    inCart: mealsInCart(readableDiscoveryData(cart), menu?.merchant_id),
    add,
    replaceCart,
    checkCart,
  };
}

export type RestaurantMenuPage = ReturnType<typeof useRestaurantMenu>;
