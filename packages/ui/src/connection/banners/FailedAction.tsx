import { StyleSheet } from 'react-native';
import { Button } from '../../controls/buttons/Button';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { Row } from '../../layout/Row';
import { Stack } from '../../layout/Stack';
import type { OfflineAction } from '../../offline/queue/offlineAction';
import { discardOfflineAction, retryOfflineAction } from '../../offline/queue/offlineQueue';
import { TOKENS } from '../../theme/tokens';

/** An action that the server refused: the user sends it again or lets it go. */
export function FailedAction({ record: { id, action, error } }: { record: OfflineAction }) {
  const what = action.kind === 'SEND_CHAT_DRAFT' ? `"${action.text}" was not sent` : 'A saved change did not sync';
  return (
    <Stack gap={2} testID={`offline-failed-${id}`} style={styles.inset}>
      <InlineAlert tone="alert">{error ? `${what}: ${error}` : what}</InlineAlert>
      <Row gap={2}>
        <Button
          size="sm"
          variant="secondary"
          onPress={() => void retryOfflineAction(id)}
          testID={`offline-retry-${id}`}
        >
          Retry
        </Button>
        <Button
          size="sm"
          variant="secondary"
          onPress={() => void discardOfflineAction(id)}
          testID={`offline-discard-${id}`}
        >
          Discard
        </Button>
      </Row>
    </Stack>
  );
}

const styles = StyleSheet.create({ inset: { padding: TOKENS.space[2] } });
