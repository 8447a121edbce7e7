import { useEffect, useRef, useState } from 'react';
import type { PurchaseOrderLifecycle } from '../../records/PurchaseOrder';

/**
 * Counts how often the buyer's own taps have moved an order on. What the shop does meanwhile, a timed read finds: that
 * must not move the page.
 */
export function useOwnSteps(lifecycle: PurchaseOrderLifecycle) {
  const [steps, setSteps] = useState(0);
  const seen = useRef({ lifecycle, hasActed: false });
  useEffect(() => {
    const { lifecycle: before, hasActed } = seen.current;
    seen.current = { lifecycle, hasActed: false };
    // Nobody but its buyers sends a draft.
    if (before !== lifecycle && (hasActed || before === 'DRAFT')) setSteps((count) => count + 1);
  }, [lifecycle]);
  return {
    steps,
    noteAction: () => {
      seen.current.hasActed = true;
    },
  };
}
