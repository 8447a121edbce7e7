import { queryOptions, useQuery } from '@tanstack/react-query';
import { getMission, getMissionPlan, listMissions } from '../../api/calls/missions';
import { useWhileShown } from '../../navigation/useWhileShown';

export const missionsQuery = queryOptions({ queryKey: ['missions'], queryFn: listMissions, retry: false });

const missionQuery = (missionId: string) =>
  queryOptions({
    queryKey: ['mission', missionId],
    queryFn: () => getMission(missionId),
    // The parts of a page that come later don't ask again.
    staleTime: 10_000,
    retry: false,
  });

const missionPlanQuery = (missionId: string) =>
  queryOptions({ queryKey: ['mission-plan', missionId], queryFn: () => getMissionPlan(missionId), retry: false });

// The assistant may have changed both before the customer comes back.

export const useMission = (missionId: string) => useQuery({ ...missionQuery(missionId), enabled: useWhileShown() });

export const useMissionPlan = (missionId: string) =>
  useQuery({ ...missionPlanQuery(missionId), enabled: useWhileShown() });
