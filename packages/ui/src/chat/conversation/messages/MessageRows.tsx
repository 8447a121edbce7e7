import { type ComponentProps, memo, type Ref, useCallback } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { TOKENS } from '../../../theme/tokens';
import { DaySeparator } from './DaySeparator';
import { MessageItem } from './MessageItem';
import { NewestEnd, OldestEnd } from './MessageListEnds';
import type { DayRow, MessageRow } from './messageRows';
import { FOLLOW_WITHIN } from './useNewestEnd';

type Row = DayRow | MessageRow;

interface MessageRowsProps extends Pick<ComponentProps<typeof FlatList>, 'onScroll' | 'onEndReached' | 'testID'> {
  ref: Ref<FlatList<Row>>;
  /** Newest first. */
  rows: Row[];
  comfortable: boolean;
}

/** The scrolling part of a chat. Its start is the bottom edge, so it opens on the newest message. */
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
  return (
    <FlatList
      inverted
      data={rows}
      keyExtractor={keyOf}
      renderItem={renderItem}
      ListHeaderComponent={NewestEnd}
      ListFooterComponent={OldestEnd}
      maintainVisibleContentPosition={KEEP_PLACE}
      onEndReachedThreshold={0.3}
      scrollEventThrottle={64}
      {...SMALL_STEPS}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.content}
      {...list}
    />
  );
});

const keyOf = (row: Row) => row.key;

/** Few rows at a time, so that a cheap phone never stops scrolling for them. */
const SMALL_STEPS = { maxToRenderPerBatch: 5, updateCellsBatchingPeriod: 16, windowSize: 7 };

const KEEP_PLACE = { minIndexForVisible: 1, autoscrollToTopThreshold: FOLLOW_WITHIN };

const styles = StyleSheet.create({
  content: { paddingVertical: TOKENS.space[3], paddingHorizontal: TOKENS.space[4] },
});
