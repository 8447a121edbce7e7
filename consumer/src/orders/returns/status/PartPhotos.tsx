import { AnswerAlert, Button, Row, Stack, ThemedText, TOKENS, useNetworkStatus } from '@marevo/ui';
import { Image, StyleSheet } from 'react-native';
import { MAX_RETURN_PHOTOS, photosSent } from './returnPhotos';
import type { StatusProps } from './StatusProps';
import { usePartPhoto } from './usePartPhoto';

/** Photos of a vehicle part on its way back. */
export function PartPhotos(props: StatusProps) {
  const { online } = useNetworkStatus();
  const { photo, problem, running, busy, choose, send, drop } = usePartPhoto(props);
  const sent = photosSent(props.r);
  const isClosed = busy || !online || sent >= MAX_RETURN_PHOTOS;
  return (
    <Stack gap={3}>
      <ThemedText variant="subheading">{`Photos for Marevo (${sent} sent)`}</ThemedText>
      {photo ? (
        <>
          <Image
            source={{ uri: `data:${photo.mediaType};base64,${photo.base64}` }}
            accessibilityLabel="Selected return photo"
            resizeMode="contain"
            resizeMethod="resize"
            style={styles.photo}
          />
          <ThemedText>Photo selected. Send it to Marevo.</ThemedText>
          <Row evenButtons>
            <Button loading={running === 'send'} disabled={isClosed} onPress={send}>
              Send photo
            </Button>
            <Button variant="secondary" disabled={busy} onPress={drop}>
              Choose another
            </Button>
          </Row>
        </>
      ) : (
        <Row evenButtons>
          <Button
            variant="secondary"
            icon="camera"
            loading={running === 'camera'}
            disabled={isClosed}
            onPress={() => choose('camera')}
          >
            Take photo
          </Button>
          <Button
            variant="secondary"
            loading={running === 'gallery'}
            disabled={isClosed}
            onPress={() => choose('gallery')}
          >
            Choose photo
          </Button>
        </Row>
      )}
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
    </Stack>
  );
}

const styles = StyleSheet.create({ photo: { width: '100%', height: 180, borderRadius: TOKENS.radius.md } });
