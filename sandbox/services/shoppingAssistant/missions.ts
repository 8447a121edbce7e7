/*
 * Turns a title such as a customer's plan into a mission with a list of needs, and describes it in
 * blocks for the conversation. startMission picks an offer for each need where it can and puts the
 * mission into the world's list, from which missionsOf and missionOf read. Costs are not stored:
 * planOf works them out from the current offers at each call, and the budget and basket blocks
 * take their totals from it. resolveNeed changes a need in place, so later plans show the choice.
 */
import type { Block } from '../../records/assistantConversation';
import { type Mission, mission, missionsIn, type Need } from '../../records/mission';
import { newId } from '../../records/newId';
import type { Shopper } from '../../records/shopper';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { findSales, matches } from '../shopping/goods';
import { type Sale, saleOf } from '../shopping/marketplace';
import { deliveryFee } from './deliveryFee';
import { FOR_GUESTS, GUESTS, needsOf } from './plans';

/**
 * The goods with these words in their name that cost least once they are brought. Their category may hold others, too,
 * such as "Sugar, Tea & Coffee".
 */
function cheapest(world: World, customer: Shopper, { words, quantity }: { words: string; quantity: number }) {
  // Delivery is counted for the whole quantity, so the lowest price need not win: two at 3000 with
  // 4000 for delivery cost 10000, and lose to two at 4000 with 1000, which cost 9000.
  const costOf = (sale: Sale) => sale.offer.price * quantity + deliveryFee(world, customer, { sale, quantity });
  // Gives undefined if nothing has the words in its name; the need then stays without an offer.
  return findSales(world, { q: words })
    .filter(({ product }) => matches(product.name, words))
    .sort((a, b) => costOf(a) - costOf(b))[0];
}

/**
 * The id made here is what planOf and basketBlock pass on as item_id.
 */
const need = (fields: Omit<Need, 'id'>): Need => ({ id: newId('need'), ...fields });

/**
 * The group must not capture: startMission maps over the whole match, and a captured part would
 * become a second constraint. Without "g", only the first day counts, so "Party on Saturday" gives
 * just "Before Saturday".
 */
const WEEKDAY = /\b(?:Mon|Tues|Wednes|Thurs|Fri|Satur|Sun)day\b/i;

/**
 * resolveNeed compares the category_id with the customer's choice, and searches for goods by the
 * label.
 */
const DRINKS = [
  { category_id: 'milk', label: 'Milk' },
  { category_id: 'tea', label: 'Tea' },
];

export function startMission(
  world: World,
  customer: Shopper,
  { title, budget, people = GUESTS }: { title: string; budget?: number; people?: number },
) {
  const needs = needsOf(title);
  // This compares identity, not content: if needsOf returned a copy of FOR_GUESTS, the quantities
  // would no longer grow with the number of people.
  const times = needs === FOR_GUESTS ? people / GUESTS : 1;
  const constraints = (WEEKDAY.exec(title) ?? []).map((day) => `Before ${day}`);
  const started = mission({
    customerId: customer.customerId,
    title,
    brief: { intent_text: title, budget_max: budget, fulfillment: 'DELIVERY', constraints },
    needs: needs.map(([label, quantity, unit]) => {
      const words = label.toLowerCase();
      // Rounded up, so that nobody goes short: with half as many people again as GUESTS, 3 becomes
      // 4.5 and then 5.
      const wanted = { label, quantity: Math.ceil(quantity * times), unit };
      // A drink gets kinds to choose from, but no offer, and so has no price until resolveNeed is
      // called.
      return need(
        label === 'Something to drink'
          ? { ...wanted, kinds: DRINKS }
          : { ...wanted, words, offerId: cheapest(world, customer, { words, quantity: wanted.quantity })?.offer.id },
      );
    }),
  });
  // Added at the front, so missionsOf lists the newest first.
  missionsIn(world).unshift(started);
  return started;
}

export const missionsOf = (world: World, { customerId }: Shopper): Mission[] =>
  missionsIn(world).filter((one) => one.customerId === customerId);

/**
 * Looks only among the customer's own missions, so the id of somebody else's gets the same 404 as
 * an unknown one.
 */
