import { ChoiceChips } from '../../account/authScreen/ChoiceChips';
import type { ApplicationFormOptions } from '../../account/onboarding/applicationFormOptions';
import { Select } from '../../controls/inputs/Select';
import { Stack } from '../../layout/Stack';
import { FormText } from '../fields/FormText';
import { type FormHold, textOf } from '../fields/useValues';
import { VehicleChoice } from './VehicleChoice';

interface RiderVehicleFieldsProps extends FormHold {
  options: Pick<ApplicationFormOptions, 'vehicleTypes' | 'vehicleMakeModels' | 'serviceScopes'>;
  /** Given only for one vehicle of a company. Without it, this is a rider's own form. */
  testID?: string;
  accountPhone?: string | null;
  /** For the form that leads step by step. */
  guided?: boolean;
  /** For the profile of an approved rider. */
  profileEdit?: boolean;
  /** The vehicle type that was approved. */
  lockedVehicleType?: string | null;
}

const GUIDED_SCOPES = new Map([
  ['INTRACITY', 'Within a city'],
  ['INTERCITY', 'Between cities'],
]);

/** Who delivers, and with what. */
export function RiderVehicleFields({
  options,
  values,
  set,
  testID,
  accountPhone,
  guided = false,
  profileEdit = false,
  lockedVehicleType,
}: RiderVehicleFieldsProps) {
  const { vehicleTypes, vehicleMakeModels } = options;
  const serviceScopes = options.serviceScopes ?? [];
  const id = testID ?? 'rider';
  const isOwn = testID === undefined;
  const hold = { values, set };
  const vehicleType = textOf(values.vehicleType);
  const chooseType = (type: string) => {
    set('vehicleType', type);
    set('makeModel', '');
    if (guided) set('makeModelOther', '');
  };
  const scopes = guided
    ? serviceScopes.map(({ value, label }) => ({ value, label: GUIDED_SCOPES.get(value) ?? label }))
    : serviceScopes;

  return (
    <Stack>
      {isOwn && (
        <FormText
          {...hold}
          name="legalName"
          label={guided ? 'Your full legal name' : 'Legal name'}
          testID="rider-legal-name"
        />
      )}
      {isOwn && !accountPhone && !profileEdit && (
        <FormText
          {...hold}
          name="contactPhone"
          label="Contact phone number"
          helperText="Your Marevo account has no phone number, so enter one here. No code is sent to it."
          placeholder="+256 701 234 567"
          keyboardType="phone-pad"
          testID="rider-contact-phone"
        />
      )}
      {guided ? (
        <VehicleChoice
          types={vehicleTypes}
          value={vehicleType}
          onChange={chooseType}
          profileEdit={profileEdit}
          locked={lockedVehicleType}
          testID={`${id}-vehicle`}
        />
      ) : (
        <Select
          label="Vehicle type"
          options={vehicleTypes}
          value={vehicleType}
          onValueChange={chooseType}
          testID={`${id}-vehicle`}
        />
      )}
      <FormText
        {...hold}
        name="plateNumber"
        label={guided ? 'Number plate' : 'Plate number'}
        autoCapitalize="characters"
        autoCorrect={false}
        testID={`${id}-plate`}
      />
      {vehicleType !== '' && (
        <Select
          searchable={guided}
          label={guided ? 'Vehicle make and model' : 'Make/model'}
          options={[...(vehicleMakeModels[vehicleType] ?? []), { value: 'OTHER', label: 'Other' }]}
          value={textOf(values.makeModel)}
          onValueChange={(model) => set('makeModel', model)}
          testID={`${id}-make`}
        />
      )}
      {values.makeModel === 'OTHER' && (
        <FormText {...hold} name="makeModelOther" label="Make/model" testID={`${id}-make-other`} />
      )}
      {!profileEdit && scopes.length > 0 && (
        <ChoiceChips
          label={
            guided
              ? 'Where do you want to deliver?'
              : 'Work you want (Marevo confirms it; intercity routes are given to you by Marevo)'
          }
          options={scopes}
          value={textOf(values.serviceScope) || 'INTRACITY'}
          onChange={(scope) => set('serviceScope', scope)}
          testID={`${id}-service-scope`}
        />
      )}
    </Stack>
  );
}
