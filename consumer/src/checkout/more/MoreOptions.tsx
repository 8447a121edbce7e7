import { Button, StepSection } from '@marevo/ui';
import { useState } from 'react';
import { DoorControls } from '../delivery/DoorControls';
import { PointsBox } from '../extras/PointsBox';
import { isDelivered } from '../model/checkoutChoices';
import { PromoCodeBox } from '../pricing/PromoCodeBox';
import type { Checkout } from '../useCheckout';
import { moreOptionsLabel, usesMoreOptions } from './moreOptionsLabel';
import { Receiver } from './Receiver';

/** Discounts, a gift, somebody else at the door: what most orders don't need. */
export function MoreOptions({ checkout }: { checkout: Checkout }) {
  const [isTapped, setTapped] = useState(false);
  const isOpen = isTapped || usesMoreOptions(checkout);
  return (
    <StepSection title="More options">
      <Button variant="secondary" icon={isOpen ? 'chevron-up' : 'chevron-down'} onPress={() => setTapped(!isOpen)}>
        {isOpen ? 'Hide more options' : moreOptionsLabel(checkout)}
      </Button>
      {isOpen && (
        <>
          <PromoCodeBox pricing={checkout.pricing} cartKey={checkout.cartKey} />
          <PointsBox pricing={checkout.pricing} cartKey={checkout.cartKey} />
          {isDelivered(checkout.choices) && <Receiver checkout={checkout} />}
          <DoorControls checkout={checkout} />
        </>
      )}
    </StepSection>
  );
}
