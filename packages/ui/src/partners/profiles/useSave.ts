import { useState } from 'react';
import { FormProblem } from '../../account/FormProblem';
import { messageOf } from '../../account/messageOf';
import type { FormValues } from '../../account/onboarding/partnerApplication';
import { perSignIn } from '../../writes/perSignIn';
import { useRecordWork } from '../../writes/records/useRecordWork';
import { requestKey } from '../../writes/requestKey';
import { storedPlace } from '../fields/storedPlace';
import { isSame } from '../save/savedValues';
import type { PartnerProfile } from './partnerProfiles';
import { fieldsOf, type ProfileForm } from './useProfileForm';

interface SaveOptions<Profile> {
  /** Tells the buttons of one form apart. */
  name?: string;
  /** Returns the saved profile. If it returns none, the profiles are read again. */
  send: (values: FormValues & { expectedVersion: number }) => Promise<Profile | undefined>;
  onSaved?: () => void;
}

export interface SaveState {
  busy: boolean;
  /** Why the last save failed, or what to look at before the next. */
  error?: string;
  saved: boolean;
  run: () => void;
  /** The user wants to save a place that they have changed and not confirmed. */
  asksForPlace: boolean;
  /** Confirms the place, and saves. Left out if there is no place on the map. */
  confirmPlace?: () => void;
  /** Forgets what came of the last save. */
  clear: () => void;
}

/** Names the user who is signed in, since the profile of each merchant has the same path. */
const signIn = perSignIn(() => requestKey());

/** Saves a profile's form: one save at a time, each on the version that the user has seen. */
export function useSave<Profile extends PartnerProfile>(
  form: ProfileForm<Profile>,
  { name = 'save', send, onSaved }: SaveOptions<Profile>,
): SaveState {
  const { profiles, profile, path, open, values, unsaved, isTouched, notice, unadded } = form;
  const work = useRecordWork(`partner-profile:${signIn('')}:${path}:${profile.id}`);

  const [isAsked, setIsAsked] = useState(false);
  // The user has changed the place and not confirmed it. Never so for a rider, who has areas and no place on the map.
  const isPlaceOpen = values.locationConfirmed === false && PLACE_FIELDS.some((field) => field in unsaved);

  /**
   * Why the last tap saved nothing, such as a mark on the map that was not taken. It goes once the user has seen to
   * that.
   */
  const [refusal, refuse] = useState<string>();
  if (refusal && refusal !== unadded) refuse(undefined);

  const write = (changes: FormValues) => {
    let seen = profile;
    let answer: Profile | undefined;
    void work.write({
      name,
      sends: changes,
      form,
      send: ({ now: withFirstTry }) =>
        profiles.write(async () => {
          const now = profiles.find(profile.id);
          if (now && fieldsOf(open(now)) === fieldsOf(open(profile))) seen = now;
          seen = withFirstTry ?? seen;
          answer = await send({ ...open(seen), ...changes, expectedVersion: seen.version });
        }),
      read: async () => {
        if (!answer) await profiles.read();
        const now = profiles.find(profile.id);
        if (!now) throw new FormProblem('This profile is no longer available.');
        return now;
      },
      isDone: (now) => now.version > seen.version && holdsFields(open(now), changes),
      isAsSeen: ({ version }) => version === seen.version,
      onDone: () => {
        if (answer) profiles.take([answer]);
      },
      close: onSaved,
      messageOf,
    });
  };

  return {
    busy: work.busy,
    error: refusal ?? work.failureOf(name) ?? (work.busy ? undefined : notice),
    saved: work.isDone(name) && !isTouched,
    run: () => {
      refuse(unadded);
      if (unadded) return;
      setIsAsked(isPlaceOpen);
      if (!isPlaceOpen) write(unsaved);
    },
    asksForPlace: isAsked && isPlaceOpen && !unadded,
    confirmPlace:
      storedPlace(values) &&
      (() => {
        form.set('locationConfirmed', true);
        write({ ...unsaved, locationConfirmed: true });
      }),
    clear: work.forgetOutcome,
  };
}

/** The fields that make it another place. The country is none of them, since a form fills in the only one by itself. */
const PLACE_FIELDS = ['cityId', 'wardId', 'latitude', 'longitude', 'locationConfirmed'];

const holdsFields = (stored: FormValues, sent: FormValues) =>
  Object.entries(sent).every(([name, value]) => isSame(stored[name], value));
