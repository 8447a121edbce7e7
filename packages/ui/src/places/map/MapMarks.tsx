import { StyleSheet, View } from 'react-native';
import { Text } from '../../controls/text/Text';
import type { PlacePoint } from '../placePoint';
import { pathBars } from './mapPath';
import type { MapWindow } from './mapWindow';

export interface MapMarker {
  key: string;
  point: PlacePoint;
  /** For screen readers. */
  title: string;
  /** A few letters inside the disc. */
  label?: string;
  color?: string;
}

interface MapMarksProps {
  window: MapWindow;
  path: readonly PlacePoint[];
  markers: readonly MapMarker[];
  pin?: PlacePoint;
  testID: string;
}

/** What is drawn over the tiles: a way, places with a name, and the marked place. Takes no taps. */
export function MapMarks({ window, path, markers, pin, testID }: MapMarksProps) {
  return (
    <View pointerEvents="none" style={StyleSheet.absoluteFill}>
      {pathBars(path, window).map((bar, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a stretch has no other name
        <View key={index} style={[styles.bar, bar]} />
      ))}
      {markers.map(({ key, point, title, label, color = TEAL }) => (
        <View
          key={key}
          testID={`${testID}-marker-${key}`}
          accessible
          accessibilityRole="image"
          accessibilityLabel={title}
          style={[styles.marker, centred(window.spotOf(point), MARKER), { backgroundColor: color }]}
        >
          {label ? <Text style={styles.label}>{label}</Text> : null}
        </View>
      ))}
      {pin && <View testID={`${testID}-pin`} style={[styles.pin, centred(window.spotOf(pin), PIN)]} />}
    </View>
  );
}

const [MARKER, PIN] = [26, 20];
const centred = ({ left, top }: { left: number; top: number }, size: number) => ({
  left: left - size / 2,
  top: top - size / 2,
  width: size,
  height: size,
  borderRadius: size / 2,
});

// The map has colours of its own, whatever the theme.
const [TEAL, RED, WHITE] = ['#0f766e', '#d32f2f', '#ffffff'];

const styles = StyleSheet.create({
  bar: { position: 'absolute', backgroundColor: TEAL, opacity: 0.85 },
  marker: { position: 'absolute', alignItems: 'center', justifyContent: 'center', borderWidth: 2, borderColor: WHITE },
  label: { color: WHITE, fontSize: 12, fontWeight: '700' },
  pin: { position: 'absolute', backgroundColor: RED, borderWidth: 3, borderColor: WHITE },
});
