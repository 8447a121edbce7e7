import { type ComponentProps, memo, type Ref, useCallback } from 'react';
import type { FlatList } from 'react-native';
import { DaySeparator } from './DaySeparator';
import { MessageItem } from './MessageItem';
import { NewestFirstList } from './NewestFirstList';
import type { DayRow, MessageRow } from './rowsOfMessages';

type Row = DayRow | MessageRow;

interface MessageRowsProps extends Pick<ComponentProps<typeof FlatList>, 'onScroll' | 'onEndReached' | 'testID'> {
  ref: Ref<FlatList<Row>>;
  /** Newest first. */
  rows: Row[];
  comfortable: boolean;
}

/** The messages of a chat, with a line before each day. */
export const MessageRows = memo(function MessageRows({ rows, comfortable, ...list }: MessageRowsProps) {
  const renderItem = useCallback(
    ({ item }: { item: Row }) =>
      'day' in item ? (
        <DaySeparator day={item.day} />
      ) : (
        <MessageItem message={item.message} tight={item.tight} continued={item.continued} comfortable={comfortable} />
      ),
    [comfortable],
  );
  return <NewestFirstList data={rows} keyExtractor={keyOf} renderItem={renderItem} {...list} />;
});

const keyOf = (row: Row) => row.key;
