/*
 * Lists the alerts a customer has, each with a button to stop it, above a form for a new one. The
 * list comes from a query; filing and stopping are hooks whose state is kept in `Alerts`, so that
 * the list and the form work from the same `newAlert`. The outer component keys `Alerts` by the
 * wish: another search text, channel or category mounts it afresh, and the form starts from the
 * new wish.
 */
import {
  AnswerAlert,
  Button,
  formatUgx,
  ListGroup,
  ListRow,
  lookUp,
  QueryState,
  Screen,
  Stack,
  TapShield,
  TOKENS,
} from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import type { WantedAlert } from '../../api/calls/wanted';
import { discoveryRouteKey } from '../../search/discoveryRouteKey';
import { joined } from '../../texts/joined';
import { NotifyMe, type Wanted } from './NotifyMe';
import { useNewAlert, useStopAlert, wantedAlertsQuery } from './savedAlerts';

/** What the customer waits for, and a form to ask for more. */
export const WantedAlerts = (wish: Wanted) => (
  <Alerts key={discoveryRouteKey(wish.initialText, wish.channel, wish.categoryId)} {...wish} />
);

function Alerts(wish: Wanted) {
  const alerts = useQuery(wantedAlertsQuery);
  // Made here and not in the form, because stopping an alert needs its `forget` too. `NotifyMe`
  // keeps its button disabled while `filed` matches what is typed.
  const newAlert = useNewAlert();
  const { stop, stopping, problem } = useStopAlert(newAlert.forget);
  // One alert is stopped at a time: while `stopping` holds an id, every "Stop" is disabled and
  // only that row shows it is loading. The shield is keyed by the number of alerts, so it is
  // mounted anew when a row comes or goes and the buttons move under the finger.
  return (
    <Stack>
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
      <QueryState
        query={alerts}
        skeletonRows={2}
        isEmpty={({ alerts }) => alerts.length === 0}
        // Low, so that the form below is in sight.
        empty={{
          compact: true,
          style: { paddingVertical: TOKENS.space[1] },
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
                    onPress={() => stop(alert)}
                  >
                    Stop
                  </Button>
                }
              />
            ))}
          </ListGroup>
        )}
      </QueryState>
      <NotifyMe {...wish} newAlert={newAlert} />
      <TapShield key={alerts.data?.alerts.length} />
    </Stack>
  );
}

const CHANNEL_WORDS = { B2C: 'Shops', C2C: 'Personal sellers' };

/** Where an alert looks, up to which price, and how much it has found. */
function alertSummary({ channels, budget_max, matches_sent }: WantedAlert): string {
  // A channel without words of its own reads as "Wholesale". B2C and C2C together give "Shops +
  // Personal sellers".
  const places = channels.map((channel) => lookUp(CHANNEL_WORDS, channel) ?? 'Wholesale').join(' + ');
  // A budget of null or 0 counts as no limit, and adds no "up to" text.
  return joined([places, budget_max ? `up to ${formatUgx(budget_max)}` : undefined, `${matches_sent} found`], ' · ');
}

/**
 * Passes no wish, so the form opens with an empty need and asks for any category and all sellers.
 */
export const MyAlerts = () => (
  <Screen title="My alerts">
    <WantedAlerts />
  </Screen>
);
