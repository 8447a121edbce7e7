import { IntoView } from '@marevo/ui';
import { useIsFetching } from '@tanstack/react-query';
import { type ReactNode, useEffect, useState } from 'react';
import { useOrderParams } from '../navigation/useOrderParams';

const SETTLED_MS = 300;

/** A report or request among the details of an order. It comes into view for who was led to it, also if it is drawn only then. */
export function SoughtDetail({ id, children }: { id: string; children: ReactNode }) {
  const { orderId, toDetail } = useOrderParams();
  const at = toDetail?.id === id ? toDetail.at : 0;
  const [soughtAt, setSoughtAt] = useState(0);
  const [settledAt, setSettledAt] = useState(0);
  const isReading = useIsFetching({ predicate: ({ queryKey }) => queryKey.includes(orderId) }) > 0;
  useEffect(() => {
    setSoughtAt(at);
    // What is read above it pushes it out of sight again.
    const settling = at && !isReading ? setTimeout(() => setSettledAt(at), SETTLED_MS) : undefined;
    return () => clearTimeout(settling);
  }, [at, isReading]);
  return <IntoView on={at && soughtAt + settledAt}>{children}</IntoView>;
}
