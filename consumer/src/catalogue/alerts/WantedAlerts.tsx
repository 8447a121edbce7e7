import { Button, InlineAlert, ListGroup, ListRow, QueryState, Stack } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { discoveryRouteKey } from '../../search/discoveryRouteKey';
import { alertSummary } from './alertSummary';
import { NotifyMe, type NotifyMeProps } from './NotifyMe';
import { useStopAlert } from './useStopAlert';
import { wantedAlertsQuery } from './wantedAlertsQuery';

/** What the customer waits for, and a form to ask for more. */
export function WantedAlerts(wish: NotifyMeProps) {
  const alerts = useQuery(wantedAlertsQuery);
  const { stop, stopping, problem } = useStopAlert();
  return (
    <Stack>
      {problem && <InlineAlert tone="alert">{problem}</InlineAlert>}
      <QueryState
        query={alerts}
        skeletonRows={2}
        isEmpty={({ alerts }) => alerts.length === 0}
        empty={{
          icon: 'bell',
          title: 'No alerts yet',
          description: 'Use Find it for me under More to create an availability alert.',
        }}
      >
        {({ alerts }) => (
          <ListGroup>
            {alerts.map((alert) => (
              <ListRow
                key={alert.alert_id}
                title={alert.query}
                subtitle={alertSummary(alert)}
                meta={
                  <Button
                    variant="secondary"
                    size="sm"
                    accessibilityLabel={`Stop ${alert.query}`}
                    loading={stopping === alert.alert_id}
                    disabled={stopping !== undefined}
                    onPress={() => stop(alert.alert_id)}
                  >
                    Stop
                  </Button>
                }
              />
            ))}
          </ListGroup>
        )}
      </QueryState>
      <NotifyMe key={discoveryRouteKey(wish.initialText, wish.channel, wish.categoryId)} {...wish} />
    </Stack>
  );
}
