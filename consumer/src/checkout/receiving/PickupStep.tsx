import {
  failureOf,
  InlineAlert,
  IntoView,
  LoadError,
  LoadingSkeleton,
  Stack,
  StepSection,
  ThemedText,
} from '@marevo/ui';
import { Fragment, useState } from 'react';
import { PlaceCards } from '../delivery/PlaceCards';
import { PlaceRefusal } from '../delivery/PlaceRefusal';
import { NEW_PLACE } from '../model/checkoutChoices';
import type { Checkout } from '../useCheckout';
import { MODE_LABELS } from './modeTexts';
import { PickupPointCards } from './PickupPointCards';

/** The second step of an order that is collected at a pickup point nearby. */
export function PickupStep({ checkout }: { checkout: Checkout }) {
  const { kind, places, choices, choose } = checkout;
  const { nearby, stations } = places;
  // Once a place had to be chosen here, another one can be chosen, too, even after a look into the cart.
  const [offersPlaces, offerPlaces] = useState(false);
  const isPlaceMissing = nearby === 'placeMissing';
  if ((isPlaceMissing || choices.placeId === NEW_PLACE) && !offersPlaces) offerPlaces(true);
  const [Frame] = useState(() => (checkout.isWayTapped ? IntoView : Fragment));
  // Only for food does the user have to tap a pickup point, so only then are they brought into view.
  const PointsFrame = kind === 'food' ? Frame : Fragment;
  const points = (
    <PickupPointCards
      points={places.pickupPoints.map(({ station_id, operator_name, address, distance_meters: meters }) => ({
        id: station_id,
        label: operator_name,
        hint: address,
        trailing: meters === undefined ? undefined : `${(meters / 1000).toFixed(1)} km`,
      }))}
      chosen={places.stationId}
      onChoose={(stationId) => choose({ type: 'station', stationId })}
      emptyText={`No match near your place. For another town, add a place there under "${MODE_LABELS.DOOR[kind]}", then come back here.`}
    >
      <PlaceRefusal checkout={checkout} />
    </PickupPointCards>
  );
  return (
    <StepSection step={2} title={kind === 'plain' ? 'PUDO (Marevo pickup point)' : 'Choose a pickup point'}>
      {offersPlaces && (
        <Frame>
          <Stack gap={3}>
            {isPlaceMissing && points}
            {isPlaceMissing && (
              <ThemedText variant="bodySmall" tone="muted" accessibilityLiveRegion="polite">
                {places.stationId
                  ? 'To collect somewhere else, choose a place near there.'
                  : 'Choose a place to see the pickup points near it.'}
              </ThemedText>
            )}
            <PlaceCards checkout={checkout} />
          </Stack>
        </Frame>
      )}
      {!isPlaceMissing && (
        <PointsFrame>
          <Stack gap={3}>
            {nearby === 'finding' && <LoadingSkeleton shape="list" rows={2} />}
            {nearby === 'failed' && <LoadError compact {...failureOf(stations)} />}
            {points}
            {nearby === 'none' && (
              <InlineAlert tone="warning">No PUDO is near you yet. Choose another way to get your order.</InlineAlert>
            )}
          </Stack>
        </PointsFrame>
      )}
      <ThemedText variant="bodySmall" tone="muted">
        {kind === 'parts'
          ? 'Collect your order here. Give the staff your 4 numbers only after checking the part.'
          : 'You collect from the PUDO and confirm the handover with your PIN.'}
      </ThemedText>
    </StepSection>
  );
}
