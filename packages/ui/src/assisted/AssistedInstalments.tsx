import { StyleSheet, View } from 'react-native';
import { Button } from '../controls/buttons/Button';
import { KeptLine } from '../controls/text/KeptLine';
import { ThemedText } from '../controls/text/ThemedText';
import { IntoView } from '../layout/IntoView';
import { Stack } from '../layout/Stack';
import { TOKENS } from '../theme/tokens';
import { TYPE } from '../theme/typeScale';
import type { AssistedInstalmentPage } from './AssistedInstalmentPage';
import { InstalmentPurchases } from './InstalmentPurchases';
import { useShortLook } from './useShortLook';

interface AssistedInstalmentsProps {
  /** Returns the first page if no cursor is given. */
  readPage: (cursor?: string) => Promise<AssistedInstalmentPage>;
}

/** What the customer has paid bit by bit and what is left: a short look that takes no payment. */
export function AssistedInstalments({ readPage }: AssistedInstalmentsProps) {
  const { online, look, read, clear } = useShortLook(readPage);
  return (
    <Stack gap={3}>
      <Button
        variant="secondary"
        size="sm"
        block
        disabled={!online || look.state === 'loading'}
        onPress={() => void read()}
      >
        {look.state === 'shown' ? 'Check payments again' : 'Check Pay bit by bit'}
      </Button>
      {look.state === 'failed' && (
        <IntoView>
          <ThemedText tone="alert" accessibilityRole="alert">
            Could not check payments. Try again or ask Marevo Support.
          </ThemedText>
        </IntoView>
      )}
      {look.state === 'shown' && (
        <IntoView>
          <InstalmentPurchases page={look.page} onMore={(cursor) => void read(cursor)} onDone={clear} />
        </IntoView>
      )}
      {(look.state === 'idle' || look.state === 'loading') && (
        <View style={styles.inGap}>
          <KeptLine small>
            {online ? look.state === 'loading' && 'Checking payments…' : 'Connect to the internet, then check again.'}
          </KeptLine>
        </View>
      )}
    </Stack>
  );
}

// The line lies in the gap to the next part of the page, and takes no room of its own.
const styles = StyleSheet.create({
  inGap: { marginTop: -TOKENS.space[2], marginBottom: -TYPE.bodySmall.lineHeight - TOKENS.space[1] },
});
