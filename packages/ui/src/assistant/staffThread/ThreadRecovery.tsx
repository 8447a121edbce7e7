import { Button } from '../../controls/buttons/Button';
import type { StaffThread } from './StaffThread';
import { isBusy, mayReadOlder, type ThreadView } from './threadView';

/** The buttons to read what has not been read yet, or could not be. */
export function ThreadRecovery({ thread, view }: { thread: StaffThread; view: ThreadView }) {
  const { opening, journalFailed, turn, olderCursor, reading } = view;
  return (
    <>
      {journalFailed && (
        <Button variant="secondary" block onPress={() => void thread.open()}>
          Retry saved AI request loading
        </Button>
      )}
      {opening === 'failed' && (
        <Button variant="secondary" block icon="refresh" onPress={() => void thread.open()}>
          Try loading chat again
        </Button>
      )}
      {turn.state === 'unread' && (
        <Button variant="secondary" disabled={isBusy(view)} onPress={() => void thread.refresh()}>
          Refresh conversation
        </Button>
      )}
      {olderCursor && (
        <Button
          variant="secondary"
          block
          icon="refresh"
          loading={reading === 'older'}
          disabled={!reading && !mayReadOlder(view)}
          onPress={() => void thread.readOlder()}
        >
          Earlier messages
        </Button>
      )}
    </>
  );
}
