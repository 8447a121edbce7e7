import { FlashList, type FlashListProps } from '@shopify/flash-list';
import { type ReactElement, type ReactNode, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useTheme } from '../../theme/ThemeProvider';
import { TOKENS } from '../../theme/tokens';
import type { Conversation } from './conversations';

interface ConversationListProps {
  rows: Conversation[];
  renderRow: (row: Conversation) => ReactElement;
  /** Scrolls by itself, and draws only the rows in view. */
  fill: boolean;
  /** Room below the end. */
  bottomSpace: number;
  /** Above the rows. */
  head: ReactElement;
  /** Below the rows. */
  foot: ReactNode;
}

/** The inbox from its head to its end, with the rows in one box. */
export function ConversationList({ rows, renderRow, fill, bottomSpace, head, foot }: ConversationListProps) {
  const boxed = (row: Conversation, index: number) => (
    <BoxedRow key={row.key} isFirst={index === 0} isLast={index === rows.length - 1}>
      {renderRow(row)}
    </BoxedRow>
  );
  const end = <View style={styles.part}>{foot}</View>;
  if (!fill) {
    return (
      <View>
        <View style={styles.part}>{head}</View>
        {rows.map(boxed)}
        {end}
      </View>
    );
  }
  return (
    <PlaceKeepingList
      data={rows}
      keyExtractor={keyOf}
      renderItem={({ item, index }) => <View style={styles.inset}>{boxed(item, index)}</View>}
      ListHeaderComponent={<View style={[styles.part, styles.inset, styles.top]}>{head}</View>}
      ListFooterComponent={<View style={[styles.inset, { paddingBottom: bottomSpace }]}>{end}</View>}
      keyboardDismissMode={Platform.OS === 'web' ? 'none' : 'on-drag'}
      testID="chat-inbox"
    />
  );
}

/**
 * While the user is at the top, new conversations show at once; further down, the rows stay where they are. A component
 * of its own, so that leaving the top draws no row again.
 */
function PlaceKeepingList(props: FlashListProps<Conversation>) {
  const [isAtTop, setIsAtTop] = useState(true);
  return (
    <FlashList
      {...props}
      keyboardShouldPersistTaps="handled"
      maintainVisibleContentPosition={{ disabled: isAtTop }}
      onScroll={({ nativeEvent }) => setIsAtTop(nativeEvent.contentOffset.y <= 0)}
    />
  );
}

const keyOf = ({ key }: Conversation) => key;

interface BoxedRowProps {
  isFirst: boolean;
  isLast: boolean;
  children: ReactNode;
}

function BoxedRow({ isFirst, isLast, children }: BoxedRowProps) {
  const { border, elevated } = useTheme();
  return (
    <View
      style={[
        styles.row,
        { borderColor: border, backgroundColor: elevated },
        isFirst && styles.first,
        isLast && styles.last,
      ]}
    >
      {children}
    </View>
  );
}

const RADIUS = TOKENS.radius.lg;

const styles = StyleSheet.create({
  part: { gap: TOKENS.space[3], paddingBottom: TOKENS.space[3] },
  top: { paddingTop: TOKENS.space[4] },
  inset: {
    width: '100%',
    maxWidth: TOKENS.width.reading,
    alignSelf: 'center',
    paddingHorizontal: TOKENS.space[4],
  },
  row: { borderWidth: 1, borderTopWidth: 0, overflow: 'hidden' },
  first: { borderTopWidth: 1, borderTopLeftRadius: RADIUS, borderTopRightRadius: RADIUS },
  last: { borderBottomLeftRadius: RADIUS, borderBottomRightRadius: RADIUS },
});
