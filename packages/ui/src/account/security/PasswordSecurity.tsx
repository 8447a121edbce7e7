import { StyleSheet, View } from 'react-native';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { Stack } from '../../layout/Stack';
import { Skeleton } from '../../states/Skeleton';
import { TOKENS } from '../../theme/tokens';
import { messageOf } from '../messageOf';
import { SecurityHeader } from './SecurityHeader';
import { SecuritySections } from './SecuritySections';
import { MissingSettingsError } from './securitySettings';
import { useSecuritySettings } from './useSecuritySettings';

/** "Sign-in & security". It fills the width that it is given; the host scrolls it and says where its way back leads. */
export function PasswordSecurity({ onBack }: { onBack?: () => void }) {
  const { query, refresh, save } = useSecuritySettings();
  const { data, error, isFetching, refetch } = query;
  return (
    <Stack testID="password-security-screen" style={styles.screen}>
      <SecurityHeader onBack={onBack} />
      {error && (
        <InlineAlert
          tone="alert"
          title={data && "Couldn't refresh — showing saved information"}
          action={{ label: 'Try again', loading: isFetching, onPress: () => void refetch() }}
        >
          {error instanceof MissingSettingsError ? error.message : messageOf(error)}
        </InlineAlert>
      )}
      {data && <SecuritySections settings={data} refresh={refresh} save={save} />}
      {!data && !error && <Placeholders />}
    </Stack>
  );
}

function Placeholders() {
  return (
    <View accessible accessibilityRole="progressbar" accessibilityLabel="Loading" aria-busy style={styles.loading}>
      <Skeleton height={120} radius={TOKENS.radius.lg} />
      <Skeleton height={80} radius={TOKENS.radius.lg} />
      <Skeleton height={120} radius={TOKENS.radius.lg} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { width: '100%', maxWidth: TOKENS.width.reading, alignSelf: 'center' },
  loading: { gap: TOKENS.space[4] },
});
