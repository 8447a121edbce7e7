import { lookUp } from '@marevo/ui';
import { ORDER_GROUPS } from './orderGroups';

/** One leg of the way from the shop to the customer. */
export interface RouteLeg {
  /** Legs run in this order, whatever the order of the list. */
  sequence: number;
  from: string;
  to: string;
  status: string;
  vehicleClass?: string | null;
}

type Legs = readonly RouteLeg[] | null | undefined;

export const LEG_PLACE_LABEL: Readonly<Record<string, string>> = {
  MERCHANT: 'Store',
  PUDO: 'PUDO',
  PUDO_STATION: 'PUDO',
  CUSTOMER: 'Customer',
};

export const TRANSIT_LABEL: Readonly<Record<string, string>> = {
  MOTORCYCLE: '🏍 Motorcycle',
  TRICYCLE: '🛺 Tricycle',
  VAN: '🚐 Van',
  TRUCK: '🚚 Truck',
  BUS: '🚌 Bus',
};

const placeText = (code: string) => lookUp(LEG_PLACE_LABEL, code) ?? code;

const inOrder = (legs: Legs) => [...(legs ?? [])].sort((one, other) => one.sequence - other.sequence);

/** The whole way, such as "Store → PUDO → Customer". */
export function routeBadge(legs: Legs): string | undefined {
  const route = inOrder(legs);
  const [first] = route;
  return first && [first.from, ...route.map(({ to }) => to)].map(placeText).join(' → ');
}

/** What carries the goods away from the shop. */
export function transitLabel(legs: Legs): string | undefined {
  const vehicle = inOrder(legs)[0]?.vehicleClass;
  return vehicle ? lookUp(TRANSIT_LABEL, vehicle) : undefined;
}

const READY_STATES: readonly string[] = ORDER_GROUPS.find(({ key }) => key === 'ready')?.states ?? [];

/** What the shop does next, while the goods still wait there. */
export function handoffInstruction(legs: Legs, state: string): string | undefined {
  const [first] = inOrder(legs);
  if (first?.from !== 'MERCHANT' || first.status !== 'PENDING') return undefined;
  const place = placeText(first.to);
  return READY_STATES.includes(state)
    ? `Hand over to the ${place} leg when collected — no cutoff time is scheduled`
    : `Pack next — first leg goes to ${place}`;
}
