import { Button, Row } from '@marevo/ui';
import type { ReactNode } from 'react';
import type { useFoundPages } from './useFoundPages';

interface MoreFoundProps {
  list: Pick<
    ReturnType<typeof useFoundPages>,
    'isMoreMissing' | 'hasMore' | 'isLoadingMore' | 'canShowMore' | 'showMore'
  >;
  /** Says why the next page did not come. */
  problem: ReactNode;
  label: string;
}

/** What stands below the results of a search: the way to more of them. */
export function MoreFound({ list, problem, label }: MoreFoundProps) {
  const { isMoreMissing, hasMore, isLoadingMore, canShowMore, showMore } = list;
  if (isMoreMissing) return problem;
  if (!hasMore) return null;
  return (
    <Row justify="center">
      <Button variant="secondary" loading={isLoadingMore} disabled={!canShowMore && !isLoadingMore} onPress={showMore}>
        {label}
      </Button>
    </Row>
  );
}
