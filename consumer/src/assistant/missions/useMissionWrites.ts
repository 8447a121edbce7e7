import { useQueryClient } from '@tanstack/react-query';
import { serverMessage } from '../../api/serverMessage';
import { useWriteThenRead } from '../../shared/useWriteThenRead';
import { missionsQuery, useMission } from './missionQueries';

export const missionFailure = (error: unknown): string =>
  serverMessage(error, 'Something went wrong — please try again.');

/** Changes a mission, one thing at a time, and reads it again. */
export function useMissionWrites(missionId: string) {
  const queries = useQueryClient();
  const { refetch } = useMission(missionId);
  const read = () => {
    void queries.invalidateQueries({ queryKey: missionsQuery.queryKey });
    return refetch();
  };
  return useWriteThenRead(read, missionFailure);
}
