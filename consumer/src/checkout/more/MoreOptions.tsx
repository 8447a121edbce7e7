import { Button, StepSection } from '@marevo/ui';
import { useState, useSyncExternalStore } from 'react';
import { isPartsOrBuild } from '../../cart/cartKind';
import { DoorControls, usesDoorControls } from '../delivery/DoorControls';
import { PointsBox } from '../extras/PointsBox';
import { MissingPart } from '../MissingPart';
import { isDelivery } from '../model/checkoutChoices';
import type { CheckoutFacts } from '../model/checkoutFacts';
import { PromoCodeBox } from '../pricing/PromoCodeBox';
import type { Checkout } from '../useCheckout';
import { Receiver } from './Receiver';
import { isReceiverGiven } from './receiverForm';

/** Discounts, a gift, somebody else at the door: what most orders don't need. */
export function MoreOptions({ checkout }: { checkout: Checkout }) {
  const [isOpen, setOpen] = useState(false);
  // Never closes by itself: a user who empties a field here, such as the recipient's name, goes on typing in it.
  const { subscribe, getView } = checkout.choosing;
  const hasReceiver = useSyncExternalStore(subscribe, () => isReceiverGiven(getView().receiver));
  if (!isOpen && (hasReceiver || usesMoreOptions(checkout))) setOpen(true);
  return (
    <StepSection title="More options">
      <Button
        variant="secondary"
        expanded={isOpen}
        icon={isOpen ? 'chevron-up' : 'chevron-down'}
        onPress={() => setOpen(!isOpen)}
      >
        {isOpen ? 'Hide more options' : moreOptionsLabel(checkout)}
      </Button>
      {isOpen && (
        <>
          <MissingPart taps={checkout.missed.discount}>
            <PromoCodeBox pricing={checkout.pricing} cartKey={checkout.cartKey} />
            <PointsBox pricing={checkout.pricing} cartKey={checkout.cartKey} read={checkout.pricingRead} />
          </MissingPart>
          {isDelivery(checkout.choices) && <Receiver checkout={checkout} />}
          <DoorControls checkout={checkout} />
        </>
      )}
    </StepSection>
  );
}

/** Names what waits behind the closed section. */
function moreOptionsLabel({ kind, choices }: CheckoutFacts): string {
  if (kind === 'food') return 'Discounts or order for someone else';
  if (kind === 'parts') return 'Discounts and other choices';
  const names = ['promo code', 'points'];
  if (isDelivery(choices)) names.push('someone else receiving', 'gift', ...(isPartsOrBuild(kind) ? [] : ['vehicle']));
  return `More options: ${names.join(', ')}`;
}

/** Whether any of these options is in use, and has to stay on screen. */
function usesMoreOptions(checkout: Checkout): boolean {
  const { unappliedDiscount, pricing } = checkout;
  if (usesDoorControls(checkout)) return true;
  // Codes that were removed count, too: the section says why they no longer hold.
  const codes = [...(pricing?.promotions ?? []), ...(pricing?.removed_promotions ?? [])];
  return Boolean(unappliedDiscount || codes.length) || Number(pricing?.rewards?.applied_points ?? 0) > 0;
}
