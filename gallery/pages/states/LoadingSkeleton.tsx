/*
 * Shows the loading skeleton in four shapes, with two rows for the cards and four for the others.
 */
import { LoadingSkeleton } from '@marevo/ui';
import { Sample } from '../../frame/Sample';

const SHAPES = ['list', 'tiles', 'detail', 'cards'] as const;

export function Page() {
  return SHAPES.map((shape) => (
    <Sample key={shape} name={shape}>
      <LoadingSkeleton shape={shape} rows={shape === 'cards' ? 2 : 4} />
    </Sample>
  ));
}
