import { memo, type ReactElement, type ReactNode, useCallback, useLayoutEffect, useMemo, useRef } from 'react';
import { type FlatList, type StyleProp, View, type ViewStyle } from 'react-native';
import { MessageListEndsContext } from './MessageListEnds';
import { NewestFirstList } from './NewestFirstList';
import { useAnswerInView } from './useAnswerInView';

interface RowsProps<Turn> {
  /** Newest first. Make a new list only when a message has changed. */
  turns: readonly Turn[];
  keyOf: (turn: Turn) => string;
  /** Whether the user has written it. */
  isMine: (turn: Turn) => boolean;
  /** Whether an answer is the one before it once more, changed by a tap on a part of it, such as a quantity. */
  renews?: (answer: Turn, before: Turn) => boolean;
  /** Draws one turn. Keep the function between two drawings. */
  renderTurn: (turn: Turn) => ReactElement;
  onLoadOlder?: () => void;
  contentContainerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

interface TurnListProps<Turn> extends RowsProps<Turn> {
  /** Stands before the oldest message. */
  intro?: ReactNode;
  /** Stands after the newest message, as a typing indicator does. */
  trailing?: ReactNode;
}

/** The messages of a conversation with the assistant, whose rows the caller draws. It opens on the newest. */
export function TurnList<Turn>({ intro, trailing, onLoadOlder, ...rows }: TurnListProps<Turn>) {
  const loadOlder = useRef(onLoadOlder);
  useLayoutEffect(() => {
    loadOlder.current = onLoadOlder;
  });
  const onEndReached = useCallback(() => loadOlder.current?.(), []);
  const ends = useMemo(() => ({ hasOlder: false, loadingOlder: false, intro, trailing }), [intro, trailing]);
  return (
    <MessageListEndsContext value={ends}>
      <Rows {...rows} onLoadOlder={onEndReached} isWaiting={Boolean(trailing)} />
    </MessageListEndsContext>
  );
}

const Rows = memo(function Rows<Turn>(props: RowsProps<Turn> & { isWaiting: boolean }) {
  const { turns, keyOf, isMine, renews, renderTurn, onLoadOlder, isWaiting, ...style } = props;
  const list = useRef<FlatList<Turn>>(null);
  const answer = turns.slice(0, turns.findIndex(isMine) + 1 || 1);
  const [newest, before] = [turns[0], turns[answer.length]];
  const isRenewed = newest !== undefined && before !== undefined && renews?.(newest, before);
  const { noteRow, noteView, noteScroll, noteDrag } = useAnswerInView(list, answer.map(keyOf), isWaiting, isRenewed);
  const renderItem = useCallback(
    ({ item }: { item: Turn }) => (
      <View onLayout={({ nativeEvent }) => noteRow(keyOf(item), nativeEvent.layout.height)}>{renderTurn(item)}</View>
    ),
    [renderTurn, keyOf, noteRow],
  );
  return (
    <NewestFirstList
      ref={list}
      data={turns}
      keyExtractor={keyOf}
      renderItem={renderItem}
      onEndReached={onLoadOlder}
      onEndReachedThreshold={0.4}
      onScroll={noteScroll}
      onScrollBeginDrag={noteDrag}
      onLayout={({ nativeEvent }) => noteView(nativeEvent.layout.height)}
      {...(!isWaiting && { maintainVisibleContentPosition: KEEP_PLACE })}
      {...style}
    />
  );
}) as <Turn>(props: RowsProps<Turn> & { isWaiting: boolean }) => ReactElement;

/**
 * Without `autoscrollToTopThreshold`, which would scroll past the start of a long answer. Until the answer comes, the
 * list has it, since it brings the question into view.
 */
const KEEP_PLACE = { minIndexForVisible: 1 };
