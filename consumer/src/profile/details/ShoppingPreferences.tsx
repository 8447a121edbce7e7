/*
 * Lets the customer edit brands, sizes, a budget range and a way of delivery, and save them
 * together. The record becomes text fields through preferenceFields, useSavedForm holds what is
 * typed, and preferencesOf turns the text back into what is sent. SavedForm draws the button and
 * the outcome around the inputs.
 */
import { AmountInput, Select, TextInput, typedAmount } from '@marevo/ui';
import type { RecordQuery } from '@marevo/ui/writes';
import { updatePreferences } from '../../api/calls/profile';
import type { FulfillmentPreference, ShoppingPreferencesRecord } from '../../records/account/profile';
import { holdsPreferences, preferenceFields, preferencesOf } from './preferenceFields';
import { SavedForm } from './SavedForm';
import { useSavedForm } from './useSavedForm';

/**
 * The empty value stands for no choice, because the form holds a string where the record may hold
 * nothing.
 */
const WAYS: { value: FulfillmentPreference | ''; label: string }[] = [
  { value: '', label: 'No preference' },
  { value: 'PICKUP', label: 'Pickup' },
  { value: 'DELIVERY', label: 'Delivery' },
];

interface ShoppingPreferencesProps {
  record: ShoppingPreferencesRecord;
  query: RecordQuery<ShoppingPreferencesRecord>;
}

/** The preferences by which things are suggested to the customer. */
export function ShoppingPreferences({ record, query }: ShoppingPreferencesProps) {
  const failureText = 'Could not save your preferences.';
  // The form's own state and the outcome of its saves come back in one object, which is spread
  // into SavedForm below.
  const form = useSavedForm({ name: 'preferences', record, fieldsOf: preferenceFields, query, failureText });
  const { values, change, save } = form;
  // Gives both amount inputs the same wiring; only the field name differs.
  const budget = (field: 'budgetMin' | 'budgetMax') => ({
    value: values[field],
    // The computed key changes one field: for budgetMin, typing 5000 gives { budgetMin: '5000' }.
    onChange: (text: string) => change({ [field]: text }),
  });
  // The values are converted once, at the press, and holdsPreferences later compares a record with
  // that same object.
  const submit = () => save(preferencesOf(values), updatePreferences, holdsPreferences);
  return (
    <SavedForm
      {...form}
      label="Save preferences"
      disabled={[values.budgetMin, values.budgetMax].some((typed) => typedAmount(typed) === undefined)}
      onSave={submit}
    >
      <TextInput
        id="preferred-brands"
        label="Preferred brands (comma-separated)"
        placeholder="e.g. Omo, Sunlight"
        value={values.brands}
        onChangeText={(brands) => change({ brands })}
      />
      <TextInput
        id="preferred-sizes"
        label="Preferred sizes (comma-separated)"
        placeholder="e.g. 1kg, 5kg"
        value={values.sizes}
        onChangeText={(sizes) => change({ sizes })}
      />
      <AmountInput id="budget-min" label="Typical budget — minimum (UGX)" {...budget('budgetMin')} />
      <AmountInput id="budget-max" label="Typical budget — maximum (UGX)" {...budget('budgetMax')} />
      <Select
        id="fulfillment-preference"
        label="Usually prefer"
        options={WAYS}
        value={values.fulfillment}
        onValueChange={(way) => change({ fulfillment: way as FulfillmentPreference | '' })}
      />
    </SavedForm>
  );
}
