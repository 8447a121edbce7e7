import { Button, Select } from '@marevo/ui';
import { isPartsOrBuild } from '../../cart/cartKind';
import type { Checkout } from '../useCheckout';
import { RiderCount } from './RiderCount';

const SERVICES = [
  { value: 'EXPRESS', label: 'Express - straight from the store to your door' },
  { value: 'SAME_DAY', label: 'Same-Day - through a PUDO, delivered today' },
];

type Facts = Pick<Checkout, 'kind' | 'optionsQuote' | 'choices'>;

const hasDoorControls = ({ kind, optionsQuote, choices }: Facts): boolean =>
  choices.mode === 'DOOR' && kind !== 'food' && (isPartsOrBuild(kind) || !optionsQuote?.vehicle_options?.length);

/** Whether something was chosen by the controls below, and not among the vehicles with prices. */
export const usesDoorControls = (facts: Facts): boolean => {
  const { doorService, vehicle, isForLoad } = facts.choices;
  const isVehicleOwn =
    !isPartsOrBuild(facts.kind) && facts.optionsQuote !== undefined && vehicle !== 'AUTO' && !isForLoad;
  return hasDoorControls(facts) && (doorService !== 'EXPRESS' || isVehicleOwn);
};

/** Among "More options": how goods come to the door, unless their vehicles have prices of their own. */
export function DoorControls({ checkout }: { checkout: Checkout }) {
  const { kind, optionsQuote, choices, choose } = checkout;
  if (!hasDoorControls(checkout)) return null;
  // Nothing comes from another city on the same day, but what nearer shops sell does.
  const isAllFar = optionsQuote?.inter_city && !optionsQuote.service_by_merchant?.some((one) => !one.from_another_city);
  const offersSameDay = !isAllFar || choices.doorService !== 'EXPRESS';
  return (
    <>
      {offersSameDay && (
        <Select
          label="Door delivery"
          options={SERVICES}
          value={choices.doorService}
          onValueChange={(doorService) => choose({ type: 'set', change: { doorService } })}
        />
      )}
      {isPartsOrBuild(kind) ? (
        <Button
          variant="secondary"
          icon="refresh"
          onPress={() => choose({ type: 'set', change: { vehicle: 'AUTO', riders: '2' } })}
        >
          Check suitable vehicles again
        </Button>
      ) : (
        <Select
          label="Vehicle (optional)"
          options={VEHICLES}
          value={choices.vehicle}
          onValueChange={(vehicle) => choose({ type: 'set', change: { vehicle } })}
        />
      )}
      {!isPartsOrBuild(kind) && choices.vehicle === 'TWO_MOTORCYCLES' && (
        <RiderCount label="How many riders" choices={choices} choose={choose} />
      )}
    </>
  );
}

const VEHICLES = [
  { value: 'AUTO', label: 'Let Marevo choose' },
  { value: 'MOTORCYCLE', label: 'Motorcycle (if the load allows)' },
  { value: 'TWO_MOTORCYCLES', label: 'Two or more motorcycles' },
  { value: 'TRICYCLE', label: 'Tricycle' },
  { value: 'VAN', label: 'Van' },
  { value: 'TRUCK', label: 'Truck' },
];
