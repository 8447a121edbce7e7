/*
 * Draws the top of a vehicle's page: photos, asking price, place and badges. It holds no state and
 * only turns fields of the listing into text, with wording of its own where the place or the
 * negotiability is unknown.
 */
import { Badge, placeText, Row, Stack, ThemedText } from '@marevo/ui';
import type { AssetListing } from '../../records/assets/AssetListing';
import { motorPrice } from '../facts/motorPrice';
import { vehicleListingState, vehicleSellerLabel } from '../facts/vehicleDetails';
import { ListingPhotos } from './ListingPhotos';
import { StateBadge } from './StateBadge';

const negotiability = (negotiable: boolean | null | undefined) => {
  // Loose equality catches both null and undefined. This has to come before the truth test, or an
  // unknown value would be shown as "Fixed price".
  if (negotiable == null) return 'Negotiability not provided';
  return negotiable ? 'Negotiable' : 'Fixed price';
};

export function MotorHead({ listing }: { listing: AssetListing }) {
  const { media, askingPrice, currency, negotiable, town, district, seller, sponsored, state } = listing;
  return (
    <>
      <ListingPhotos media={media} name="Vehicle photo" missing="No photo available" />
      <Stack gap={1}>
        <ThemedText variant="metric">{motorPrice(askingPrice, currency)}</ThemedText>
        <ThemedText tone="muted">{`Asking price · ${negotiability(negotiable)}`}</ThemedText>
        <ThemedText>{placeText(town, district) || 'Location not provided'}</ThemedText>
      </Stack>
      <Row wrap gap={2}>
        <Badge>{vehicleSellerLabel(seller)}</Badge>
        {sponsored && <Badge tone="info">Sponsored</Badge>}
        <StateBadge state={state}>{vehicleListingState(state)}</StateBadge>
      </Row>
    </>
  );
}
