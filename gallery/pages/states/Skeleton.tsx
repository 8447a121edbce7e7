/*
 * Shows the skeleton as two lines of text, the second shorter, and as a square picture with
 * rounded corners.
 */
import { Skeleton } from '@marevo/ui';
import { Sample } from '../../frame/Sample';

export function Page() {
  return (
    <>
      <Sample name="A line of text">
        <Skeleton />
        <Skeleton width="60%" />
      </Sample>
      <Sample name="A picture">
        <Skeleton width={96} height={96} radius={8} />
      </Sample>
    </>
  );
}
