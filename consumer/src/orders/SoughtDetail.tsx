import { IntoView } from '@marevo/ui';
import { type ReactNode, useEffect, useState } from 'react';
import { useOrderParams } from '../navigation/useOrderParams';

/** A report or request among the details of an order. It comes into view, even late, if the user was led to it. */
export function SoughtDetail({ id, children }: { id: string; children: ReactNode }) {
  const { toDetail } = useOrderParams();
  const at = toDetail?.id === id ? toDetail.at : 0;
  const [soughtAt, setSoughtAt] = useState(0);
  useEffect(() => setSoughtAt(at), [at]);
  return (
    <IntoView on={soughtAt} isReadAround>
      {children}
    </IntoView>
  );
}
