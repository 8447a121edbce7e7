import { keyValueStore } from '@marevo/device';
import { serverNow } from '@marevo/ui';

/** Where the phone keeps how a customer got the last order. The checkout begins with it. */
export const lastDeliveryKey = (customerId: string) => `marevo_checkout_last_choice:${customerId}`;

/** Who chooses a place on "My places" wants the next order at its door, also when the last one was collected. */
export async function keepDoor(customerId: string): Promise<void> {
  try {
    await keyValueStore.setItem(lastDeliveryKey(customerId), JSON.stringify({ mode: 'DOOR', chosenAt: serverNow() }));
  } catch {
    // The checkout begins with the way of the last order.
  }
}
