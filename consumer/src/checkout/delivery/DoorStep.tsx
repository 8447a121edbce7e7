import { Button, LoadingSkeleton, StepSection, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { isAssistedCommerce } from '../../api/clientSession';
import { isPartsOrBuild } from '../../cart/cartKind';
import { MissingPart } from '../MissingPart';
import { NEW_PLACE } from '../model/checkoutChoices';
import type { Checkout } from '../useCheckout';
import { ChosenTime } from './ChosenTime';
import { DeliverHere } from './DeliverHere';
import { FoodDoorOptions } from './FoodDoorOptions';
import { MerchantDelivery } from './MerchantDelivery';
import { PlaceCards } from './PlaceCards';
import { PlaceRefusal } from './PlaceRefusal';
import { ServiceOptions } from './ServiceOptions';
import { TimingOptions } from './TimingOptions';
import { VehicleOptions } from './VehicleOptions';

/** The second step of an order that is brought to the customer: where to, and in which way. */
export function DoorStep({ checkout }: { checkout: Checkout }) {
  const { kind, choices, optionsQuote, quoteRead, places } = checkout;
  const [isOpen, open] = useState(false);
  const isShort = kind === 'food' || kind === 'parts';
  // Once the user has changed an option, the options stay on screen.
  const isWayChanged = choices.doorService !== 'EXPRESS' || (choices.isVehicleTapped && choices.vehicle !== 'AUTO');
  const isChanged = isWayChanged || choices.timing !== 'ASAP' || choices.service !== 'STANDARD';
  const needsService = Boolean(optionsQuote?.requested_service_unavailable);
  const showsOptions = !isShort || isOpen || isChanged || needsService;
  // The placeholder is about as high as the options that the first price brings, so that they push nothing away.
  const rowsToCome = (showsOptions ? 13 : 0) + (isPartsOrBuild(kind) ? 6 : 0);
  return (
    <StepSection step={2} title={kind === 'food' ? 'Where should we bring your food?' : 'Deliver to'}>
      {isAssistedCommerce() && <DeliverHere checkout={checkout} />}
      <MissingPart taps={checkout.missed.place}>
        <PlaceCards checkout={checkout} />
      </MissingPart>
      {choices.placeId !== NEW_PLACE && <PlaceRefusal checkout={checkout} />}
      {!places.point && (
        <ThemedText variant="bodySmall" tone="muted">
          Choose a place to see the delivery fee.
        </ThemedText>
      )}
      <MerchantDelivery checkout={checkout} />
      {isShort && places.point && (
        <Button
          variant="secondary"
          expanded={isOpen}
          icon={isOpen ? 'chevron-up' : 'chevron-down'}
          onPress={() => open(!isOpen)}
        >
          {isOpen ? 'Hide delivery options' : 'Change delivery options'}
        </Button>
      )}
      {isShort && !showsOptions && <ChosenTime checkout={checkout} />}
      {rowsToCome > 0 && !optionsQuote && quoteRead.isLoading && (
        <LoadingSkeleton rows={rowsToCome} label="Loading the delivery options" />
      )}
      {showsOptions && <TimingOptions checkout={checkout} />}
      {showsOptions && <ServiceOptions checkout={checkout} />}
      {kind === 'food' && (isOpen || isWayChanged) && <FoodDoorOptions checkout={checkout} />}
      <VehicleOptions checkout={checkout} />
    </StepSection>
  );
}
