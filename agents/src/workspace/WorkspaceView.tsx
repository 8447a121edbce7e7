import { ApiError } from '@marevo/ui/client';
import { useOneAction } from '@marevo/ui/writes';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { agentsMeQuery } from '../standing/agentsMeQuery';
import { availableWorkspace, type WorkspaceChoice, workspaceKey } from '../standing/workspaceChoice';
import { ActiveWorkspace } from './ActiveWorkspace';
import { ApplicationsScreen } from './ApplicationsScreen';

/** Answers that belong to one workspace and must not show in the next. */
const OF_ONE_WORKSPACE = [
  'agent-directory',
  'agent-customer-history',
  'agent-order-goods',
  'agent-order-updates',
  'agent-chat',
  'agent-network',
  'agent-territories',
];

/** The workspace that the agent has open, or the way to get one. */
export function WorkspaceView({ onSignOut }: { onSignOut: () => void }) {
  const queries = useQueryClient();
  const [requested, setRequested] = useState<WorkspaceChoice>();
  const query = useQuery(agentsMeQuery);
  const { data: me, error, refetch } = query;
  // A refusal holds until a read succeeds: a read that merely fails says nothing new.
  const [refusedSince, setRefusedSince] = useState<number>();
  const isRefusal = error instanceof ApiError && [401, 403].includes(error.status);
  // `dataUpdatedAt` is read only after a refusal: otherwise each read would draw the whole workspace again.
  if (isRefusal && refusedSince !== query.dataUpdatedAt) setRefusedSince(query.dataUpdatedAt);
  const refused = isRefusal || (refusedSince !== undefined && refusedSince === query.dataUpdatedAt);
  const choice = me && !refused ? availableWorkspace(me, requested) : undefined;
  const { busy: refreshing, run } = useOneAction();
  const refresh = () => void run('refresh', refetch);

  if (!me || !choice) {
    return (
      <ApplicationsScreen
        me={refused ? undefined : me}
        error={error}
        refreshing={refreshing}
        onRefresh={refresh}
        onSignOut={onSignOut}
      />
    );
  }
  return (
    <ActiveWorkspace
      key={workspaceKey(me, choice)}
      me={me}
      choice={choice}
      refreshFailed={Boolean(error)}
      refreshing={refreshing}
      onSwitch={(next) => {
        for (const family of OF_ONE_WORKSPACE) queries.removeQueries({ queryKey: [family] });
        setRequested(next);
      }}
      onRefresh={refresh}
      onSignOut={onSignOut}
    />
  );
}
