/*
 * Reads the buying records with one query and shows them in tabs: the requests and, for those who
 * may see the budget, the money and its rules. Both views get the same overview, the time it was
 * read and refetch, so they work from one reading and can ask for a newer one.
 */
import { Button, QueryState, Stack, Tabs, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { readBuying } from '../../api/calls/businessBuying';
import { useBusinessQuery } from '../page/useBusinessQuery';
import { BuyingRequests } from './requests/BuyingRequests';
import { MoneyAndRules } from './rules/MoneyAndRules';

const REQUESTS = { key: 'requests', label: 'Buying requests' };
const RULES = { key: 'rules', label: 'Money and buying rules' };

/** Where staff ask to spend the money of the business, and others allow it, within its limits. */
export function BusinessBuying() {
  const query = useBusinessQuery({ name: ['buying'], read: readBuying });
  const { refetch, isFetching, dataUpdatedAt } = query;
  const [tab, setTab] = useState(REQUESTS.key);
  return (
    <Stack gap={4}>
      <ThemedText variant="bodySmall" tone="muted">
        Ask for permission to spend business money. Approval sets a spending limit; it does not pay the supplier.
      </ThemedText>
      <QueryState query={query} skeleton={<ThemedText>Getting your buying records…</ThemedText>}>
        {(overview) => {
          const tabs = overview.canSeeBudget ? [REQUESTS, RULES] : [REQUESTS];
          const part = { overview, readAt: dataUpdatedAt, refetch };
          // The chosen key can outlive its tab: if tab is 'rules' and a new reading turns
          // canSeeBudget false, find gives undefined and the requests are shown. The list holds
          // the constants themselves, so comparing active with REQUESTS by identity works below.
          const active = tabs.find(({ key }) => key === tab) ?? REQUESTS;
          return (
            <>
              <Tabs accessibilityLabel="Buying and money" tabs={tabs} active={active.key} onChange={setTab} />
              <Button variant="secondary" icon="refresh" disabled={isFetching} onPress={() => void refetch()}>
                {isFetching ? 'Checking…' : 'Refresh'}
              </Button>
              {active === REQUESTS ? <BuyingRequests {...part} /> : <MoneyAndRules {...part} />}
            </>
          );
        }}
      </QueryState>
    </Stack>
  );
}
