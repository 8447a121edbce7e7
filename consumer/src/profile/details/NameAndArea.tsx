import { Select, TextInput } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { updateProfile } from '../../api/calls/profile';
import { wardsQuery } from '../../places/placeQueries';
import type { CustomerProfile } from '../../records/account/profile';
import { SavedForm } from './SavedForm';
import { useSavedForm } from './useSavedForm';

interface NameAndAreaProps {
  profile: CustomerProfile;
  refetch: () => Promise<{ data: CustomerProfile | undefined; isError?: boolean }>;
}

const fieldsOf = ({ display_name, ward_id }: CustomerProfile) => ({
  displayName: display_name ?? '',
  wardId: ward_id ?? '',
});

export function NameAndArea({ profile, refetch }: NameAndAreaProps) {
  const { data: wards } = useQuery(wardsQuery);
  const form = useSavedForm({ record: profile, fieldsOf, refetch, failureText: 'Could not save your profile.' });
  const { values, change, save } = form;
  const displayName = values.displayName.trim();
  const submit = () => {
    const sent = { displayName, wardId: values.wardId };
    save(
      () => updateProfile(sent),
      (now) => JSON.stringify(fieldsOf(now)) === JSON.stringify(sent),
    );
  };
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
        options={(wards ?? []).map(({ ward_id, name }) => ({ value: ward_id, label: name }))}
        value={values.wardId}
        onValueChange={(wardId) => change({ wardId })}
      />
    </SavedForm>
  );
}
