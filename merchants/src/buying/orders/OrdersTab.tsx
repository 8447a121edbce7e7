/*
 * Shows the buyer's purchase orders with a search field, and around them the panels for problems,
 * tools and delivery places. The overview query and the tab state come from the parent; this tab
 * reports edits through change and keeps no state of its own. The search words and the choice to
 * show past orders go from that state down to BuyerOrderGroups, which does the filtering. With
 * assistedDiscovery, the member buttons and both panels are left out and the delivery places stand
 * open.
 */
import { Button, Row, SearchField, Section, Stack } from '@marevo/ui';
import type { UseQueryResult } from '@tanstack/react-query';
import { ClaimsCard } from '../../claims/ClaimsCard';
import { DeliveryLocations } from '../../deliveryPlaces/DeliveryLocations';
import { useMerchantNavigation } from '../../navigation/MerchantNavigation';
import { useMerchantTools } from '../../navigation/MerchantTools';
import { CompareCard } from '../../offer/CompareCard';
import { useNewEndings } from '../../purchaseOrder/tracking/useNewEndings';
import type { BuyerOrdersOverview } from '../../records/BuyerOrders';
import { useMyPermissions } from '../../session/capabilities';
import { useAuth } from '../../session/MerchantAuthContext';
import { useBuyer } from '../../session/useBuyer';
import { BuyerQuery } from '../../shared/BuyerQuery';
import { BuyPanelToggle } from '../BuyPanelToggle';
import type { BuyTabProps } from '../buyState';
import { BuyerOrderGroups } from './BuyerOrderGroups';

interface OrdersTabProps extends BuyTabProps {
  /**
   * The parent owns this query, so its loading and failure reach the tab from outside.
   */
  overview: UseQueryResult<BuyerOrdersOverview>;
}

/** The purchase orders of the business, and where its goods go. */
export function OrdersTab({ state, change, overview }: OrdersTabProps) {
  const { assistedDiscovery } = useAuth();
  const { isReady } = useBuyer();
  // The search words are cut to 80 characters before they enter this state.
  const { orderWords, showsPastOrders, leadsToPastOrders } = state;
  // Runs above BuyerQuery because a hook can't be called in its render function. Until the
  // overview has data, it gets undefined.
  const isNewEnding = useNewEndings(overview.data?.purchase_orders);
  // Made once and placed in one of two spots below: directly on the tab with assistedDiscovery,
  // otherwise inside the tools panel. It is disabled, not removed, while the buyer isn't ready.
  const places = <DeliveryLocations disabled={!isReady} />;
  return (
    <>
      {!assistedDiscovery && <MemberButtons change={change} />}
      <Section title="My stock orders">
        <BuyerQuery query={overview} errorTitle="Couldn't load purchase orders" finding="Finding your orders…">
          {({ purchase_orders }) => (
            <Stack gap={3}>
              <SearchField
                label="Find order"
                value={orderWords}
                onChangeText={(text) => change({ orderWords: text.slice(0, 80) })}
              />
              {/* Hidden if a failed read leaves no orders to show: a buyer who has just ordered would read that
                  there are none, and order again. */}
              {(purchase_orders.length > 0 || !overview.isError) && (
                <BuyerOrderGroups
                  rows={purchase_orders}
                  isNewEnding={isNewEnding}
                  search={orderWords}
                  showPast={showsPastOrders}
                  leadsToPast={leadsToPastOrders}
                  togglePast={() => change({ showsPastOrders: !showsPastOrders })}
                />
              )}
            </Stack>
          )}
        </BuyerQuery>
      </Section>
      {assistedDiscovery ? (
        places
      ) : (
        <>
          <BuyPanelToggle
            state={state}
            change={change}
            panel="problems"
            labels={['Order problems and refunds', 'Hide order problems']}
          >
            <ClaimsCard side="BUYER" />
          </BuyPanelToggle>
          <BuyPanelToggle
            state={state}
            change={change}
            panel="tools"
            icon="settings"
            labels={['Other buying tools', 'Hide buying tools']}
          >
            <BuyerProcurementCards />
            {places}
          </BuyPanelToggle>
        </>
      )}
    </>
  );
}

/** What only members of the business may open. */
function MemberButtons({ change }: Pick<BuyTabProps, 'change'>) {
  // Only the instalment orders open through the navigation. The other two buttons switch the tab
  // through change.
  const { open } = useMerchantNavigation();
  return (
    <Row evenButtons>
      <Button variant="secondary" onPress={() => open('InstalmentOrders', { side: 'buyer' })}>
        Stock I am paying for
      </Button>
      <Button variant="secondary" onPress={() => change({ tab: 'prices' })}>
        Price requests
      </Button>
      <Button variant="secondary" onPress={() => change({ tab: 'approvals' })}>
        Orders to approve
      </Button>
    </Row>
  );
}

/** What else helps a business to buy: goods to count, help at a pickup point, prices of several shops. */
function BuyerProcurementCards() {
  // Either card may be absent from the tools, so each is checked before it is rendered.
  const { ReceivingQueueCard, CounterAuthorizationCard } = useMerchantTools();
  // Stays undefined while there are no permissions to read, which hides the authorization card
  // just as a missing permission does.
  const mayOrder = useMyPermissions()?.includes('purchasing.place');
  return (
    <>
      {ReceivingQueueCard && <ReceivingQueueCard />}
      {CounterAuthorizationCard && mayOrder && <CounterAuthorizationCard />}
      <CompareCard />
    </>
  );
}
