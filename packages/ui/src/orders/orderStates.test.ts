import { ORDER_STATUS_LABEL, orderStatusLabel } from './orderStatusLabel';
import { ORDER_EXCEPTION_STATES, orderStatusTone } from './orderStatusTone';
import { orderStepReached } from './orderSteps';
import { orderWaitingOn } from './orderWaitingOn';

it('tells each audience about a state in its own words', () => {
  const words = (state: string) =>
    (['customer', 'merchant', 'staff', 'public'] as const).map((audience) => orderStatusLabel(state, audience));
  expect(words('SETTLEMENT_ELIGIBLE')).toEqual(['Completed', 'Settled', 'Ready for settlement', 'Completed']);
  expect(words('HELD_FOR_INVESTIGATION')[2]).toBe('Held for investigation');
  expect([orderWaitingOn('AWAITING_RIDER_ASSIGNMENT', 'staff'), orderWaitingOn('PREPARING', 'merchant')]).toEqual([
    'Operations',
    'you',
  ]);
});

it('has a step on the journey for every state that is not off it', () => {
  const states = Object.keys(ORDER_STATUS_LABEL.customer);
  const astray = states.filter((state) => (orderStepReached(state) === null) !== ORDER_EXCEPTION_STATES.has(state));
  expect(astray).toEqual(['RESOLVED_RELEASE']);
});

it.each([
  ['ON_HOLD', 'On hold'],
  ['constructor', 'Constructor'],
])('takes %s, a state newer than the app, as it comes', (state, label) => {
  expect([
    orderStatusLabel(state, 'customer'),
    orderStatusTone(state),
    orderStepReached(state),
    orderWaitingOn(state, 'customer'),
  ]).toEqual([label, 'healthy', null, null]);
});
