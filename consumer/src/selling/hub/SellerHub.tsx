/*
 * Shows one section of the seller's page at a time, with the notices about paused listings,
 * restriction and new terms above it. The section is local state, not a route: links in the
 * sections and notices change it through `open`, and Back leads to the listings first. Whether a
 * new listing may be started is worked out once here and handed to the sections that offer it.
 * Choices that must outlast a section, such as showing finished returns, are held here too,
 * because a section unmounts when another one opens.
 */
import { Button, InlineAlert, IntoView, Screen, Stack, useNetworkStatus } from '@marevo/ui';
import { useQueryClient } from '@tanstack/react-query';
import { Fragment, useState } from 'react';
import type { SellingAvailability } from '../../api/calls/sellerHub';
import { useBackInPage } from '../../navigation/useBackInPage';
import { ListingsHome } from '../listings/ListingsHome';
import { MoneySection } from '../money/MoneySection';
import { SellingNotices } from '../notices/SellingNotices';
import { ReturnsSection } from '../returns/ReturnsSection';
import { SalesSection } from '../sales/SalesSection';
import { AcceptTerms } from './AcceptTerms';
import { RestrictedSelling } from './RestrictedSelling';
import type { SellerHubSection } from './SellerHubSection';
import { canList, isRestricted, sellingAvailabilityQuery } from './sellingAccess';
import type { SellingTermsWork } from './useSellingTerms';

interface SellerHubProps {
  title: string;
  newLabel: string;
  onNew: () => void;
  /** The page opens at the seller's items. */
  leadsToItems: boolean;
  /** The page opens at this section. */
  firstSection?: SellerHubSection;
  availability: SellingAvailability;
  /** The availability is read again. */
  isChecking: boolean;
  terms: SellingTermsWork;
}

/** All that a seller does: what is listed, what was sold and came back, money and news. */
export function SellerHub({
  title,
  newLabel,
  onNew,
  leadsToItems,
  firstSection = 'LISTINGS',
  availability,
  isChecking,
  terms,
}: SellerHubProps) {
  const { online } = useNetworkStatus();
  // The props count only for the first render. If `firstSection` or `leadsToItems` changes later,
  // the page stays where the seller has gone.
  const [{ section, isAtItems }, setPlace] = useState<{ section: SellerHubSection; isAtItems?: boolean }>({
    section: firstSection,
    isAtItems: leadsToItems,
  });
  const queries = useQueryClient();
  const open = (next: SellerHubSection) => {
    // Leaves out `isAtItems`, so it holds only until the first move. Coming back to the listings
    // later starts at the button for a new listing, not at the items.
    setPlace({ section: next });
    // The fee that pauses new listings may have been paid since.
    if (availability.new_listings_paused) void queries.invalidateQueries(sellingAvailabilityQuery);
  };
  const [showsOtherSales, setShowsOtherSales] = useState(false);
  const [showsCompleted, setShowsCompleted] = useState(false);
  /** Also shows finished sales and returns: what a notice is about may be over by now. */
  const openFromNotice = (next: SellerHubSection) => {
    // Both are set before the section opens, since the notice does not say here whether its sale
    // or return is finished. They stay on until the seller toggles them.
    setShowsOtherSales(true);
    setShowsCompleted(true);
    open(next);
  };
  const isHome = section === 'LISTINGS';
  const openHome = () => open('LISTINGS');
  // Gets `false` on the listings, so that Back is left to the navigation there. In any other
  // section it opens the listings.
  useBackInPage(!isHome && openHome);
  // `IntoView` would compete for the position with the items that the page was opened for, so the
  // button then stands in a plain fragment.
  const HomePlace = isAtItems ? Fragment : IntoView;
  // While the availability is read again, the old answer does not count. After a fee was paid, for
  // example, listing stays off until the new answer has arrived.
  const mayList = canList(availability) && !isChecking;
  return (
    <Screen title={title} width="reading" testID="c2c-sell">
      {availability.new_listings_paused && (
        <InlineAlert
          tone="warning"
          title="New listings paused"
          action={section === 'RETURNS' ? undefined : { label: 'Returns', onPress: () => open('RETURNS') }}
        >
          Open Returns to see the unpaid sale fee that must be resolved before listing again.
        </InlineAlert>
      )}
      {isRestricted(availability) && (
        <RestrictedSelling text="Your selling account is restricted. You can still check existing sales and returns." />
      )}
      {availability.terms?.accepted === false && <AcceptTerms terms={terms} />}
      {isHome && (
        <HomePlace>
          <Button size="lg" block icon="plus" disabled={!online || !mayList} onPress={onNew} testID="c2c-new-listing">
            {newLabel}
          </Button>
        </HomePlace>
      )}
      {isHome ? (
        <ListingsHome newLabel={newLabel} mayList={mayList} leadsToItems={isAtItems} onOpen={open} />
      ) : (
        <IntoView key={section}>
          <Stack>
            <Button variant="secondary" icon="arrow-left" onPress={openHome}>
              Back to Sell
            </Button>
            {section === 'EARNINGS' && (
              <SalesSection showsOthers={showsOtherSales} onToggleOthers={() => setShowsOtherSales(!showsOtherSales)} />
            )}
            {section === 'MONEY' && <MoneySection />}
            {section === 'RETURNS' && (
              <ReturnsSection
                showsCompleted={showsCompleted}
                onToggleCompleted={() => setShowsCompleted(!showsCompleted)}
                mayList={mayList}
                onRelisted={openHome}
              />
            )}
            {section === 'NOTICES' && <SellingNotices onOpen={openFromNotice} />}
          </Stack>
        </IntoView>
      )}
      {!online && <InlineAlert tone="warning">You are offline. Connect to sell or update an item.</InlineAlert>}
    </Screen>
  );
}
