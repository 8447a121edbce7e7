/*
 * Shows the messages of two people in the shared list, with a button above them that loads the
 * page before. The caller holds the messages and the paging state; whatever does not concern
 * paging goes to the list as it is.
 */
import { Button, type ChatListMessage, LoadError, MessageList, Stack, useNetworkStatus } from '@marevo/ui';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { useMessageHistory } from './useMessageHistory';

interface PeopleMessagesProps {
  /** Oldest first. Make a new list only when a message has changed. */
  messages: ChatListMessage[];
  hasEarlier: boolean;
  /**
   * A `problem` other than undefined shows below the button, which stays there for another try.
   */
  earlier: ReturnType<typeof useMessageHistory>['earlier'];
  empty?: ReactNode;
  comfortable?: boolean;
  testID: string;
}

/** What two people have written to each other so far. */
export function PeopleMessages({ hasEarlier, earlier, ...list }: PeopleMessagesProps) {
  // Offline, the button is disabled, so that no page is asked for from here.
  const { online } = useNetworkStatus();
  return (
    <MessageList
      {...list}
      intro={
        hasEarlier && (
          <Stack gap={2}>
            <Button
              size="sm"
              variant="secondary"
              disabled={!online}
              loading={earlier.busy}
              onPress={earlier.load}
              style={styles.earlier}
            >
              Earlier messages
            </Button>
            {earlier.problem !== undefined && <LoadError compact error={earlier.problem} />}
          </Stack>
        )
      }
    />
  );
}

const styles = StyleSheet.create({ earlier: { alignSelf: 'center' } });
