/*
 * Shows a panel under a toggle. Whether it is open is kept in the `openPanels` list of the shared
 * state, so several panels can be open at once.
 */
import type { ComponentProps, ReactNode } from 'react';
import { PanelToggle } from '../shared/PanelToggle';
import type { BuyPanel, BuyTabProps } from './buyState';

interface BuyPanelToggleProps extends BuyTabProps, Pick<ComponentProps<typeof PanelToggle>, 'icon' | 'labels'> {
  panel: BuyPanel;
  children: ReactNode;
}

/** One of the panels of the buying home, under its button. */
export function BuyPanelToggle({ state, change, panel, icon, labels, children }: BuyPanelToggleProps) {
  const { openPanels } = state;
  const isOpen = openPanels.includes(panel);
  // With `['a', 'b']` open, a press on b leaves `['a']`, and the next press gives `['a', 'b']`
  // again.
  const others = openPanels.filter((one) => one !== panel);
  return (
    <>
      <PanelToggle
        isOpen={isOpen}
        onToggle={() => change({ openPanels: isOpen ? others : [...others, panel] })}
        icon={icon}
        labels={labels}
      />
      {isOpen && children}
    </>
  );
}
