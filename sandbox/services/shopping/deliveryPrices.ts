const MOTORCYCLE = { label: 'Motorcycle', price: 5_000 };

/** What each vehicle costs within a town. */
const VEHICLES: Record<string, { label: string; price: number }> = {
  MOTORCYCLE,
  TRICYCLE: { label: 'Tricycle', price: 9_000 },
  VAN: { label: 'Van', price: 25_000 },
  TRUCK: { label: 'Truck', price: 60_000 },
};

/** Goods take the `hours` of a service. A meal leaves at once, so its ride takes only minutes. */
export const SERVICES = [
  { service: 'STANDARD', label: 'Standard delivery', extra: 0, hours: 4, rideMinutes: 20 },
  { service: 'PRIORITY', label: 'Priority delivery', extra: 3_000, hours: 1, rideMinutes: 10 },
  { service: 'NIGHT', label: 'Night delivery', extra: 6_000, hours: 10, rideMinutes: 20 },
];

const vehicles = (preferences: string[]) =>
  preferences.map((preference) => ({ preference, label: VEHICLES[preference]?.label ?? preference }));

/** Building materials and parts may need more than a motorcycle. */
export const LARGE_VEHICLES = vehicles(['MOTORCYCLE', 'TRICYCLE', 'VAN']);

/** In kilograms: what the vehicles for heavy loads carry. */
const CARRIES = { TRICYCLE: 700, VAN: 1_500, TRUCK: Number.POSITIVE_INFINITY };

export const heavyVehicles = ({ kilograms }: { kilograms: number }) =>
  vehicles(Object.entries(CARRIES).flatMap(([vehicle, most]) => (kilograms <= most ? vehicle : [])));

/** Whether the customer has chosen a vehicle that brings so much at once. */
export const carriesHeavy = (
  { deliveryVehiclePreference: wanted }: Record<string, unknown>,
  load: { kilograms: number },
): boolean => heavyVehicles(load).some(({ preference }) => preference === wanted);

/** Shops that pay for the delivery of their own goods once a customer buys so much of them. */
export const FREE_DELIVERY_FROM: Record<string, number> = { owino: 60_000 };

/** How many kilograms a motorcycle brings for its usual price, and what each further trip costs. */
const TRIP = 25;
const TRIP_PRICE = 2_000;
const ROAD_TO_ANOTHER_TOWN = 12_000;

interface Road {
  kilograms: number;
  isInterCity: boolean;
}

/** What a heavy load or a long way adds to the price of a motorcycle. */
export const roadPrice = ({ kilograms, isInterCity }: Road): number =>
  Math.max(0, Math.ceil(kilograms / TRIP) - 1) * TRIP_PRICE + (isInterCity ? ROAD_TO_ANOTHER_TOWN : 0);

const PICKUP_PRICE = 2_000;
const SAME_DAY_PRICE = 3_500;

export const motorcyclesFor = ({ deliveryVehiclePreference, deliveryRiderCount }: Record<string, unknown>): number =>
  deliveryVehiclePreference === 'TWO_MOTORCYCLES' ? Number(deliveryRiderCount ?? 2) : 1;

/** A motorcycle brings an order to the door unless the client names another vehicle. */
export const vehicleFor = ({ deliveryVehiclePreference }: Record<string, unknown>) =>
  VEHICLES[String(deliveryVehiclePreference)] ?? MOTORCYCLE;

/** What the chosen service costs on top of the usual one. Only one service goes to pickup points. */
export const serviceExtra = ({ fulfillmentMode, deliveryService }: Record<string, unknown>): number =>
  fulfillmentMode ? 0 : (SERVICES.find(({ service }) => service === deliveryService)?.extra ?? 0);

/** What delivery costs in the way that the client names. */
export function deliveryPrice(request: Record<string, unknown>): number {
  const { fulfillmentMode, deliveryVehiclePreference: vehicle, deliveryDoorService } = request;
  if (fulfillmentMode) return PICKUP_PRICE;
  const extra = serviceExtra(request);
  if (deliveryDoorService === 'SAME_DAY') return SAME_DAY_PRICE + extra;
  if (vehicle === 'TWO_MOTORCYCLES') return MOTORCYCLE.price * motorcyclesFor(request) + extra;
  return vehicleFor(request).price + extra;
}
