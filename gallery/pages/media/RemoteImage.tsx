/*
 * Shows how RemoteImage behaves with a picture that loads, a second address after a failed one, an
 * address that keeps failing, and a blank one. Both addresses are made locally, so the outcomes
 * don't depend on a server.
 */
import { Button, MediaPlaceholder, RemoteImage } from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { drawnPicture } from '../../frame/drawnPicture';
import { Sample } from '../../frame/Sample';

const PICTURE = drawnPicture({ width: 200, height: 200, color: '#00A896' });
/**
 * The payload is not a PNG, so decoding fails without a network request.
 */
const BROKEN = 'data:image/png;base64,broken';

export function Page() {
  // Counts the presses on the retry button. Its value goes in as retryKey, so each press changes
  // that prop while the address stays the same.
  const [tries, setTries] = useState(0);
  const placeholder = <MediaPlaceholder height={120} style={styles.picture} />;
  return (
    <>
      <Sample name="Loaded">
        <RemoteImage uri={PICTURE} fallback={placeholder} style={styles.picture} />
      </Sample>
      <Sample name="The first address fails, the second works">
        <RemoteImage uri={BROKEN} fallbackUri={PICTURE} fallback={placeholder} style={styles.picture} />
      </Sample>
      <Sample name="Every address fails">
        <RemoteImage uri={BROKEN} retryKey={tries} fallback={placeholder} style={styles.picture} />
        <Button size="sm" variant="secondary" onPress={() => setTries(tries + 1)}>
          Try again
        </Button>
      </Sample>
      <Sample name="No address">
        <RemoteImage uri=" " fallback={placeholder} style={styles.picture} />
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({ picture: { width: 120, height: 120, borderRadius: 8 } });
