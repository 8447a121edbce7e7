/*
 * Shows tab strips with two, six and seven tabs, in the default look and as pills. They all draw
 * on one list of order states, while the local Strip wrapper gives each its own active key, so
 * choosing a tab in one leaves the others as they are.
 */
import { type TabItem, Tabs } from '@marevo/ui';
import { useState } from 'react';
import { Sample } from '../../frame/Sample';

/**
 * The counts include 0, 999 and 1000 next to tabs without a count, so short, long and absent
 * numbers can be compared.
 */
const SEVEN: TabItem[] = [
  { key: 'new', label: 'New', icon: 'bell', count: 12 },
  { key: 'packing', label: 'Packing', count: 0 },
  { key: 'waiting', label: 'Waiting for the customer at the pickup point', count: 1000 },
  { key: 'way', label: 'On its way', icon: 'truck' },
  { key: 'delivered', label: 'Delivered', count: 999 },
  { key: 'returned', label: 'Returned' },
  { key: 'cancelled', label: 'Cancelled', icon: 'close' },
];

export function Page() {
  return (
    <>
      <Sample name="Two tabs">
        <Strip tabs={SEVEN.slice(0, 2)} />
      </Sample>
      <Sample name="Six tabs">
        <Strip tabs={SEVEN.slice(0, 6)} />
      </Sample>
      <Sample name="Seven tabs, with a list of all">
        <Strip tabs={SEVEN} start="returned" />
      </Sample>
      <Sample name="Pills">
        <Strip tabs={SEVEN.slice(0, 6)} variant="pill" />
      </Sample>
      <Sample name="Seven pills">
        <Strip tabs={SEVEN} variant="pill" start="delivered" />
      </Sample>
    </>
  );
}

interface StripProps extends Pick<Parameters<typeof Tabs>[0], 'variant'> {
  tabs: TabItem[];
  start?: string;
}

/**
 * The default "new" is the key of the first tab, which every slice used above contains. A start
 * key that is not among the passed tabs would match none of them.
 */
function Strip({ start = 'new', ...tabs }: StripProps) {
  const [active, setActive] = useState(start);
  return <Tabs {...tabs} active={active} onChange={setActive} accessibilityLabel="Orders by state" />;
}
