import { InlineAlert } from '@marevo/ui';

export function RefreshFailed({ onRetry }: { onRetry: () => void }) {
  return (
    <InlineAlert tone="alert" action={{ label: 'Try again', onPress: onRetry }}>
      Could not check your account. Check your connection.
    </InlineAlert>
  );
}
