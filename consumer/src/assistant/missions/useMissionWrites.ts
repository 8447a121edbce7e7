import { serverMessage } from '../../api/serverMessage';
import { useCustomerWrites } from '../../shared/useCustomerWrites';
import { missionsQuery, useMission } from './missionQueries';

const FAILED = 'Something went wrong — please try again.';

export const missionFailure = (error: unknown): string => serverMessage(error, FAILED);

/** Changes a part of a mission, one thing at a time, and reads it again. */
export const useMissionWrites = (missionId: string, part: 'candidates' | 'lifecycle') =>
  useCustomerWrites({
    record: `mission ${missionId} ${part}`,
    query: useMission(missionId),
    alsoChanges: [missionsQuery.queryKey],
    failureText: FAILED,
  });
