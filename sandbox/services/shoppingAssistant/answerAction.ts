/*
 * Carries out taps on the assistant's answers. A tap's type picks an entry of ACTIONS, which gets
 * the raw fields of the tap, changes the cart or a mission where needed, and returns the blocks to
 * show next. Mission changes write directly into the objects that missionOf gives. Those made
 * through onBasket end with the basket drawn anew, so the change has to come before the drawing.
 */
import { cartsIn } from '../../records/cart';
import type { Shopper } from '../../records/shopper';
import { record, text } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { saleOf } from '../shopping/marketplace';
import { missingChoice } from '../shopping/productPage';
import { putInCart } from '../shopping/putInCart';
import { cartSummary, checkoutPrompt, productCard, productCards } from './goods';
import { basketBlock, briefBlock, missionOf, resolveNeed } from './missions';
import type { Answer } from './orders';
import { readSentence } from './readSentence';

type Act = (world: World, customer: Shopper, action: Record<string, unknown>) => Answer;

/**
 * Wraps a change that has no answer of its own. If the change throws, no basket is drawn and the
 * refusal reaches the caller.
 */
const onBasket =
  (change: (world: World, customer: Shopper, action: Record<string, unknown>) => void): Act =>
  (world, customer, action) => {
    change(world, customer, action);
    return { text: '', blocks: [basketBlock(world, missionOf(world, customer, action.mission_id))] };
  };

function needOf(world: World, customer: Shopper, { mission_id, item_id }: Record<string, unknown>) {
  // This is the need itself and not a copy, so set_requirement can write its quantity straight
  // into the list.
  const found = missionOf(world, customer, mission_id).needs.find(({ id }) => id === item_id);
  if (!found) throw new Refusal(404, 'This is no longer on the list.');
  return found;
}

/** The goods that a search named, which may have been a whole sentence. */
const goodsIn = (world: World, query: unknown) => readSentence(world, text(query)).words.join(' ') || text(query);

/**
 * Values from a tap are unchecked: the string "2" gives undefined, and add_item then puts in 1.
 */
const amount = (value: unknown) => (typeof value === 'number' ? value : undefined);

/** What a tap on a part of an answer does. */
export const ACTIONS: Record<string, Act> = {
  add_item: (world, customer, { merchant_product_id, quantity }) => {
    const sale = saleOf(world, merchant_product_id);
    const { offer, product, meal } = sale;
    const missing = missingChoice(sale);
    // This comes before putInCart, so an item that still lacks a choice stays out of the cart and
    // its card is shown with the question.
    if (missing) {
      const cards = [productCard(world, sale, amount(quantity))];
      return { text: missing, blocks: [{ type: 'product_cards', cards }] };
    }
    putInCart(world, customer.customerId, [{ offerId: offer.id, quantity: amount(quantity) ?? 1 }]);
    // Read after putInCart, so that the lines show the cart with the new item.
    const { lines = [] } = cartsIn(world).get(customer.customerId) ?? {};
    // The warning is for goods that join a meal already in the cart; adding a meal gives no such
    // text.
    const joinsFood = !meal && lines.some(({ offerId }) => saleOf(world, offerId).meal);
    const alone = ' But food is ordered alone: take out the food or this item before you order.';
    return {
      text: `${product.name} is in your cart.${joinsFood ? alone : ''}`,
      blocks: [cartSummary(world, customer)],
    };
  },
  review_cart: (world, customer) => ({ text: '', blocks: [checkoutPrompt(world, customer)] }),
  search: (world, customer, { query }) => search(world, customer, { words: goodsIn(world, query) }),
  refine: (world, customer, { query, min_price, max_price }) =>
    search(world, customer, { words: goodsIn(world, query), lowest: amount(min_price), highest: amount(max_price) }),
  save_candidate: (world, customer, { mission_id, merchant_product_id }) => {
    const { candidates } = missionOf(world, customer, mission_id);
    const id = text(merchant_product_id);
    // A second tap on the same item leaves the list as it is.
    if (!candidates.some((one) => one.merchant_product_id === id)) {
      candidates.push({ merchant_product_id: id, state: 'SAVED' });
    }
    return { text: 'I keep it with your mission.' };
  },
  patch_brief: (world, customer, { mission_id, patch }) => {
    const mission = missionOf(world, customer, mission_id);
    // Keys in the patch replace those of the brief and the others stay. A nested value is replaced
    // whole, not merged.
    Object.assign(mission.brief, record(patch));
    return { text: '', blocks: [briefBlock(mission)] };
  },
  set_budget: onBasket((world, customer, { mission_id, budget_max }) => {
    // Anything but a number clears the budget.
    missionOf(world, customer, mission_id).brief.budget_max = amount(budget_max);
  }),
  resolve_requirement: onBasket((world, customer, action) =>
    resolveNeed(world, customer, { wanted: needOf(world, customer, action), categoryId: action.category_id }),
  ),
  set_requirement: onBasket((world, customer, action) => {
    needOf(world, customer, action).quantity = amount(action.quantity) ?? 1;
  }),
  remove_requirement: onBasket((world, customer, action) => {
    const { needs } = missionOf(world, customer, action.mission_id);
    // needOf throws for an unknown item before splice runs. Otherwise indexOf would give -1, and
    // splice would take out the last need.
    needs.splice(needs.indexOf(needOf(world, customer, action)), 1);
  }),
  confirm_basket: (world, customer, { mission_id }) => {
    const mission = missionOf(world, customer, mission_id);
    mission.isConfirmed = true;
    // A need without words gives its empty words instead of cards, and a search may find nothing.
    // Both are filtered out below, so only real blocks are shown.
    const options = mission.needs.map(
      ({ words, quantity }) => words && productCards(world, customer, { words, units: quantity }),
    );
    return {
      text: 'These are the options.',
      blocks: [...options.filter((one) => one !== undefined && one !== ''), basketBlock(world, mission)],
    };
  },
};

function search(world: World, customer: Shopper, wanted: Parameters<typeof productCards>[2]): Answer {
  const found = productCards(world, customer, wanted);
  if (found) return { text: 'This is what I found.', blocks: [found] };
  const text = 'Nothing like this is sold near you.';
  return { text: '', blocks: [{ type: 'notice', text, link: { route: 'Browse' } }] };
}
