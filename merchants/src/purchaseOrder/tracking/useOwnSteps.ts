import { useEffect, useRef, useState } from 'react';
import type { PurchaseOrderLifecycle } from '../../records/PurchaseOrder';

/**
 * Counts how often the buyer's own taps have moved an order on. Changes by the shop don't count: a timed read finds
 * them, and they must not move the page.
 */
export function useOwnSteps(lifecycle: PurchaseOrderLifecycle) {
  const [steps, setSteps] = useState(0);
  const seen = useRef({ lifecycle, hasActed: false });
  useEffect(() => {
    const { lifecycle: before, hasActed } = seen.current;
    seen.current = { lifecycle, hasActed: false };
    // Only the buyer sends a draft, so that is always their own step.
    if (before !== lifecycle && (hasActed || before === 'DRAFT')) setSteps((count) => count + 1);
  }, [lifecycle]);
  return {
    steps,
    noteAction: () => {
      seen.current.hasActed = true;
    },
  };
}
