import { Button, type IconName } from '@marevo/ui';
import type { ReactNode } from 'react';
import type { BuyPanel, BuyTabProps } from './buyState';

interface BuyPanelToggleProps extends BuyTabProps {
  panel: BuyPanel;
  icon?: IconName;
  /** On the button while the panel is closed, and while it is open. */
  labels: readonly [string, string];
  children: ReactNode;
}

/** A button that opens and closes what stands below it. */
export function BuyPanelToggle({ state, change, panel, icon, labels, children }: BuyPanelToggleProps) {
  const { openPanels } = state;
  const isOpen = openPanels.includes(panel);
  const others = openPanels.filter((one) => one !== panel);
  return (
    <>
      <Button
        variant="secondary"
        block
        icon={icon}
        trailingIcon={isOpen ? 'chevron-up' : 'chevron-down'}
        expanded={isOpen}
        onPress={() => change({ openPanels: isOpen ? others : [...others, panel] })}
      >
        {labels[isOpen ? 1 : 0]}
      </Button>
      {isOpen && children}
    </>
  );
}
