import { AnswerAlert, Button, InlineAlert, Screen, ThemedText } from '@marevo/ui';

interface BusinessCoverProps {
  /** Why no page of the business shows. */
  state: 'away' | 'offline' | 'failed' | 'reading';
  onRetry: () => void;
  onBusinesses: () => void;
  onPersonal: () => void;
}

/** Stands in place of the business until it is sure that the user may still see it. */
export function BusinessCover({ state, onRetry, onBusinesses, onPersonal }: BusinessCoverProps) {
  if (state === 'away') {
    return (
      <Screen title="Marevo Business" width="reading">
        <ThemedText>Checking your business…</ThemedText>
      </Screen>
    );
  }
  return (
    <Screen title="Marevo Business" back={{ label: 'My businesses', onPress: onBusinesses }} width="reading">
      {state === 'offline' && <InlineAlert>Connect to the internet to open your business safely.</InlineAlert>}
      {state === 'failed' && (
        <AnswerAlert tone="alert" action={{ label: 'Try again', onPress: onRetry }}>
          We could not open this business. Try again or choose another business.
        </AnswerAlert>
      )}
      {state === 'reading' && <ThemedText>Getting your business…</ThemedText>}
      <Button variant="secondary" onPress={onPersonal}>
        Go to personal shopping
      </Button>
    </Screen>
  );
}
