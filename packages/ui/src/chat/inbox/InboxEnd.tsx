import { Button } from '../../controls/buttons/Button';
import { useNetworkStatus } from '../../network/useNetworkStatus';
import type { useInboxReads } from './useInboxReads';

/** The buttons below the rows: they read more chats and, once there are several pages, read them all afresh. */
export function InboxEnd({ people, ofAssistant }: ReturnType<typeof useInboxReads>) {
  const { online } = useNetworkStatus();
  const disabled = !online || people.isReading || ofAssistant.isReading;
  const pages = [
    { label: 'More Marevo AI chats', list: ofAssistant },
    { label: 'More chats', list: people },
  ];
  const long = pages.filter(({ list }) => list.isLong);
  return (
    <>
      {pages.map(
        ({ label, list }) =>
          list.hasMore && (
            <Button
              key={label}
              block
              variant="secondary"
              loading={list.isReadingMore}
              disabled={disabled && !list.isReadingMore}
              onPress={list.readMore}
            >
              {label}
            </Button>
          ),
      )}
      {long.length > 0 && (
        <Button
          block
          variant="secondary"
          icon="refresh"
          disabled={disabled}
          onPress={() => {
            for (const { list } of long) list.refresh();
          }}
        >
          Refresh chats
        </Button>
      )}
    </>
  );
}
