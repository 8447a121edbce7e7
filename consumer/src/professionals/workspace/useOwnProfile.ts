/*
 * Turns the three changes of a workspace profile into writes through useProfileWrites. Each gives
 * the request to send and a test on the profiles, read again, that tells whether the change took
 * hold.
 */
import type { SentForm } from '@marevo/ui/writes';
import { addTeamMember, changeProfile, removeTeamMember } from '../../api/calls/professionalProfiles';
import type { ProfessionalApplication } from '../../records/assets/ProfessionalApplication';
import { profileIn, useProfileWrites } from '../useProfileWrites';

/** What is changed in a profile of the workspace. */
export function useOwnProfile({ partner_id: id }: ProfessionalApplication) {
  // The profile's id is the key, so the progress and failures of one profile stay apart from those
  // of the next.
  const { work, write } = useProfileWrites(id);
  const membersOf = (profiles: readonly ProfessionalApplication[]) => profileIn(profiles, id)?.members ?? [];

  return {
    work,
    setAvailability: (availability_status: string) =>
      write({
        name: 'availability',
        to: [id],
        sends: availability_status,
        send: () => changeProfile(id, { availability_status }),
        isDone: (now) => profileIn(now, id)?.availability_status === availability_status,
      }),
    removeMember: (memberId: string) =>
      write({
        name: 'team',
        to: [id],
        sends: memberId,
        send: () => removeTeamMember(id, memberId),
        // Tested by absence: once the member's id is gone from the list, a removal whose answer
        // was lost still counts as done.
        isDone: (now) => !membersOf(now).some(({ member_id }) => member_id === memberId),
      }),
    // The test here yields false or "unknown", never true. If the list held only m1 before and now
    // also has m2 with the role that was sent, the result is "unknown".
    addMember: (email: string, role: 'PROFESSIONAL' | 'ADMIN', form: SentForm) =>
      write({
        name: 'team',
        to: [id],
        sends: { email, role },
        isFinal: true,
        form,
        send: () => addTeamMember(id, { email, role }),
        // The record holds no addresses: a new member with this role may be somebody else.
        isDone: (now, before) =>
          membersOf(now).some(
            (one) => one.role === role && !membersOf(before).some(({ member_id }) => member_id === one.member_id),
          ) && 'unknown',
      }),
  };
}
