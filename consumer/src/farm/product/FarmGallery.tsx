import { Button, DiscoveryPhoto, MediaPlaceholder, Row, Stack, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { getApiBaseUrl } from '../../api/baseUrl';

/** One photo at a time: the next one is loaded only when somebody wants to see it. */
export function FarmGallery({ photos, name }: { photos: readonly string[]; name: string }) {
  const [turnedTo, setTurnedTo] = useState(0);
  const last = Math.max(photos.length - 1, 0);
  const position = Math.min(turnedTo, last);
  const turn = (by: number) => setTurnedTo(Math.max(0, Math.min(position + by, last)));
  return (
    <Stack gap={2}>
      <DiscoveryPhoto
        uri={photos[position]}
        baseUrl={getApiBaseUrl()}
        resizeMode="contain"
        accessible
        accessibilityRole="image"
        accessibilityLabel={`${name}, photo ${position + 1}`}
        style={styles.photo}
        fallback={<MediaPlaceholder label="No product photo" height={220} />}
      />
      {photos.length > 1 && (
        <Row justify="space-between">
          <Button size="sm" variant="secondary" disabled={position === 0} onPress={() => turn(-1)}>
            Previous
          </Button>
          <ThemedText variant="caption" tone="muted">{`${position + 1} / ${photos.length}`}</ThemedText>
          <Button size="sm" variant="secondary" disabled={position === last} onPress={() => turn(1)}>
            Next
          </Button>
        </Row>
      )}
    </Stack>
  );
}

const styles = StyleSheet.create({ photo: { width: '100%', aspectRatio: 1 } });
