import { Badge, codeText, formatDateTime, lookUp, Row, Stack, ThemedText } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import {
  exceptionText,
  type PackageStation,
  STATION_STATUS_LABELS,
  stationTone,
  todayHoursText,
} from '../../records/orders/packageStation';
import { addressBeside } from '../addressBeside';
import { Muted } from '../Muted';

/** A pickup point, and when it is open. */
export function StationHours({ place }: { place: PackageStation }) {
  const { station, status, next_opening_at, is_open_now, note } = place;
  const address = addressBeside(station.name, station.address);
  const hours = todayHoursText(place);
  const exception = exceptionText(place);
  return (
    <Stack gap={1}>
      <Row gap={2} wrap>
        <ThemedText variant="label" style={styles.name}>
          {station.name}
        </ThemedText>
        <Badge tone={stationTone(status)}>{lookUp(STATION_STATUS_LABELS, status) ?? codeText(status)}</Badge>
      </Row>
      {address && <ThemedText variant="bodySmall">{address}</ThemedText>}
      {hours && <ThemedText variant="bodySmall">{hours}</ThemedText>}
      {exception && <ThemedText variant="bodySmall">{exception}</ThemedText>}
      {next_opening_at && !is_open_now ? (
        <ThemedText variant="bodySmall">{`Opens ${formatDateTime(next_opening_at)}`}</ThemedText>
      ) : null}
      <Muted text={note} />
    </Stack>
  );
}

const styles = StyleSheet.create({ name: { flexShrink: 1 } });
