import type { ApplicationFormOptions } from '../../account/onboarding/applicationFormOptions';
import { ThemedText } from '../../controls/text/ThemedText';
import { Stack } from '../../layout/Stack';
import { AccountPhoneLine } from '../card/AccountPhoneLine';
import { FormStage } from '../fields/FormStage';
import { LocationFields } from '../fields/LocationFields';
import { PayoutFields } from '../fields/PayoutFields';
import { textOf } from '../fields/useValues';
import type { ApplicationForm } from '../save/useApplicationForm';
import { RiderVehicleFields } from './RiderVehicleFields';

interface RiderStagesProps {
  form: ApplicationForm;
  options: ApplicationFormOptions;
  stage: number;
}

/** What a rider fills in, and on the last stage reads again. */
export function RiderStages({ form, options, stage }: RiderStagesProps) {
  const { application, values, set, fieldCalls } = form;
  const { accountPhone, payoutAccounts } = application;
  const hold = { options, values, set };
  return (
    <>
      <FormStage visible={stage === 0}>
        <AccountPhoneLine phone={accountPhone} />
        <RiderVehicleFields {...hold} guided accountPhone={accountPhone} />
      </FormStage>
      <FormStage visible={stage === 1}>
        <LocationFields {...hold} multiWard hideSingleCountry testID="rider-loc" />
      </FormStage>
      <FormStage visible={stage === 2}>
        <ThemedText>Marevo sends your delivery earnings to this account.</ThemedText>
        <PayoutFields
          required
          accounts={payoutAccounts ?? []}
          onAdd={fieldCalls.addPayout}
          onRemove={fieldCalls.removePayout}
          testID="rider-payout"
        />
      </FormStage>
      {stage === 4 && <RiderSummary form={form} options={options} />}
    </>
  );
}

function RiderSummary({ form, options }: Omit<RiderStagesProps, 'stage'>) {
  const { values, application } = form;
  const { vehicleType, cityId, serviceWardIds } = values;
  const areas = options.wards.filter(({ id }) => Array.isArray(serviceWardIds) && serviceWardIds.includes(id));
  const lines = {
    Name: textOf(values.legalName) || 'Not entered',
    Vehicle: options.vehicleTypes.find(({ value }) => value === vehicleType)?.label ?? 'Not chosen',
    Plate: textOf(values.plateNumber) || 'Not entered',
    City: options.cities.find(({ id }) => id === cityId)?.name ?? 'Not chosen',
    Areas: areas.map(({ name }) => name).join(', ') || 'Not chosen',
  };
  return (
    <Stack gap={2}>
      {Object.entries(lines).map(([name, text]) => (
        <ThemedText key={name}>
          {name}: {text}
        </ThemedText>
      ))}
      <ThemedText>
        {application.payoutAccounts?.length ? 'Payment account added' : 'Payment account still needed'}
      </ThemedText>
    </Stack>
  );
}
