import type { ComponentProps, Ref } from 'react';
import { FlatList, PixelRatio, StyleSheet } from 'react-native';
import { DialogsBeside } from '../../../controls/dialogs/DialogsBeside';
import { TOKENS } from '../../../theme/tokens';
import { NewestEnd, OldestEnd } from './MessageListEnds';
import { FOLLOW_WITHIN } from './useNewestEnd';

interface NewestFirstListProps<Row>
  extends Pick<
    ComponentProps<typeof FlatList<Row>>,
    | 'data'
    | 'keyExtractor'
    | 'renderItem'
    | 'onScroll'
    | 'onScrollBeginDrag'
    | 'onEndReached'
    | 'onEndReachedThreshold'
    | 'onLayout'
    | 'maintainVisibleContentPosition'
    | 'contentContainerStyle'
    | 'testID'
  > {
  ref: Ref<FlatList<Row>>;
}

/**
 * The scrolling part of a conversation. Its start is the bottom edge, so it opens on the newest row, and the reader's
 * place stays when rows come at either end. `MessageListEndsContext` fills its ends.
 */
export function NewestFirstList<Row>({ onScroll, ...list }: NewestFirstListProps<Row>) {
  return (
    <DialogsBeside>
      <FlatList
        inverted
        ListHeaderComponent={NewestEnd}
        ListFooterComponent={OldestEnd}
        maintainVisibleContentPosition={KEEP_PLACE}
        onEndReachedThreshold={0.3}
        scrollEventThrottle={64}
        // With `scrollEventThrottle`, Android leaves out the last event of a swipe, so the two ends of the swipe tell
        // the position, too.
        onScroll={onScroll}
        onScrollEndDrag={onScroll}
        onMomentumScrollEnd={onScroll}
        {...SMALL_STEPS}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
        {...list}
      />
    </DialogsBeside>
  );
}

/** Few rows at a time, so that a cheap phone never stops scrolling for them. */
const SMALL_STEPS = { maxToRenderPerBatch: 5, updateCellsBatchingPeriod: 16, windowSize: 7 };

/** Android takes the distance in pixels. */
const KEEP_PLACE = {
  minIndexForVisible: 1,
  autoscrollToTopThreshold: PixelRatio.getPixelSizeForLayoutSize(FOLLOW_WITHIN),
};

const styles = StyleSheet.create({
  content: { paddingVertical: TOKENS.space[3], paddingHorizontal: TOKENS.space[4] },
});
