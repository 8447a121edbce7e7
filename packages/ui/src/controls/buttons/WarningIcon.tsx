import { Icon } from '../icons/Icon';

/** The warning sign of dangerous actions and alerts. */
export function WarningIcon({ size = 14, color }: { size?: number; color?: string }) {
  return <Icon name="warning" size={size} color={color} strokeWidth={2.25} testID="warning-icon" />;
}
