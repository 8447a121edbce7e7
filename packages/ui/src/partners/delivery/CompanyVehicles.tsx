import { memo } from 'react';
import { StyleSheet } from 'react-native';
import type { ApplicationFormOptions } from '../../account/onboarding/applicationFormOptions';
import type { FormValues } from '../../account/onboarding/partnerApplication';
import { Button } from '../../controls/buttons/Button';
import { ThemedText } from '../../controls/text/ThemedText';
import { Row } from '../../layout/Row';
import { Stack } from '../../layout/Stack';
import { type ChangeValues, entriesOf, keyOf, withEntryValue, withoutEntry } from '../fields/formEntries';
import { LocationFields } from '../fields/LocationFields';
import { type SetValue, textOf } from '../fields/useValues';
import { RiderVehicleFields } from './RiderVehicleFields';

interface CompanyVehiclesProps {
  options: ApplicationFormOptions;
  values: FormValues;
  setValues: ChangeValues;
  /** How many vehicles have to stay. */
  fewest: number;
  guided: boolean;
}

const MOST = 100;

/** The vehicles of a company, below each other. */
export function CompanyVehicles({ options, values, setValues, fewest, guided }: CompanyVehiclesProps) {
  const vehicles = entriesOf(values, 'vehicles');
  return (
    <Stack>
      <ThemedText variant="heading">Vehicles ({vehicles.length})</ThemedText>
      <ThemedText tone="muted">Assign approved delivery partners to vehicles after approval.</ThemedText>
      {vehicles.map((vehicle, index) => (
        <CompanyVehicle
          key={keyOf(vehicle) ?? index}
          options={options}
          vehicle={vehicle}
          index={index}
          setValues={setValues}
          isNeeded={vehicles.length <= fewest}
          guided={guided}
        />
      ))}
      <Button variant="secondary" icon="plus" disabled={vehicles.length >= MOST} onPress={() => setValues(withVehicle)}>
        Add another vehicle
      </Button>
    </Stack>
  );
}

/** The values with one more vehicle, under a key that no other has. */
export function withVehicle(values: FormValues): FormValues {
  const vehicles = entriesOf(values, 'vehicles');
  const keyed = (count: number): string => {
    const key = `v${Date.now().toString(36)}${count.toString(36)}`;
    return vehicles.some((vehicle) => vehicle.key === key) ? keyed(count + 1) : key;
  };
  return vehicles.length >= MOST ? values : { ...values, vehicles: [...vehicles, { key: keyed(1) }] };
}

interface CompanyVehicleProps extends Pick<CompanyVehiclesProps, 'options' | 'setValues' | 'guided'> {
  vehicle: FormValues;
  index: number;
  isNeeded: boolean;
}

/** Drawn again only when this vehicle changes: a company may have a hundred. */
const CompanyVehicle = memo(({ options, vehicle, index, setValues, isNeeded, guided }: CompanyVehicleProps) => {
  const set: SetValue = (name, value) =>
    setValues((now) => withEntryValue(now, { list: 'vehicles', index, key: keyOf(vehicle) }, [name, value]));
  const hold = { values: vehicle, set };
  const number = index + 1;
  const plate = textOf(vehicle.plateNumber).toUpperCase();
  const id = `dco-vehicle-${index}`;
  return (
    <Stack testID={id}>
      <Row justify="space-between">
        <ThemedText variant="subheading" style={styles.title}>
          {vehicle.vehicleId ? 'Change to vehicle' : 'Vehicle'} {number}
          {plate && ` - ${plate}`}
        </ThemedText>
        {!isNeeded && (
          <Button
            size="sm"
            variant="secondary"
            accessibilityLabel={`Remove vehicle ${number}`}
            onPress={() => setValues((now) => withoutEntry(now, 'vehicles', vehicle))}
            testID={`${id}-remove`}
          >
            Remove
          </Button>
        )}
      </Row>
      <RiderVehicleFields {...hold} options={options} guided={guided} testID={id} />
      <LocationFields {...hold} multiWard hideSingleCountry={guided} options={options} testID={`${id}-loc`} />
    </Stack>
  );
});

const styles = StyleSheet.create({ title: { flex: 1 } });
