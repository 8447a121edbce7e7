import { type OrderAudience, orderStatusLabel } from './orderStatusLabel';
import { orderStatusTone } from './orderStatusTone';
import { ORDER_STEPS, orderStepReached } from './orderSteps';
import { orderWaitingOn } from './orderWaitingOn';
import { StatusLine, type StatusLineProps } from './StatusLine';

interface OrderStatusLineProps extends Pick<StatusLineProps, 'hideLabel' | 'at' | 'atLabel'> {
  state: string;
  audience: OrderAudience;
  hideSteps?: boolean;
}

/** Where an order stands, in words for the audience that reads them. */
export function OrderStatusLine({ state, audience, hideSteps = false, ...rest }: OrderStatusLineProps) {
  const tone = orderStatusTone(state);
  return (
    <StatusLine
      label={orderStatusLabel(state, audience)}
      tone={tone}
      steps={hideSteps ? undefined : ORDER_STEPS}
      reached={hideSteps ? null : orderStepReached(state)}
      offTrackNote={tone === 'alert' && !hideSteps ? 'This order is off its normal journey.' : undefined}
      waitingOn={orderWaitingOn(state, audience)}
      {...rest}
    />
  );
}
