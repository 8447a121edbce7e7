/*
 * Draws the inputs for the person and reports each edit as a change, either typed text with its
 * field name or one part of the birth date. The values shown come back from the form's state, so
 * an edit that the state doesn't take up won't appear.
 */
import { TextInput } from '../../controls/inputs/TextInput';
import { BirthDateFields } from './BirthDateFields';
import type { SignUpSectionProps } from './signUpSectionProps';

/** Who signs up: name, date of birth and phone number. */
export function PersonFields({ form, change, strict, locked }: SignUpSectionProps) {
  // Errors use the same keys as the fields. The phone input's limit of 20 leaves room for
  // separators, which the check strips later: "+256 (701) 234-567" takes 18 characters.
  const { fields, errors } = form;
  return (
    <>
      <TextInput
        label="Full name"
        placeholder="Sarah Namutebi"
        icon={strict ? 'profile' : undefined}
        helperText={strict ? 'Use your full name.' : undefined}
        autoComplete="name"
        textContentType="name"
        autoCapitalize="words"
        editable={!locked}
        value={fields.fullName}
        onChangeText={(text) => change({ type: 'typed', field: 'fullName', text })}
        error={errors.fullName}
        testID="registration-full-name"
      />
      <BirthDateFields
        value={fields.dateOfBirth}
        onChange={(part) => change({ type: 'dateChosen', part })}
        error={errors.dateOfBirth}
        disabled={locked}
      />
      <TextInput
        label="Phone number"
        placeholder="0701 234 567"
        icon="phone"
        helperText="Use 0, 256 or +256. No code will be sent."
        keyboardType="phone-pad"
        autoComplete="tel"
        textContentType="telephoneNumber"
        maxLength={20}
        editable={!locked}
        value={fields.phoneNumber}
        onChangeText={(text) => change({ type: 'typed', field: 'phoneNumber', text })}
        error={errors.phoneNumber}
        testID="registration-phone"
      />
    </>
  );
}
