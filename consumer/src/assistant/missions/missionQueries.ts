import { queryOptions, useQuery } from '@tanstack/react-query';
import { getMission, getMissionPlan, listMissions } from '../../api/calls/missions';
import { useWhileShown } from '../../navigation/useWhileShown';

export const missionsQuery = queryOptions({ queryKey: ['missions'], queryFn: listMissions, retry: false });

const missionQuery = (missionId: string) =>
  queryOptions({
    queryKey: ['mission', missionId],
    queryFn: () => getMission(missionId),
    // Parts of the page that appear later use this answer, and don't ask again.
    staleTime: 10_000,
    retry: false,
  });

const missionPlanQuery = (missionId: string) =>
  queryOptions({ queryKey: ['mission-plan', missionId], queryFn: () => getMissionPlan(missionId), retry: false });

// Both are read again when the customer comes back, since the assistant may have changed them.

export const useMission = (missionId: string) => useQuery({ ...missionQuery(missionId), enabled: useWhileShown() });

export const useMissionPlan = (missionId: string) =>
  useQuery({ ...missionPlanQuery(missionId), enabled: useWhileShown() });
