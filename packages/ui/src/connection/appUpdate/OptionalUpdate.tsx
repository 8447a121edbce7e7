import { links } from '@marevo/device';
import { Platform, StyleSheet, View } from 'react-native';
import { Button } from '../../controls/buttons/Button';
import { Card } from '../../controls/cards/Card';
import { ThemedText } from '../../controls/text/ThemedText';
import { Row } from '../../layout/Row';
import { useSafeInsets } from '../../surroundings/useSafeInsets';
import { TOKENS } from '../../theme/tokens';
import type { AndroidRelease } from './releaseManifest';

interface OptionalUpdateProps {
  appName: string;
  release: AndroidRelease;
  onLater: () => void;
}

/** Floats above the bottom of the screen; the screen around it stays usable. */
export function OptionalUpdate({ appName, release, onLater }: OptionalUpdateProps) {
  const { right, bottom, left } = useSafeInsets();
  return (
    <View style={[styles.place, { paddingRight: right, paddingBottom: bottom, paddingLeft: left }]}>
      <View
        // Android would drop a view that draws nothing, and read the text of one with a role twice.
        collapsable={false}
        accessibilityRole={Platform.OS === 'web' ? 'alert' : undefined}
        accessibilityLiveRegion="polite"
        style={styles.notice}
      >
        <Card elevation="raised">
          <ThemedText>
            A new version of {appName} ({release.versionName}) is ready.
          </ThemedText>
          <Row gap={2} wrap justify="flex-end" style={styles.answers}>
            <Button variant="secondary" onPress={onLater}>
              Later
            </Button>
            <Button onPress={() => links.open(release.url)}>Update</Button>
          </Row>
        </Card>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', right: 0, bottom: 0, left: 0, alignItems: 'center', pointerEvents: 'box-none' },
  notice: { width: '100%', maxWidth: TOKENS.width.form, padding: TOKENS.space[4] },
  answers: { marginTop: TOKENS.space[3] },
});
