import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../controls/buttons/Button';
import { ThemedText } from '../../controls/text/ThemedText';
import { GoogleLogo } from '../authScreen/GoogleLogo';
import { googlePlatformSupported } from './googlePlatformSupported';
import { type GoogleSignIn, useGoogleSignIn } from './useGoogleSignIn';

interface ContinueWithGoogleProps extends GoogleSignIn {
  /** Not used; hosts hand over both calls of the account API. */
  get?: unknown;
  disabled?: boolean;
  label?: string;
  testID?: string;
  /** Stands below the button if Google can't be used. */
  onUnavailable?: ReactNode;
}

/** The button that leads into an account, by Google's page. */
export function ContinueWithGoogle({
  disabled = false,
  label = 'Continue with Google',
  testID = 'google-continue',
  onUnavailable,
  ...signIn
}: ContinueWithGoogleProps) {
  const { busy, start } = useGoogleSignIn(signIn);
  const supported = googlePlatformSupported();
  return (
    <>
      <Button
        variant="secondary"
        size="lg"
        block
        loading={busy}
        disabled={disabled || !supported}
        accessibilityLabel={label}
        testID={testID}
        onPress={start}
      >
        <View style={styles.content}>
          <GoogleLogo />
          <ThemedText variant="label" style={styles.label}>
            {label}
          </ThemedText>
        </View>
      </Button>
      {!supported && onUnavailable}
    </>
  );
}

const styles = StyleSheet.create({
  content: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  label: { flexShrink: 1 },
});
