/*
 * Draws the top of a property's page: photos, asking price, location, an optional map and badges.
 * The map needs two things, a point that may be shown and a press on its button. The seller's
 * channel decides about the point before anything is drawn, so for a private seller neither the
 * button nor the map appears.
 */
import { Badge, Button, Card, lookUp, MapboxMap, Row, Stack, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { mapboxPublicToken } from '../../places/mapToken';
import type { AssetListing } from '../../records/assets/AssetListing';
import { motorPrice } from '../facts/motorPrice';
import { propertyLocation, propertyMapPoint } from '../facts/propertyFacts';
import { ListingPhotos } from './ListingPhotos';
import { StateBadge } from './StateBadge';

/**
 * Only these states have a wording. Any other value, or none, falls back to "Availability not
 * confirmed", so an unknown state is never passed off as for sale.
 */
const STATES = { ACTIVE: 'Listed for sale', UNDER_OFFER: 'Under offer', SOLD: 'Sold' };

export function PropertyHead({ listing }: { listing: AssetListing }) {
  const { media, askingPrice, currency, negotiable, seller, sponsored, state, property } = listing;
  // Starts folded, so the map is not mounted until someone asks for it. On its own this flag shows
  // nothing: the map also needs `point`, which is null unless the channel is exactly 'B2C', a
  // missing seller included.
  const [showsMap, setShowsMap] = useState(false);
  // Nobody is to learn where a private seller lives.
  const point = seller?.channel === 'B2C' ? propertyMapPoint(property ?? {}) : null;
  // The text location above the map comes from `propertyLocation` and does not depend on `point`,
  // so it is also shown for private sellers. The note under the map belongs with it, because the
  // point is the seller's own statement and no boundary.
  return (
    <>
      <ListingPhotos
        media={media}
        name="Property photo"
        missing="No property photo available"
        previous="Previous photo"
        next="Next photo"
      />
      <Stack gap={1}>
        <ThemedText variant="metric">{motorPrice(askingPrice, currency)}</ThemedText>
        <ThemedText tone="muted">{`Seller asking price · ${negotiable ? 'Negotiable' : 'Fixed price'}`}</ThemedText>
        <ThemedText>{propertyLocation(listing)}</ThemedText>
      </Stack>
      {point && (
        <Button
          size="sm"
          variant="secondary"
          icon="location"
          expanded={showsMap}
          onPress={() => setShowsMap(!showsMap)}
        >
          {showsMap ? 'Hide map' : 'See property on map'}
        </Button>
      )}
      {point && showsMap && (
        <Card>
          <Stack gap={3}>
            <MapboxMap token={mapboxPublicToken} value={point} height={210} accessibilityLabel="Property location" />
            <ThemedText variant="bodySmall" tone="muted">
              Location provided by the seller. Not a survey or land boundary.
            </ThemedText>
          </Stack>
        </Card>
      )}
      <Row wrap gap={2}>
        <Badge>{seller?.channel === 'C2C' ? 'Private seller' : 'Business seller'}</Badge>
        {sponsored && <Badge tone="info">Sponsored</Badge>}
        <StateBadge state={state}>{lookUp(STATES, state) ?? 'Availability not confirmed'}</StateBadge>
      </Row>
    </>
  );
}
