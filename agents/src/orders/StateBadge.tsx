import { Badge, orderStatusTone } from '@marevo/ui';

interface StateBadgeProps {
  /** Of an order or its payment, such as "DELIVERY_FAILED". */
  state: string;
  text: string;
}

/** Stands out where somebody has to do something about an order. */
export const StateBadge = ({ state, text }: StateBadgeProps) => (
  <Badge tone={state === 'PAID' ? 'success' : orderStatusTone(state) === 'alert' ? 'warning' : 'neutral'}>{text}</Badge>
);
