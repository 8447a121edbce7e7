import { keyValueStore } from '@marevo/device';

type LastWay = 'DOOR' | 'PUDO' | 'MERCHANT';

const WAYS: readonly unknown[] = ['DOOR', 'PUDO', 'MERCHANT'] satisfies LastWay[];

export interface PickupPoint {
  station_id: string;
  operator_name: string;
  address: string;
  /** How far it is from the customer's place. Not kept on the phone: it tells where that place is. */
  distance_meters?: number;
}

/** How a customer got the last order, or wants the next one. */
interface LastDeliveryChoice<Way = LastWay> {
  mode: Way;
  pudoStationId?: string;
  pudoStation?: PickupPoint;
  /** When a place was chosen on "My places"; missing after an order. */
  chosenAt?: number;
}

const keyOf = (customerId: string) => `marevo_checkout_last_choice:${customerId}`;

/** Returns nothing if the phone has kept none, or can't tell. */
export async function readLastDeliveryChoice(customerId: string): Promise<LastDeliveryChoice | undefined> {
  try {
    const kept = JSON.parse((await keyValueStore.getItem(keyOf(customerId))) ?? 'null');
    const { mode, pudoStationId, pudoStation, chosenAt } = kept;
    if (!WAYS.includes(mode)) return undefined;
    return {
      mode,
      chosenAt,
      ...(mode === 'PUDO' && typeof pudoStationId === 'string' && { pudoStationId, pudoStation }),
    };
  } catch {
    return undefined;
  }
}

/** Parcels from another city are no habit, so how they came is not kept. */
export async function keepLastDeliveryChoice(
  customerId: string,
  { mode, pudoStationId, pudoStation, chosenAt }: LastDeliveryChoice<string>,
) {
  if (!WAYS.includes(mode)) return;
  const station = pudoStation && { ...pudoStation, distance_meters: undefined };
  const choice = { mode, chosenAt, ...(mode === 'PUDO' && pudoStationId && { pudoStationId, pudoStation: station }) };
  try {
    await keyValueStore.setItem(keyOf(customerId), JSON.stringify(choice));
  } catch {
    // The next order then starts with an older choice.
  }
}
