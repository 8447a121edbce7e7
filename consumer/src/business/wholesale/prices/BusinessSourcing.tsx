import { Stack, Tabs } from '@marevo/ui';
import { useState } from 'react';
import { ComparePrices, NO_COMPARISON } from './ComparePrices';
import { MyWholesalers } from './MyWholesalers';
import { PriceRequests } from './PriceRequests';

const VIEWS = [
  { key: 'requests', label: 'Prices asked for' },
  { key: 'wholesalers', label: 'My wholesalers' },
  { key: 'compare', label: 'Compare prices' },
];

/** How the business stands with wholesalers: the prices it asked for, its relationships, and who asks how much. */
export function BusinessSourcing() {
  /** Choosing a view again reads it again. */
  const [{ view, visit }, setView] = useState({ view: 'requests', visit: 0 });
  const [openId, setOpenId] = useState<string>();
  const [comparison, setComparison] = useState(NO_COMPARISON);
  return (
    <Stack>
      <Tabs
        variant="pill"
        accessibilityLabel="Prices and suppliers"
        tabs={VIEWS}
        active={view}
        onChange={(key) => setView({ view: key, visit: visit + 1 })}
      />
      {view === 'requests' && <PriceRequests key={visit} openId={openId} onOpen={setOpenId} />}
      {view === 'wholesalers' && <MyWholesalers key={visit} />}
      {view === 'compare' && <ComparePrices comparison={comparison} onChange={setComparison} />}
    </Stack>
  );
}
