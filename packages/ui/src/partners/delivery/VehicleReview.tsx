import type { ApplicationFormOptions } from '../../account/onboarding/applicationFormOptions';
import type { DeliveryCompanyView } from '../../account/onboarding/companyViews';
import type { FormValues } from '../../account/onboarding/partnerApplication';
import { Badge } from '../../controls/cards/Badge';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { ThemedText } from '../../controls/text/ThemedText';
import { countOf } from '../../format/countOf';
import { Stack } from '../../layout/Stack';
import { entriesOf } from '../fields/formEntries';
import { textOf } from '../fields/useValues';

interface VehicleReviewProps {
  options: ApplicationFormOptions;
  values: FormValues;
  view?: DeliveryCompanyView | null;
}

/** The vehicles as they are about to be sent. */
export function VehicleReview({ options, values, view }: VehicleReviewProps) {
  const vehicles = entriesOf(values, 'vehicles');
  return (
    <Stack gap={3}>
      <ThemedText variant="heading">Review</ThemedText>
      {vehicles.map((vehicle, index) => {
        const area = view?.vehicles.find(({ key }) => key === vehicle.key)?.area;
        return (
          <Stack key={textOf(vehicle.key) || index} gap={1}>
            <ThemedText>
              {index + 1}. {describeVehicle(vehicle, options)}
            </ThemedText>
            {area ? (
              <Badge tone="healthy">{`${area.city}: ${area.wards.join(', ')}`}</Badge>
            ) : (
              <Badge tone="alert">Area not saved</Badge>
            )}
          </Stack>
        );
      })}
      <InlineAlert>
        {view?.firstProblem
          ? `Before you submit: ${view.firstProblem}`
          : `${countOf(vehicles.length, 'vehicle')} to send for review. Marevo checks each vehicle.`}
      </InlineAlert>
    </Stack>
  );
}

function describeVehicle(vehicle: FormValues, { vehicleTypes, vehicleMakeModels }: ApplicationFormOptions): string {
  const { vehicleType, plateNumber, makeModel, makeModelOther } = vehicle;
  const models = vehicleMakeModels[textOf(vehicleType)] ?? [];
  const model =
    makeModel === 'OTHER'
      ? textOf(makeModelOther).trim() || 'make/model not entered'
      : models.find(({ value }) => value === makeModel)?.label || textOf(makeModel) || 'make/model not chosen';
  return [
    vehicleTypes.find(({ value }) => value === vehicleType)?.label ?? 'type not chosen',
    textOf(plateNumber).trim().toUpperCase() || 'no plate',
    model,
  ].join(' · ');
}
