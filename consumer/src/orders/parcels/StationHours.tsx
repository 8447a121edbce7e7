import { Badge, formatDateTime, Row, Stack, ThemedText } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import { lookUp } from '../../texts/lookUp';
import {
  exceptionText,
  type PackageStation,
  STATION_STATUS_LABELS,
  stationTone,
  todayHoursText,
} from './packageStation';

const plain = (text: string) => text.trim().toLowerCase();

/** A pickup point, and when it is open. */
export function StationHours({ place }: { place: PackageStation }) {
  const { station, status, next_opening_at, is_open_now, note } = place;
  const { name, address } = station;
  const hours = todayHoursText(place);
  const exception = exceptionText(place);
  return (
    <Stack gap={1}>
      <Row gap={2} wrap>
        <ThemedText variant="label" style={styles.name}>
          {name}
        </ThemedText>
        <Badge tone={stationTone(status)}>{lookUp(STATION_STATUS_LABELS, status) ?? status}</Badge>
      </Row>
      {address && plain(address) !== plain(name) ? <ThemedText variant="bodySmall">{address}</ThemedText> : null}
      {hours && <ThemedText variant="bodySmall">{hours}</ThemedText>}
      {exception && <ThemedText variant="bodySmall">{exception}</ThemedText>}
      {next_opening_at && !is_open_now ? (
        <ThemedText variant="bodySmall">{`Opens ${formatDateTime(next_opening_at)}`}</ThemedText>
      ) : null}
      <ThemedText variant="bodySmall" tone="muted">
        {note}
      </ThemedText>
    </Stack>
  );
}

const styles = StyleSheet.create({ name: { flexShrink: 1 } });
