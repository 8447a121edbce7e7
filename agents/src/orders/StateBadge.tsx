import { Badge } from '@marevo/ui';
import { standsOut } from './standsOut';

interface StateBadgeProps {
  /** The state of an order or its payment, such as "DELIVERY_FAILED". */
  state: string;
  text: string;
}

export const StateBadge = ({ state, text }: StateBadgeProps) => (
  <Badge tone={state === 'PAID' ? 'success' : standsOut(state) ? 'warning' : 'neutral'}>{text}</Badge>
);