export function missionOf(world: World, customer: Shopper, id: unknown): Mission {
  const found = missionsOf(world, customer).find((one) => one.id === id);
  if (!found) throw new Refusal(404, 'This mission does not exist.');
  return found;
}

/**
 * Covers the goods alone, although cheapest chose the offer with delivery in mind. Undefined means
 * that no offer is chosen, which is not the same as a cost of 0.
 */
const costOf = (world: World, { offerId, quantity }: Need) =>
  offerId === undefined ? undefined : saleOf(world, offerId).offer.price * quantity;

export function planOf(world: World, { needs, brief }: Mission) {
  const items = needs.map((one) => ({
    item_id: one.id,
    quantity: one.quantity,
    name: one.label,
    status: 'PENDING',
    estimated_cost: costOf(world, one) ?? null,
  }));
  // Needs without a price add nothing, so the total is a lower bound: 5000 and null make 5000. The
  // unpriced_count in the other blocks tells how many were left out.
  const estimated_total = items.reduce((sum, { estimated_cost }) => sum + (estimated_cost ?? 0), 0);
  return { budget_max: brief.budget_max ?? null, target_date: null, estimated_total, items };
}

/**
 * Refuses a missing budget, and one of 0. The delta has no sign, so over_budget tells its
 * direction: 52000 against 50000 gives 2000 and true. A total equal to the budget is not over it.
 */
export function budgetCheckOf(world: World, one: Mission) {
  const { estimated_total, items, budget_max: budget } = planOf(world, one);
  if (!budget) throw new Refusal(409, 'This plan has no budget yet.');
  return {
    estimated_total,
    budget,
    delta: Math.abs(estimated_total - budget),
    over_budget: estimated_total > budget,
    currency: 'UGX',
    unpriced_count: items.filter(({ estimated_cost }) => estimated_cost === null).length,
    lower_cost_alternatives: [],
  };
}

export const briefBlock = ({ id, brief }: Mission): Block => ({ type: 'brief', mission_id: id, ...brief });

export const planBlock = (world: World, one: Mission): Block => ({
  type: 'plan_summary',
  mission_id: one.id,
  title: one.title,
  ...planOf(world, one),
});

/**
 * Throws without a budget, as budgetCheckOf does, while basketBlock also works without one.
 */
export function budgetBlock(world: World, one: Mission): Block {
  const { lower_cost_alternatives: alternatives, ...check } = budgetCheckOf(world, one);
  return { type: 'budget_check', kind: 'ESTIMATE', ...check, alternatives };
}

export function basketBlock(world: World, one: Mission): Block {
  const { estimated_total, items } = planOf(world, one);
  return {
    type: 'basket_plan',
    mission_id: one.id,
    title: one.title,
    state: one.isConfirmed ? 'CONFIRMED' : 'PROPOSED',
    budget_max: one.brief.budget_max,
    estimated_total: { kind: 'ESTIMATE', amount: estimated_total },
    unpriced_count: items.filter(({ estimated_cost }) => estimated_cost === null).length,
    requirements: one.needs.map((wanted) => {
      // Checked against undefined further down, so that a cost of 0 still shows an estimate.
      const amount = costOf(world, wanted);
      return {
        item_id: wanted.id,
        label: wanted.label,
        status: wanted.offerId ? 'READY' : 'NEEDS_INPUT',
        chips: wanted.kinds,
        quantity: wanted.quantity,
        unit: wanted.unit,
        ...(amount !== undefined && { estimate: { kind: 'ESTIMATE', amount } }),
      };
    }),
  };
}

/** Chooses the kind of a thing, such as milk for "something to drink". */
export function resolveNeed(
  world: World,
  customer: Shopper,
  { wanted, categoryId }: { wanted: Need; categoryId: unknown },
): void {
  // A need without kinds is refused as well, before anything is changed.
  const kind = wanted.kinds?.find(({ category_id }) => category_id === categoryId);
  if (!kind) throw new Refusal(400, 'Choose one of these.');
  const words = kind.label.toLowerCase();
  const found = cheapest(world, customer, { words, quantity: wanted.quantity });
  // The kinds stay, so another can be chosen later. If no goods are found, offerId becomes
  // undefined and replaces an earlier choice.
  Object.assign(wanted, { label: kind.label, words, offerId: found?.offer.id });
}
