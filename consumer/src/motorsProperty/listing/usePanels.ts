import { useState } from 'react';
import type { ListingWrites } from './useListingWrites';

export type MotorPanel = 'contact' | 'visit' | 'offer' | 'report';

export type PropertyPanel = MotorPanel | 'checks' | 'details';

/** The one part of a page that is unfolded. It can't change while something is on its way. */
export function usePanels<Panel extends string>({ work }: ListingWrites) {
  const [open, setOpen] = useState<Panel>();
  return {
    open,
    close: () => setOpen(undefined),
    toggle: (panel: Panel) => {
      if (work.busy) return;
      work.forgetOutcome();
      setOpen(open === panel ? undefined : panel);
    },
  };
}

export type Panels<Panel extends string> = ReturnType<typeof usePanels<Panel>>;
