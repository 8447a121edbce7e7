import { Image, StyleSheet, View } from 'react-native';
import { mapboxTileUrl } from './mapboxTileUrl';
import type { MapWindow } from './mapWindow';
import { TILE_SIZE } from './projection';

interface MapTilesProps {
  tiles: readonly (ReturnType<MapWindow['tiles']>[number] & { key: string })[];
  token: string;
  plain: boolean;
  onLoad?: (key: string) => void;
  onFail?: (key: string) => void;
}

/** The pictures of the map, side by side. */
export function MapTiles({ tiles, token, plain, onLoad, onFail }: MapTilesProps) {
  return (
    <View aria-hidden pointerEvents="none" style={StyleSheet.absoluteFill}>
      {tiles.map(({ key, zoom, column, row, left, top }) => (
        <Image
          key={key}
          testID={`tile-${key}`}
          source={{ uri: mapboxTileUrl(token, zoom, column, row, plain) }}
          fadeDuration={0}
          onLoad={onLoad && (() => onLoad(key))}
          onError={onFail && (() => onFail(key))}
          style={[styles.tile, { left, top }]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ tile: { position: 'absolute', width: TILE_SIZE, height: TILE_SIZE } });
