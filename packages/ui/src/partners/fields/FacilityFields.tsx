import { useState } from 'react';
import { ChoiceChips } from '../../account/authScreen/ChoiceChips';
import type { ApplicationFormOptions } from '../../account/onboarding/applicationFormOptions';
import { Select } from '../../controls/inputs/Select';
import type { SelectOption } from '../../controls/inputs/selectOption';
import { TextInput } from '../../controls/inputs/TextInput';
import { countProblem, typedCount } from '../../controls/inputs/typedCount';
import { Stack } from '../../layout/Stack';
import { FormText } from './FormText';
import { type FormHold, textOf } from './useValues';

interface FacilityFieldsProps extends FormHold {
  options: Pick<ApplicationFormOptions, 'facilityTypes' | 'stationTypes'>;
  /** In place of the options' facility types. */
  types?: readonly SelectOption[];
  /** The type is known and stays. */
  lockType?: boolean;
  /** Plain words for who runs a pickup point. */
  plainPudo?: boolean;
  testID?: string;
}

/** What a pickup point or a station is called, and what it can hold. */
export function FacilityFields({
  options,
  values,
  set,
  types = options.facilityTypes,
  lockType = false,
  plainPudo = false,
  testID = 'facility',
}: FacilityFieldsProps) {
  const hold = { values, set };
  const [typed, setTyped] = useState('');
  const capacity = textOf(values.capacity);
  return (
    <Stack>
      {!lockType && (
        <ChoiceChips
          label="Facility type"
          options={types}
          value={textOf(values.facilityType)}
          onChange={(type) => set('facilityType', type)}
          testID={`${testID}-type`}
        />
      )}
      <TextInput
        label={plainPudo ? 'Name of your pickup point' : 'Facility name'}
        value={textOf(values.facilityName ?? values.organizationName)}
        onChangeText={(name) => set('facilityName', name)}
        testID={`${testID}-name`}
      />
      {values.facilityType === 'PUDO' && (
        <Select
          label={plainPudo ? 'What kind of place is it?' : 'PUDO station type'}
          options={options.stationTypes}
          value={textOf(values.stationType)}
          onValueChange={(type) => set('stationType', type)}
          testID={`${testID}-station-type`}
        />
      )}
      {values.facilityType === 'PUDO' && values.stationType === 'OTHER' && (
        <FormText
          {...hold}
          name="stationTypeOther"
          label={plainPudo ? 'Tell us what kind of place' : 'Describe the PUDO station type'}
          testID={`${testID}-station-other`}
        />
      )}
      <FormText
        {...hold}
        name="address"
        label={plainPudo ? 'Nearby place (optional)' : 'How to find you'}
        testID={`${testID}-address`}
      />
      <TextInput
        label={plainPudo ? 'How many parcels can you keep? (optional)' : 'Parcel capacity (optional)'}
        helperText="How many parcels this facility can hold at one time. Leave empty if you are not sure."
        keyboardType="number-pad"
        // Shows the text as it was typed. The form holds only its digits, since it may be saved while the user is still
        // typing.
        value={inDigits(typed) === capacity ? typed : capacity}
        error={countProblem(capacity)}
        onChangeText={(text) => {
          setTyped(text);
          set('capacity', inDigits(text));
        }}
        testID={`${testID}-capacity`}
      />
    </Stack>
  );
}

/** A text that is no number stays as it is, for the server to refuse. */
const inDigits = (text: string) => typedCount(text) ?? text;
