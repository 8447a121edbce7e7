import { TOKENS } from '@marevo/ui';
import { catalogueThumbnail } from '@marevo/ui/thumbnails';
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { farmHomeVisual } from '../catalogue/farm/farmCataloguePreview';
import type { FarmGroup } from '../catalogue/farm/farmGroups';
import { farmGroupThumbnail } from '../catalogue/farm/farmThumbnails';

/** The picture of a group, or its symbol if there is none. The tile around it has the name. */
export function FarmPicture({ group }: { group: FarmGroup }) {
  const [isBroken, setBroken] = useState(false);
  const { symbol, photoId } = farmHomeVisual(group);
  const picture = farmGroupThumbnail(group.id) ?? (photoId ? catalogueThumbnail(photoId) : undefined);
  return (
    <View aria-hidden style={styles.frame}>
      {picture && !isBroken ? (
        <Image
          source={picture.source}
          resizeMode="contain"
          resizeMethod="resize"
          style={styles.picture}
          onError={() => setBroken(true)}
        />
      ) : (
        <Text style={styles.symbol}>{symbol}</Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // With large letters, one group fills the line, and its picture must not become as wide.
  frame: { width: '100%', maxWidth: 240, aspectRatio: 1, alignItems: 'center', justifyContent: 'center' },
  picture: { width: '100%', height: '100%', borderRadius: TOKENS.radius.md },
  symbol: { fontSize: 56, lineHeight: 72 },
});
