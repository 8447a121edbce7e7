import { Select, TextInput } from '@marevo/ui';
import { updatePreferences } from '../../api/calls/profile';
import type { FulfillmentPreference, ShoppingPreferencesRecord } from '../../records/account/profile';
import { SavedForm } from './SavedForm';
import { holdsPreferences, preferenceFields, preferencesOf, typedAmount } from './shoppingPreferences';
import { useSavedForm } from './useSavedForm';

const WAYS: { value: FulfillmentPreference | ''; label: string }[] = [
  { value: '', label: 'No preference' },
  { value: 'PICKUP', label: 'Pickup' },
  { value: 'DELIVERY', label: 'Delivery' },
];

interface ShoppingPreferencesProps {
  record: ShoppingPreferencesRecord;
  refetch: () => Promise<{ data: ShoppingPreferencesRecord | undefined; isError?: boolean }>;
}

/** What weights the suggestions for the customer. */
export function ShoppingPreferences({ record, refetch }: ShoppingPreferencesProps) {
  const failureText = 'Could not save your preferences.';
  const form = useSavedForm({ record, fieldsOf: preferenceFields, refetch, failureText });
  const { values, change, save } = form;
  const isWrong = (text: string) => Number.isNaN(typedAmount(text));
  const budget = (field: 'budgetMin' | 'budgetMax') => ({
    value: values[field],
    inputMode: 'numeric' as const,
    error: isWrong(values[field]) ? 'Enter an amount, such as 150,000.' : undefined,
    onChangeText: (text: string) => change({ [field]: text }),
  });
  const submit = () => {
    const sent = preferencesOf(values);
    save(
      () => updatePreferences(sent),
      (now) => holdsPreferences(now, sent),
    );
  };
  return (
    <SavedForm
      {...form}
      label="Save preferences"
      disabled={isWrong(values.budgetMin) || isWrong(values.budgetMax)}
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
      <TextInput id="budget-min" label="Typical budget — minimum (UGX)" {...budget('budgetMin')} />
      <TextInput id="budget-max" label="Typical budget — maximum (UGX)" {...budget('budgetMax')} />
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
