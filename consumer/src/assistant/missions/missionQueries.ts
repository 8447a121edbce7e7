import { useNetworkStatus } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { queryOptions, useQuery } from '@tanstack/react-query';
import { getMission, getMissionPlan, listMissions } from '../../api/calls/missions';
import { useReadOnReturn } from '../../navigation/useReadOnReturn';

export const missionsQuery = queryOptions({ queryKey: ['missions'], queryFn: listMissions, retry: false });

const missionQuery = (missionId: string) =>
  queryOptions({ queryKey: ['mission', missionId], queryFn: () => getMission(missionId), retry: false });

export const missionPlanQuery = (missionId: string) =>
  queryOptions({ queryKey: ['mission-plan', missionId], queryFn: () => getMissionPlan(missionId), retry: false });

/** The mission as it is now: the assistant may have changed it before the customer comes back. */
export function useMission(missionId: string) {
  const query = useQuery(missionQuery(missionId));
  const { online } = useNetworkStatus();
  useReadOnReturn(useIsFocused() && online, query.refetch);
  return query;
}
