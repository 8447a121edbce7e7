/*
 * Runs `useOwnSteps` through one order's states, checking the count after each.
 */
import { renderHook } from '@testing-library/react-native';
import type { PurchaseOrderLifecycle } from '../../records/PurchaseOrder';
import { useOwnSteps } from './useOwnSteps';

it('counts what the buyer has brought about, and not what a timed read finds', () => {
  const { result, rerender } = renderHook(useOwnSteps, { initialProps: 'DRAFT' as PurchaseOrderLifecycle });
  const moveTo = (lifecycle: PurchaseOrderLifecycle) => {
    rerender(lifecycle);
    return result.current.steps;
  };
  expect(moveTo('AWAITING_REVIEW')).toBe(1);
  expect(moveTo('AWAITING_PAYMENT')).toBe(1);
  // The next rerender keeps the state, so the effect doesn't run and the noted action still counts
  // for 'PAID'. That change uses it up, so 'PROCESSING' adds nothing.
  result.current.noteAction();
  expect(moveTo('AWAITING_PAYMENT')).toBe(1);
  expect(moveTo('PAID')).toBe(2);
  expect(moveTo('PROCESSING')).toBe(2);
});
