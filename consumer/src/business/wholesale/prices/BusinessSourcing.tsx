import { AnswerAlert, Stack, Tabs } from '@marevo/ui';
import { useState } from 'react';
import { ComparePrices, NO_COMPARISON } from './ComparePrices';
import { MyWholesalers } from './MyWholesalers';
import { PriceRequests } from './PriceRequests';

const VIEWS = [
  { key: 'requests', label: 'Prices asked for' },
  { key: 'wholesalers', label: 'My wholesalers' },
  { key: 'compare', label: 'Compare prices' },
];

/**
 * The prices that the business asked for, its wholesalers, and what the same goods cost at each. The notice tells what
 * the user has just sent.
 */
export function BusinessSourcing({ notice }: { notice?: string }) {
  /** Choosing a view again reads it again. */
  const [{ view, visit }, setView] = useState({ view: 'requests', visit: 0 });
  const [openId, setOpenId] = useState<string>();
  const [comparison, setComparison] = useState(NO_COMPARISON);
  const [hasMovedOn, setMovedOn] = useState(false);
  const open = (requestId?: string) => {
    setOpenId(requestId);
    setMovedOn(true);
  };
  return (
    <Stack>
      {notice && !hasMovedOn && <AnswerAlert tone="success">{notice}</AnswerAlert>}
      <Tabs
        variant="pill"
        accessibilityLabel="Prices and suppliers"
        tabs={VIEWS}
        active={view}
        onChange={(key) => {
          setView({ view: key, visit: visit + 1 });
          setMovedOn(true);
        }}
      />
      {view === 'requests' && <PriceRequests key={visit} openId={openId} onOpen={open} />}
      {view === 'wholesalers' && <MyWholesalers key={visit} />}
      {view === 'compare' && <ComparePrices comparison={comparison} onChange={setComparison} />}
    </Stack>
  );
}
