import { keyValueStore } from '@marevo/device';
import { useEffect, useState } from 'react';
import { useServedCustomer } from '../../session/useServedCustomer';
import type { ResultsLayout } from './resultSizes';

/** Grid or list, as each customer has chosen on this device. */
export function useResultsLayout(embedded: boolean) {
  const key = `marevo.consumer.browse.layout.v1:${useServedCustomer()}`;
  const [layout, setLayout] = useState<ResultsLayout>('grid');

  useEffect(() => {
    if (embedded) return;
    let isWanted = true;
    const read = async () => {
      const stored = await keyValueStore.getItem(key).catch(() => null);
      if (isWanted && (stored === 'grid' || stored === 'list')) setLayout(stored);
    };
    void read();
    return () => {
      isWanted = false;
    };
  }, [key, embedded]);

  const toggle = () => {
    const next = layout === 'grid' ? 'list' : 'grid';
    setLayout(next);
    // Not worth a message: if this fails, the next visit only starts with the other layout.
    keyValueStore.setItem(key, next).catch(() => undefined);
  };
  return { layout, toggle };
}
