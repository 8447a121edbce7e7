import { ChoiceCard, Select } from '@marevo/ui';
import type { Checkout } from '../useCheckout';
import { RiderCount } from './RiderCount';

const SERVICES = [
  { value: 'EXPRESS', label: 'Straight to your door' },
  { value: 'SAME_DAY', label: 'Same-day through a pickup point' },
];

/** How food is carried, unless its vehicles have prices of their own. */
export function FoodDoorOptions({ checkout: { optionsQuote, choices, choose } }: { checkout: Checkout }) {
  if (!optionsQuote || optionsQuote.vehicle_options?.length) return null;
  const isLarge = choices.vehicle === 'TWO_MOTORCYCLES';
  return (
    <>
      <Select
        label="Door delivery"
        options={SERVICES}
        value={choices.doorService}
        onValueChange={(doorService) => choose({ type: 'set', change: { doorService } })}
      />
      <ChoiceCard
        icon="truck"
        label="Large order: use more motorcycles"
        selected={isLarge}
        onPress={() => choose({ type: 'set', change: { vehicle: isLarge ? 'AUTO' : 'TWO_MOTORCYCLES' } })}
      />
      {isLarge && <RiderCount label="Number of motorcycles" choices={choices} choose={choose} />}
    </>
  );
}
