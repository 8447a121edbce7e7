import { addTeamMember, changeProfile, removeTeamMember } from '../../api/calls/professionalProfiles';
import type { ProfessionalApplication } from '../../records/assets/ProfessionalApplication';
import { profileIn, useProfileWrites } from '../useProfileWrites';

/** What is changed in a profile of the workspace. */
export function useOwnProfile({ partner_id: id }: ProfessionalApplication) {
  const { work, write } = useProfileWrites(id);
  const membersOf = (profiles: readonly ProfessionalApplication[]) =>
    (profileIn(profiles, id)?.members ?? []).map(({ member_id }) => member_id);

  return {
    work,
    setAvailability: (availability_status: string) =>
      write({
        name: 'availability',
        to: [id],
        what: availability_status,
        send: () => changeProfile(id, { availability_status }),
        isDone: (now) => profileIn(now, id)?.availability_status === availability_status,
      }),
    removeMember: (memberId: string) =>
      write({
        name: 'team',
        to: [id],
        what: memberId,
        send: () => removeTeamMember(id, memberId),
        isDone: (now) => !membersOf(now).includes(memberId),
      }),
    addMember: (email: string, role: 'PROFESSIONAL' | 'ADMIN') =>
      write({
        name: 'team',
        to: [id],
        what: [email, role],
        send: () => addTeamMember(id, { email, role }),
        isDone: (now, before) => membersOf(now).some((member) => !membersOf(before).includes(member)),
      }),
  };
}
