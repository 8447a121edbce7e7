import { Button, type IconName } from '@marevo/ui';

interface PanelToggleProps {
  isOpen: boolean;
  onToggle: () => void;
  icon?: IconName;
  /** The button's words while the panel is closed, and while it is open. */
  labels: readonly [string, string];
  disabled?: boolean;
}

/** A wide button that opens and closes what stands below it. */
export const PanelToggle = ({ isOpen, onToggle, icon, labels, disabled }: PanelToggleProps) => (
  <Button variant="secondary" block icon={icon} expanded={isOpen} disabled={disabled} onPress={onToggle}>
    {labels[isOpen ? 1 : 0]}
  </Button>
);
