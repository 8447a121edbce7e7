/*
 * Shows the instalment preview of a cart and the list of instalment purchases. Both samples share
 * one customer session and one navigation container. The two callbacks do nothing, so the page
 * itself reacts to neither.
 */
import { InstalmentPurchases, NavigationContainer, PayBitByBitPreview } from '@marevo/consumer/parts';
import { Stack } from '@marevo/ui';
import { CustomerSession } from '../../frame/CustomerShop';
import { Sample } from '../../frame/Sample';

const nothing = () => undefined;

/** A customer who shops alone: an agent sees none of this. */
export function Page() {
  return (
    <CustomerSession assisted={false}>
      <NavigationContainer>
        <Stack gap={6}>
          <Sample name="What the cart would cost">
            <PayBitByBitPreview path="goods-cart" source="cart" revision="" ready />
          </Sample>
          <Sample name="What the customer has bought">
            <InstalmentPurchases onOrder={nothing} onHelp={nothing} />
          </Sample>
        </Stack>
      </NavigationContainer>
    </CustomerSession>
  );
}
