/*
 * Lays out the wholesale area of a business as four tabs over one reducer state. The state and its
 * dispatch go down to the children, so choosing a list, opening an offer or changing tab all come
 * back here as events. An open offer is drawn above the tab content, and on every tab but prices
 * that content stays mounted inside Covered.
 */
import { Covered, Stack, Tabs, ThemedText } from '@marevo/ui';
import { useReducer } from 'react';
import { useOpenBusiness } from '../page/OpenBusinessContext';
import { WholesaleLists } from './lists/WholesaleLists';
import { OfferPage } from './offer/OfferPage';
import { BusinessSourcing } from './prices/BusinessSourcing';
import { FindWholesale } from './search/FindWholesale';
import { START, type WholesaleTab, wholesaleState } from './wholesaleState';

/**
 * Each key must be a WholesaleTab, because onChange casts it without a check. The first two tabs
 * both show FindWholesale.
 */
const TABS = [
  { key: 'goods', label: 'Find goods' },
  { key: 'wholesalers', label: 'Find wholesalers' },
  { key: 'lists', label: 'My lists' },
  { key: 'prices', label: 'Prices and suppliers' },
];

/** Where a business finds goods in bulk, keeps them in lists and asks for prices. */
export function BusinessWholesale() {
  const [state, dispatch] = useReducer(wholesaleState, START);
  const { permissions } = useOpenBusiness();
  // The keys below decide what starts afresh: OfferPage with another offerId, BusinessSourcing
  // with another notice, and the covered content with another tab or departures value.
  const { tab, offer, notice, listId, departures } = state;
  return (
    <Stack>
      <ThemedText variant="bodySmall" tone="muted">
        Find goods from wholesalers and make lists for your business.
        {permissions.includes('purchasing.request') && ' To buy them, ask under "Buying and money".'}
      </ThemedText>
      <Tabs
        accessibilityLabel="Buy wholesale"
        tabs={TABS}
        active={tab}
        onChange={(key) => dispatch({ type: 'tabChosen', tab: key as WholesaleTab })}
      />
      {offer && <OfferPage key={offer.offerId} offer={offer} listId={listId} dispatch={dispatch} />}
      {tab === 'prices' ? (
        <BusinessSourcing key={notice} notice={notice} />
      ) : (
        <Covered key={`${tab} ${departures}`} isCovered={offer !== undefined}>
          {tab === 'lists' ? (
            <WholesaleLists state={state} dispatch={dispatch} />
          ) : (
            <FindWholesale state={state} dispatch={dispatch} />
          )}
        </Covered>
      )}
    </Stack>
  );
}
