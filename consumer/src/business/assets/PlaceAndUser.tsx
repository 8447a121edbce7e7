/*
 * Offers the fields for where a thing is and who uses it, on a form that the caller owns. Values
 * come in through `form`, and each edit goes out at once. Without a book, only the empty choices
 * are left.
 */
import { Select, TextInput } from '@marevo/ui';
import type { BusinessAssetBook } from '../../records/business/assets';
import type { AssetForm } from './AssetForm';

interface PlaceAndUserProps {
  form: AssetForm;
  book: BusinessAssetBook | undefined;
  /**
   * Gets the one field that was edited; the caller merges it into its form.
   */
  onChange: (change: Partial<AssetForm>) => void;
  disabled?: boolean;
}

/** Closed places and people without access are offered only if they are chosen already. */
const choices = (
  all: BusinessAssetBook['staff'] | undefined,
  chosen: string,
  { none, gone }: Record<string, string>,
) => [
  { value: '', label: none ?? '' },
  ...(all ?? [])
    .filter(({ id, active }) => active || id === chosen)
    .map(({ id, name, active }) => ({ value: id, label: active ? name : `${name} (${gone})` })),
];

/**
 * A thing kept in a closed "Old shop" still shows "Old shop (closed)" instead of a blank select.
 * Once another place is chosen, the closed one is gone from the options.
 */
export const PlaceAndUser = ({ form, book, onChange, disabled }: PlaceAndUserProps) => (
  <>
    <Select
      label="Where it is"
      options={choices(book?.locations, form.locationId, { none: 'No saved place', gone: 'closed' })}
      value={form.locationId}
      onValueChange={(locationId) => onChange({ locationId })}
      disabled={disabled}
    />
    <TextInput
      label="Other location details (optional)"
      value={form.locationNote}
      onChangeText={(locationNote) => onChange({ locationNote })}
      editable={!disabled}
    />
    <Select
      label="Who uses it?"
      options={choices(book?.staff, form.custodianId, { none: 'Not assigned', gone: 'no access' })}
      value={form.custodianId}
      onValueChange={(custodianId) => onChange({ custodianId })}
      disabled={disabled}
    />
  </>
);
