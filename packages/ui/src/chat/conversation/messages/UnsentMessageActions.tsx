import { StyleSheet, View } from 'react-native';
import { Button } from '../../../controls/buttons/Button';
import { TOKENS } from '../../../theme/tokens';
import type { ChatListMessage } from './chatListMessage';

interface UnsentMessageActionsProps {
  message: Pick<ChatListMessage, 'onRetry' | 'onEdit' | 'remove'>;
  comfortable: boolean;
}

export function UnsentMessageActions({ message, comfortable }: UnsentMessageActionsProps) {
  const { onRetry, onEdit, remove } = message;
  if (!onRetry && !onEdit && !remove) return null;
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
      {remove && (
        <Button {...look} icon="trash" onPress={remove.onPress}>
          {remove.label}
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
