import { useQuery } from '@tanstack/react-query';
import { View } from 'react-native';
import { InlineAlert } from '../../../controls/cards/InlineAlert';
import { ThemedText } from '../../../controls/text/ThemedText';
import { formatDateTime } from '../../../format/formatDate';
import { EmptyState } from '../../../states/EmptyState';
import { Skeleton } from '../../../states/Skeleton';
import { messageOf } from '../../messageOf';
import type { SecurityEvent } from '../../securityOverview';
import { PanelBox } from '../parts/PanelBox';
import { SecurityRow } from '../parts/SecurityRow';
import { useSecurityScreen } from '../securityScreen';
import { activitySummary, deviceText, securityEventLabel } from '../securityTexts';
import { activityQuery } from '../useSecuritySettings';

export function ActivitySection() {
  const { settings, panel, toggle } = useSecurityScreen();
  const { recentActivity } = settings;
  const expanded = panel === 'activity';
  const { data, error, isLoading } = useQuery({ ...activityQuery, enabled: expanded });

  if (recentActivity.length === 0) {
    return (
      <EmptyState
        testID="security-activity-empty"
        compact
        icon="document"
        title="No security activity yet"
        description="Sign-ins and changes to your linked Google account, two-step verification and contacts will show here."
      />
    );
  }
  return (
    <>
      <SecurityRow
        testID="security-activity-row"
        icon="document"
        {...activitySummary(recentActivity)}
        trailing={<ThemedText variant="label">{expanded ? 'Hide activity' : 'View activity'}</ThemedText>}
        chevron={expanded ? 'down' : 'right'}
        onPress={() => toggle('activity')}
      />
      {expanded && (
        <PanelBox testID="security-activity-list">
          {isLoading ? (
            <Skeleton height={60} />
          ) : (
            (data ?? recentActivity).map((event) => <EventRow key={event.id} event={event} />)
          )}
          {error && <InlineAlert tone="alert">{messageOf(error)}</InlineAlert>}
        </PanelBox>
      )}
    </>
  );
}

function EventRow({ event }: { event: SecurityEvent }) {
  const { type, at } = event;
  return (
    <View testID={`security-event-${type}`}>
      <ThemedText variant="label" tone={type === 'SIGN_IN_FAILED' ? 'alert' : 'default'}>
        {securityEventLabel(type)}
      </ThemedText>
      <ThemedText variant="caption" tone="muted">
        {[formatDateTime(at), deviceText(event)].filter(Boolean).join(' · ')}
      </ThemedText>
    </View>
  );
}
