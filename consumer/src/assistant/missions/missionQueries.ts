import { useNetworkStatus } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { queryOptions, useQuery } from '@tanstack/react-query';
import { getMission, getMissionPlan, listMissions } from '../../api/calls/missions';
import { useReadOnReturn } from '../../navigation/useReadOnReturn';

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

export function useMission(missionId: string) {
  const query = useQuery(missionQuery(missionId));
  useReadOnReturn(useIsBack(), query.refetch);
  return query;
}

export function useMissionPlan(missionId: string) {
  const query = useQuery(missionPlanQuery(missionId));
  useReadOnReturn(useIsBack(), query.refetch);
  return query;
}

function useIsBack(): boolean {
  const isFocused = useIsFocused();
  return useNetworkStatus().online && isFocused;
}
