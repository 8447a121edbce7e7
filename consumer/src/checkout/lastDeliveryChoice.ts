import { keyValueStore } from '@marevo/device';
import type { DeliveryMode } from './model/checkoutChoices';

/** How a customer got the last order. */
interface LastDeliveryChoice {
  mode: DeliveryMode;
  pudoStationId?: string;
}

const MODES: readonly unknown[] = ['DOOR', 'PUDO', 'MERCHANT'] satisfies DeliveryMode[];

const keyOf = (customerId: string) => `marevo_checkout_last_choice:${customerId}`;

/** Nothing, also when the phone can't tell. */
export async function readLastDeliveryChoice(customerId: string): Promise<LastDeliveryChoice | undefined> {
  try {
    const { mode, pudoStationId } = JSON.parse((await keyValueStore.getItem(keyOf(customerId))) ?? 'null');
    if (!MODES.includes(mode)) return undefined;
    return mode === 'PUDO' && typeof pudoStationId === 'string' ? { mode, pudoStationId } : { mode };
  } catch {
    return undefined;
  }
}

/** Parcels from another city are no habit, so how they came is not kept. */
export async function keepLastDeliveryChoice(customerId: string, { mode, pudoStationId }: LastDeliveryChoice) {
  if (!MODES.includes(mode)) return;
  const choice = { mode, ...(mode === 'PUDO' && pudoStationId && { pudoStationId }) };
  try {
    await keyValueStore.setItem(keyOf(customerId), JSON.stringify(choice));
  } catch {
    // The next order starts at the door again.
  }
}
