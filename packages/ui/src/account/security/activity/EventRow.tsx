import { View } from 'react-native';
import { ThemedText } from '../../../controls/text/ThemedText';
import { formatDateTime } from '../../../format/formatDate';
import type { SecurityEvent } from '../../securityOverview';
import { deviceText } from '../deviceText';
import { securityEventLabel } from './securityEventLabel';

export function EventRow({ event }: { event: SecurityEvent }) {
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
