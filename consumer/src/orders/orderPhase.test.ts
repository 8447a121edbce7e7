import { orderPhase } from './orderPhase';

it.each([
  ['SUBSTITUTION_OFFERED', 'needs-you'],
  ['PARTIALLY_FULFILLED', 'issue'],
  ['MARKED_DELIVERED', 'past'],
  ['AWAITING_RIDER_ASSIGNMENT', 'active'],
  ['ON_HOLD', 'active'],
])('lists an order that is %s under %s', (state, phase) => expect(orderPhase(state)).toBe(phase));
