/*
 * Edits the customer's display name and area. The form state, the saving and its messages come
 * from useSavedForm, and SavedForm draws them around the two fields. The areas are a separate
 * query whose failure is noted under the fields and does not block saving the name.
 */
import { failureOf, LoadError, Select, TextInput } from '@marevo/ui';
import { holds, type RecordQuery } from '@marevo/ui/writes';
import { useQuery } from '@tanstack/react-query';
import { updateProfile } from '../../api/calls/profile';
import { wardsQuery } from '../../places/placeQueries';
import type { CustomerProfile } from '../../records/account/profile';
import { SavedForm } from './SavedForm';
import { useSavedForm } from './useSavedForm';

interface NameAndAreaProps {
  profile: CustomerProfile;
  query: RecordQuery<CustomerProfile>;
}

/**
 * Null becomes an empty text, since both inputs work on strings.
 */
const fieldsOf = ({ display_name, ward_id }: CustomerProfile) => ({
  displayName: display_name ?? '',
  wardId: ward_id ?? '',
});

export function NameAndArea({ profile, query }: NameAndAreaProps) {
  const wards = useQuery(wardsQuery);
  const form = useSavedForm({
    name: 'profile',
    record: profile,
    fieldsOf,
    query,
    failureText: 'Could not save your profile.',
  });
  const { values, change, save } = form;
  // Only the trimmed name is sent and checked for emptiness, while the field keeps what was typed:
  // " Amina N. " goes out as "Amina N."
  const displayName = values.displayName.trim();
  // The last argument compares the record with what was sent, pairing each sent field with its
  // differently named one in the record.
  const submit = () =>
    save({ displayName, wardId: values.wardId }, updateProfile, (now, sent) =>
      holds(now, sent, { displayName: (one) => one.display_name, wardId: (one) => one.ward_id }),
    );
  return (
    <SavedForm {...form} label="Save changes" disabled={displayName === ''} onSave={submit}>
      <TextInput
        id="display-name"
        label="Display name"
        value={values.displayName}
        onChangeText={(text) => change({ displayName: text })}
      />
      <Select
        id="ward"
        label="Area"
        searchable
        options={(wards.data ?? []).map(({ ward_id, name }) => ({ value: ward_id, label: name }))}
        value={values.wardId}
        onValueChange={(wardId) => change({ wardId })}
      />
      {wards.isError && <LoadError compact title="Couldn't load the areas" {...failureOf(wards)} />}
    </SavedForm>
  );
}
