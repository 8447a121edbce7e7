/*
 * Shows the bar at 0, 40 and 100 percent, keyed by the percentage.
 */
import { PaidBar } from '@marevo/ui/PaidBar';
import { Sample } from '../../frame/Sample';

export const Page = () =>
  [0, 40, 100].map((percent) => (
    <Sample key={percent} name={`${percent}% paid`}>
      <PaidBar percent={percent} />
    </Sample>
  ));
