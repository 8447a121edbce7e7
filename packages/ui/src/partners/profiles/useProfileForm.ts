import type { FormValues } from '../../account/onboarding/partnerApplication';
import { useRecordForm } from '../../writes/useRecordForm';
import type { SetValue } from '../fields/useValues';
import type { Profiles } from './Profiles';
import type { PartnerProfile } from './partnerProfiles';

interface ProfileFormOptions<Profile extends PartnerProfile> {
  profiles: Profiles<Profile>;
  profile: Profile;
  /** Where the server keeps it. */
  path: string;
  /** The values that the form starts from. */
  open: (profile: Profile) => FormValues;
}

export type ProfileForm<Profile extends PartnerProfile> = ReturnType<typeof useProfileForm<Profile>>;

/**
 * The form over a profile. What was typed stays until it is saved, whatever is read or proved meanwhile, and once it was sent
 * also when its page is left.
 */
export function useProfileForm<Profile extends PartnerProfile>(options: ProfileFormOptions<Profile>) {
  const values = options.open(options.profile);
  const { path, profile } = options;
  const form = useRecordForm(values, fieldsOf(values), ['partner profile', path, profile.id]);
  const set: SetValue = (name, value) => form.change({ [name]: value });
  return { ...options, ...form, set };
}

/** What the form edits, as one text. The version also rises when a contact is proved, which is no news for the form. */
export const fieldsOf = ({ version, contacts, ...fields }: FormValues): string => JSON.stringify(fields);
