import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../controls/buttons/Button';
import { Text } from '../../controls/text/Text';
import { ThemedText } from '../../controls/text/ThemedText';
import { useTheme } from '../../theme/ThemeProvider';
import { TOKENS } from '../../theme/tokens';
import type { PlacePoint } from '../placePoint';
import { fitMapView } from './fitMapView';
import { MapControls } from './MapControls';
import { type MapMarker, MapMarks } from './MapMarks';
import { MapTiles } from './MapTiles';
import { currentMapboxToken } from './mapToken';
import { CHOOSING_ZOOM, closeTo, firstView, moveBy, tapCloser, zoomBy } from './mapView';
import { mapWindow, type Spot } from './mapWindow';
import { useSurfaceTouch } from './useSurfaceTouch';
import { useTileLoads } from './useTileLoads';

interface MapboxMapProps {
  /** The marked place. The view follows it. */
  value?: PlacePoint;
  /** Called with a tapped place. Without it, the map takes no taps. */
  onChange?: (point: PlacePoint) => void;
  markers?: readonly MapMarker[];
  path?: readonly PlacePoint[];
  /** Moves the view to this place, and close to it. */
  focus?: PlacePoint;
  height?: number;
  token?: string;
  testID?: string;
  accessibilityLabel?: string;
  /** The map takes taps only when every picture has arrived. */
  requireMapImages?: boolean;
  /** For choosing a place: a tap zooms in first, and a finger moves the map. */
  selectionMode?: boolean;
  onReadyChange?: (ready: boolean) => void;
}

const NOTHING: readonly never[] = [];

/** A map of pictures from the tile service, without a native map engine. */
export function MapboxMap({
  value,
  onChange,
  markers = NOTHING,
  path = NOTHING,
  focus,
  height = 240,
  token = currentMapboxToken(),
  testID = 'mapbox-map',
  accessibilityLabel = onChange ? 'Map. Tap to place the pin.' : 'Map',
  requireMapImages = false,
  selectionMode = false,
  onReadyChange,
}: MapboxMapProps) {
  const { border, neutralBg } = useTheme();
  const [view, setView] = useState(() => firstView(value, selectionMode));
  const [width, setWidth] = useState(320);
  const { generation, loaded, failed, onLoad, onFail, reload } = useTileLoads();

  const window = mapWindow(view, width, height);
  const tiles = window
    .tiles()
    .map((tile) => ({ ...tile, key: `${generation}:${tile.zoom}:${tile.column}:${tile.row}` }));
  const hasImages = tiles.length > 0 && tiles.every(({ key }) => loaded.includes(key));
  const isReady = token !== '' && (!requireMapImages || hasImages);
  const isClose = view.zoom >= CHOOSING_ZOOM;
  const showsPin = value !== undefined && window.shows(value);

  const isChosenHere = isReady && (!selectionMode || (isClose && showsPin));
  useEffect(() => onReadyChange?.(isChosenHere), [onReadyChange, isChosenHere]);

  useFollow(value, (center) => setView(({ zoom }) => ({ center, zoom })));
  useFollow(focus, (center) => setView((now) => closeTo(now, center)));

  const fitView = useEffectEvent(() => {
    const fitting = value ? undefined : fitMapView([...markers.map(({ point }) => point), ...path], width, height);
    if (fitting) setView(fitting);
  });
  const places = markers.map(({ point }) => `${point.latitude},${point.longitude}`).join('|');
  // biome-ignore lint/correctness/useExhaustiveDependencies: fits again for other places, not for what the user does
  useEffect(() => fitView(), [places, path.length, width]);

  const tap = (spot: Spot = { left: width / 2, top: height / 2 }) => {
    if (!isReady) return;
    const point = window.pointAt(spot);
    if (selectionMode && !isClose) setView(tapCloser(view, point));
    else onChange?.(point);
  };
  const touch = useSurfaceTouch({
    onTap: onChange && tap,
    onDrag: selectionMode ? (across, down) => setView((now) => moveBy(now, -across, -down)) : undefined,
  });

  if (token === '') {
    return (
      <ThemedText tone="muted" testID={`${testID}-unavailable`}>
        Map not available. Try another way.
      </ThemedText>
    );
  }
  return (
    <View style={styles.column}>
      <View
        testID={testID}
        accessible={path.length + markers.length === 0}
        accessibilityRole={onChange ? 'adjustable' : 'image'}
        accessibilityLabel={accessibilityLabel}
        onLayout={({ nativeEvent }) => setWidth(Math.max(200, Math.round(nativeEvent.layout.width)))}
        {...touch}
        style={[styles.surface, { height, borderColor: border, backgroundColor: neutralBg }]}
      >
        <View style={styles.moving}>
          <MapTiles
            tiles={tiles}
            token={token}
            plain={selectionMode}
            onLoad={requireMapImages ? onLoad : undefined}
            onFail={requireMapImages ? onFail : undefined}
          />
          <MapMarks window={window} path={path} markers={markers} pin={value} testID={testID} />
        </View>
        <View pointerEvents="none" style={styles.attribution}>
          <Text style={styles.attributionText}>© Mapbox © OpenStreetMap</Text>
        </View>
      </View>
      {/* What comes and goes stands below these buttons: otherwise they would move away from the next tap. */}
      <MapControls
        zoom={view.zoom}
        large={selectionMode}
        testID={testID}
        onMove={(right, down) => setView((now) => moveBy(now, right * width, down * height))}
        onZoom={(steps) => setView((now) => zoomBy(now, steps))}
      />
      {selectionMode && isReady && !isClose && <ThemedText>Tap your area to zoom in.</ThemedText>}
      {requireMapImages && !isReady && (
        <>
          <ThemedText accessibilityLiveRegion="polite">
            {tiles.some(({ key }) => failed.includes(key))
              ? 'Could not load the map. Check your internet.'
              : 'Loading map…'}
          </ThemedText>
          <Button variant="secondary" onPress={reload}>
            Reload map
          </Button>
        </>
      )}
      {selectionMode && value && !showsPin && (
        <Button block variant="secondary" icon="location" onPress={() => setView(closeTo(view, value))}>
          Show the marked place
        </Button>
      )}
    </View>
  );
}

/** Calls when a point moves, not when it only comes as a new record. */
function useFollow(point: PlacePoint | undefined, onMove: (point: PlacePoint) => void) {
  const move = useEffectEvent(onMove);
  const { latitude, longitude } = point ?? {};
  useEffect(() => {
    if (latitude !== undefined && longitude !== undefined) move({ latitude, longitude });
  }, [latitude, longitude]);
}

const styles = StyleSheet.create({
  column: { gap: TOKENS.space[2] },
  // A drag with a mouse would otherwise mark the texts around the map.
  surface: { width: '100%', overflow: 'hidden', borderWidth: 1, borderRadius: 12, userSelect: 'none' },
  // Has no height, so that the page doesn't hold these parts in place: they all move within the map.
  moving: { height: 0 },
  attribution: { position: 'absolute', right: 0, bottom: 0, paddingHorizontal: 4, backgroundColor: '#ffffffcc' },
  attributionText: { color: '#1f2937', fontSize: 10, lineHeight: 14 },
});
