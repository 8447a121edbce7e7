import { useState } from 'react';
import type { FormValues } from '../../account/onboarding/partnerApplication';
import { useRecordForm } from '../../writes/records/useRecordForm';
import type { Unadded } from '../fields/unadded';
import type { SetValue } from '../fields/useValues';
import type { Profiles } from './Profiles';
import type { PartnerProfile } from './partnerProfiles';

interface ProfileFormOptions<Profile extends PartnerProfile> {
  profiles: Profiles<Profile>;
  profile: Profile;
  /** Where the server keeps the profile. */
  path: string;
  /** The values that the form starts from. */
  open: (profile: Profile) => FormValues;
}

export type ProfileForm<Profile extends PartnerProfile> = ReturnType<typeof useProfileForm<Profile>>;

/**
 * The form of a profile. What the user has typed stays until it is saved, whatever is read or proved meanwhile. Once it
 * was sent, it also stays when its page is left.
 */
export function useProfileForm<Profile extends PartnerProfile>(options: ProfileFormOptions<Profile>) {
  const values = options.open(options.profile);
  const { path, profile } = options;
  const form = useRecordForm(values, fieldsOf(values), ['partner profile', path, profile.id]);
  const set: SetValue = (name, value) => form.change({ [name]: value });
  const [[unadded], setUnadded] = useState<Unadded>([]);
  return {
    ...options,
    ...form,
    set,
    /** What the user has to do before the form is saved. */
    unadded,
    setUnadded,
  };
}

/**
 * The fields that the form edits, as one text. Leaves out the version, which also rises when a contact is proved: that
 * is no news for the form.
 */
export const fieldsOf = ({ version, contacts, ...fields }: FormValues): string => JSON.stringify(fields);
