/*
 * Lays out the read-only view of the shop: a card with its registered name, place and photo, then
 * one `Part` for each section that can be edited. The registered data comes from `shop.business`
 * and has no button; the rest comes from `profile`. A tap on a part's button calls `onOpen` with
 * its section, and the parent then replaces this view with the editor.
 */
import { Button, Card, formatUgx, type IconName, Row, Stack, ThemedText } from '@marevo/ui';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { SellerShop, WholesaleSellerProfile } from '../../records/SellerProfile';
import { SupplierPhoto } from '../../shared/SupplierPhoto';
import type { ShopSection } from './shopForm';

interface ShopSummaryProps {
  shop: SellerShop;
  profile: WholesaleSellerProfile;
  isLocked: boolean;
  onOpen: (section: ShopSection) => void;
}

/** What buyers see of the shop, and the ways to change it. */
export function ShopSummary({ shop, profile, isLocked, onOpen }: ShopSummaryProps) {
  const { business_name, logo_url, banner_url, area, city } = shop.business;
  const { business_description, min_order_value, pays_marevo_delivery, free_delivery } = profile;
  // `||` replaces an empty name as well as a missing one.
  const name = business_name || 'My shop';
  // Drops missing and empty parts before joining: area 'Ntinda' with no city gives 'Ntinda',
  // without a stray comma. With neither, the result is '' and the line is not rendered.
  const place = [area, city].filter(Boolean).join(', ');
  // Builds the props that a `Part` needs for its button, so the lock and the opening work alike in
  // the three parts.
  const change = (section: ShopSection) => ({ disabled: isLocked, onPress: () => onOpen(section) });
  return (
    <Stack>
      <Card>
        <Stack gap={3}>
          <Row gap={3}>
            <SupplierPhoto name={name} logo={logo_url} banner={banner_url} />
            <Stack gap={1} style={styles.words}>
              <ThemedText variant="heading">{name}</ThemedText>
              {place !== '' && <ThemedText>{place}</ThemedText>}
            </Stack>
          </Row>
          <ThemedText variant="bodySmall" tone="muted">
            Your registered name, location and shop photo are used automatically.
          </ThemedText>
        </Stack>
      </Card>
      <Part title="About my shop" icon="edit" label="Change shop description" {...change('shop')}>
        {business_description ? (
          <ThemedText>{business_description}</ThemedText>
        ) : (
          <ThemedText tone="muted">Optional</ThemedText>
        )}
      </Part>
      <Part title="Order rules" icon="receipt" label="Change order rules" {...change('orders')}>
        <ThemedText>
          {min_order_value == null ? 'No minimum order amount' : `Buy at least ${formatUgx(min_order_value)}`}
        </ThemedText>
      </Part>
      <Part title="Delivery" icon="truck" label="Change delivery" {...change('delivery')}>
        <ThemedText>{pays_marevo_delivery ? 'I pay Marevo delivery' : 'Buyer pays Marevo delivery'}</ThemedText>
        <ThemedText>
          {free_delivery.offered ? 'I also offer my own free delivery' : 'My own free delivery is off'}
        </ThemedText>
      </Part>
    </Stack>
  );
}

interface PartProps {
  title: string;
  children: ReactNode;
  icon: IconName;
  /** The words on the button. */
  label: string;
  disabled: boolean;
  onPress: () => void;
}

/**
 * What is left in `button` is the icon, `disabled` and `onPress`, which go to the `Button`
 * unchanged. A new prop on `PartProps` would land there too unless it is taken out by name.
 */
const Part = ({ title, children, label, ...button }: PartProps) => (
  <Card>
    <Stack gap={3}>
      <Stack gap={1}>
        <ThemedText variant="subheading">{title}</ThemedText>
        {children}
      </Stack>
      <Button block variant="secondary" {...button}>
        {label}
      </Button>
    </Stack>
  </Card>
);

/**
 * Lets the words take the width that the photo leaves in the row, so that a long name wraps inside
 * the card.
 */
const styles = StyleSheet.create({ words: { flex: 1 } });
