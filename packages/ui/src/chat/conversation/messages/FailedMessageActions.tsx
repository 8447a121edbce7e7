import { StyleSheet, View } from 'react-native';
import { Button } from '../../../controls/buttons/Button';
import { TOKENS } from '../../../theme/tokens';
import type { ChatListMessage } from './chatListMessage';

interface FailedMessageActionsProps {
  message: Pick<ChatListMessage, 'onRetry' | 'onEdit'>;
  comfortable: boolean;
}

export function FailedMessageActions({ message: { onRetry, onEdit }, comfortable }: FailedMessageActionsProps) {
  if (!onRetry && !onEdit) return null;
  const look = { variant: 'secondary', size: comfortable ? 'md' : 'sm' } as const;
  return (
    <View style={styles.actions}>
      {onRetry && (
        <Button {...look} icon="refresh" testID="chat-retry" onPress={onRetry}>
          Retry
        </Button>
      )}
      {onEdit && (
        <Button {...look} icon="edit" testID="chat-edit-message" onPress={onEdit}>
          Edit message
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  actions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    gap: TOKENS.space[2],
    marginVertical: TOKENS.space[1],
  },
});
