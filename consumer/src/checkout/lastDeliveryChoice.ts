import { keyValueStore } from '@marevo/device';
import { lastDeliveryKey } from '../places/lastDelivery';
import type { DeliveryMode } from './model/checkoutChoices';

/** How a customer got the last order. */
interface LastDeliveryChoice {
  mode: DeliveryMode;
  pudoStationId?: string;
  /** When a place was chosen on "My places"; missing after an order. */
  chosenAt?: number;
}

const MODES: readonly unknown[] = ['DOOR', 'PUDO', 'MERCHANT'] satisfies DeliveryMode[];

/** Nothing, also when the phone can't tell. */
export async function readLastDeliveryChoice(customerId: string): Promise<LastDeliveryChoice | undefined> {
  try {
    const { mode, pudoStationId, chosenAt } = JSON.parse(
      (await keyValueStore.getItem(lastDeliveryKey(customerId))) ?? 'null',
    );
    if (!MODES.includes(mode)) return undefined;
    return { mode, chosenAt, ...(mode === 'PUDO' && typeof pudoStationId === 'string' && { pudoStationId }) };
  } catch {
    return undefined;
  }
}

/** Parcels from another city are no habit, so how they came is not kept. */
export async function keepLastDeliveryChoice(customerId: string, { mode, pudoStationId }: LastDeliveryChoice) {
  if (!MODES.includes(mode)) return;
  const choice = { mode, ...(mode === 'PUDO' && pudoStationId && { pudoStationId }) };
  try {
    await keyValueStore.setItem(lastDeliveryKey(customerId), JSON.stringify(choice));
  } catch {
    // The next order starts at the door again.
  }
}
