/*
 * Presents a shop's name, place and main terms in a card, with the longer texts behind a toggle.
 * The page supplies what is shown; `catalogue`, the query it came from, is just passed on to
 * `RegularBuyer`, which needs it to read the page again after a request. That component is mounted
 * only while the details are open.
 */
import { Card, formatUgx, Row, Stack, ThemedText } from '@marevo/ui';
import type { UseQueryResult } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { WholesalerCataloguePage, WholesalerProfile } from '../records/WholesaleShop';
import { PanelToggle } from '../shared/PanelToggle';
import { SupplierPhoto } from '../shared/SupplierPhoto';
import { RegularBuyer } from './RegularBuyer';

interface ShopProfileProps {
  merchantId: string;
  page: WholesalerCataloguePage;
  catalogue: UseQueryResult<WholesalerCataloguePage>;
}

/** The shop and its terms. */
export function ShopProfile({ merchantId, page: { wholesaler: shop, relationship }, catalogue }: ShopProfileProps) {
  const [showsDetails, setShowsDetails] = useState(false);
  const { business_name: name, free_delivery: free } = shop;
  // Missing parts are dropped before joining: no area and the city Kampala give “Kampala” without
  // a comma. With neither, the result is an empty string, which hides the line.
  const place = [shop.area, shop.city].filter(Boolean).join(', ');
  return (
    <Card>
      <Stack gap={3}>
        <Row>
          <SupplierPhoto name={name} logo={shop.logo_url} banner={shop.banner_url} />
          <View style={styles.names}>
            <ThemedText variant="heading">{name}</ThemedText>
            {place !== '' && <ThemedText tone="muted">{place}</ThemedText>}
          </View>
        </Row>
        {shop.min_order_value && (
          <ThemedText>{`Buy goods worth at least ${formatUgx(shop.min_order_value)}`}</ThemedText>
        )}
        {shop.pays_marevo_delivery && <ThemedText>Shop pays Marevo delivery when available.</ThemedText>}
        {free?.available_to_you && <ThemedText>Free delivery may be available. Check when ordering.</ThemedText>}
        <PanelToggle
          icon="store"
          isOpen={showsDetails}
          onToggle={() => setShowsDetails(!showsDetails)}
          labels={['Shop details', 'Hide shop details']}
        />
        {showsDetails && (
          <>
            {shop.description && <ThemedText>{shop.description}</ThemedText>}
            {shop.selling_terms && <ThemedText>{shop.selling_terms}</ThemedText>}
            {free && <ThemedText>{freeDeliveryText(free)}</ThemedText>}
            <ThemedText variant="bodySmall" tone="muted">
              Delivery options and the final price are checked when you order.
            </ThemedText>
            <RegularBuyer merchantId={merchantId} relationship={relationship} catalogue={catalogue} />
          </>
        )}
      </Stack>
    </Card>
  );
}

/**
 * Builds one line from conditions that may each be missing. An offer that isn't available to this
 * buyer, with no minimum, no places and no terms, reads “Free delivery for selected buyers only.
 * Places: Check when ordering.”
 */
function freeDeliveryText(free: NonNullable<WholesalerProfile['free_delivery']>): string {
  // Cities come first, then the operators of the stations; a missing list adds nothing.
  const places = [
    ...(free.cities ?? []).map(({ name }) => name),
    ...(free.pudo_stations ?? []).map((one) => one.operator_name),
  ];
  const forWhom = free.available_to_you ? 'conditions' : 'for selected buyers only';
  // Brings its own space and dot along, so that leaving it out leaves no gap before the full stop.
  const from = free.min_order_value ? ` · from ${formatUgx(free.min_order_value)}` : '';
  return `Free delivery ${forWhom}${from}. Places: ${places.join(', ') || 'Check when ordering'}. ${free.terms ?? ''}`;
}

/**
 * `flex` gives the texts the width that remains beside the picture, so a long name wraps there.
 */
const styles = StyleSheet.create({ names: { flex: 1, gap: 2 } });
