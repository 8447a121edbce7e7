import { InlineAlert } from '../controls/cards/InlineAlert';
import { errorMessage } from '../network/errorMessage';
import { needsArea } from '../network/needsArea';
import { EmptyState } from './EmptyState';

interface LoadErrorProps {
  /** Without one, the text asks to check the connection. */
  error?: unknown;
  onRetry?: () => unknown;
  title?: string;
  retrying?: boolean;
  compact?: boolean;
  testID?: string;
}

/** The failed state of a load, with a way to try again. */
export function LoadError({
  error,
  onRetry,
  title = "Couldn't load this",
  retrying = false,
  compact = false,
  testID,
}: LoadErrorProps) {
  const message = errorMessage(error);
  const retry = (label: string) => onRetry && { label, loading: retrying, onPress: () => void onRetry() };
  // Nothing has failed. The server refuses the next read as well, and the app then asks for the area.
  if (needsArea(error)) {
    return (
      <EmptyState
        compact={compact}
        icon="location"
        title="No area chosen yet"
        description="Choose where you want to shop."
        action={retry('Choose area')}
        testID={testID}
      />
    );
  }
  if (compact) {
    return (
      <InlineAlert tone="alert" title={title} action={retry('Try again')} testID={testID}>
        {message}
      </InlineAlert>
    );
  }
  return (
    <EmptyState
      tone="alert"
      icon="wifi-off"
      title={title}
      description={message}
      action={retry(retrying ? 'Trying again…' : 'Try again')}
      testID={testID}
    />
  );
}
