import { useRecordWork } from '@marevo/ui/writes';
import { useQuery } from '@tanstack/react-query';
import { addTeamMember, changeProfile, removeTeamMember } from '../../api/calls/professionalProfiles';
import { sessionRevision } from '../../api/clientSession';
import type { ProfessionalApplication } from '../../records/assets/ProfessionalApplication';
import { readNow } from '../../shared/readNow';
import { ownProfilesQuery } from '../professionalQueries';

/** What is changed in a profile of the workspace: one thing at a time, and each is followed by a read. */
export function useOwnProfile({ partner_id: id, members }: ProfessionalApplication) {
  const { refetch } = useQuery({ ...ownProfilesQuery, enabled: false });
  const work = useRecordWork(`professional-profile:${sessionRevision()}:${id}`);
  const change = (name: string, send: () => Promise<unknown>, isDone: (now: ProfessionalApplication) => boolean) =>
    work.write({
      name,
      send: async () => (await send()) ?? true,
      read: () => readNow(refetch),
      isDone: ({ profiles }) => profiles.some((one) => one.partner_id === id && isDone(one)),
      isAsSeen: () => true,
    });

  return {
    work,
    setAvailability: (availability_status: string) =>
      change(
        'availability',
        () => changeProfile(id, { availability_status }),
        (now) => now.availability_status === availability_status,
      ),
    removeMember: (memberId: string) =>
      change(
        'team',
        () => removeTeamMember(id, memberId),
        (now) => !now.members?.some(({ member_id }) => member_id === memberId),
      ),
    addMember: (email: string, role: 'PROFESSIONAL' | 'ADMIN') =>
      change(
        'team',
        () => addTeamMember(id, { email, role }),
        (now) => !!now.members?.some(({ member_id }) => !members?.some((one) => one.member_id === member_id)),
      ),
  };
}
