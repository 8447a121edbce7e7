import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Badge } from '../../controls/cards/Badge';
import { Icon } from '../../controls/icons/Icon';
import { Pressable } from '../../controls/Pressable';
import { ThemedText } from '../../controls/text/ThemedText';
import { INNER_RING, useHighlight } from '../../controls/useHighlight';
import { countOf } from '../../format/countOf';
import { formatUgx } from '../../format/formatUgx';
import { Row } from '../../layout/Row';
import { DiscoveryPhoto } from '../../media/DiscoveryPhoto';
import { useTheme } from '../../theme/ThemeProvider';
import { tintForeground } from '../../theme/tints';
import { TOKENS } from '../../theme/tokens';
import { unitLabel } from '../tradeUnits';
import type { CollectionItem } from './collectionPage';
import { detailsText, type StockSeen, statusText, stockText } from './itemTexts';
import { statusTone } from './statusTone';

interface CollectionRowProps {
  item: CollectionItem;
  /** The address of its picture. */
  image?: string | null;
  /** The phone shows large letters: two cards beside each other would have no room for a name or an amount. */
  isLarge: boolean;
  layout: 'grid' | 'list';
  isSimple: boolean;
  stockSeen: StockSeen;
  isChosen: boolean;
  /** Whether the seller can tick the item now. Left out if items have no box to tick. */
  mayChoose?: boolean;
  onChoose: (id: string) => void;
  onOpen: (item: CollectionItem) => void;
}

/** One item, as a card of the grid or a row of the list. Memoised: ticking one draws no other again. */
export const CollectionRow = memo(function CollectionRow(props: CollectionRowProps) {
  const { item, image, isLarge, layout, isSimple, isChosen, mayChoose, onChoose, onOpen } = props;
  const theme = useTheme();
  const { focusRing, handlers } = useHighlight(INNER_RING);
  const isGrid = layout === 'grid';
  const frame = isGrid
    ? [
        styles.card,
        isLarge && styles.alone,
        { backgroundColor: theme.elevated, borderColor: isChosen ? theme.primaryAction : theme.border },
      ]
    : [styles.row, { borderColor: theme.border }, isChosen && { backgroundColor: theme.neutralBg }];
  return (
    <View style={frame}>
      {mayChoose !== undefined && (
        <ChoiceBox item={item} isChosen={isChosen} disabled={!mayChoose} onPress={() => onChoose(item.id)} />
      )}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`Open ${item.name}`}
        onPress={() => onOpen(item)}
        testID={`collection-open-${item.id}`}
        {...handlers}
        style={({ pressed }) => [!isGrid && styles.beside, pressed && styles.pale, focusRing]}
      >
        <ItemPicture image={image} style={isGrid ? styles.wide : isSimple ? styles.large : styles.small} />
        <ItemFacts {...props} />
        {!isGrid && isSimple && <Icon name="chevron-right" size={20} color={theme.textMuted} />}
      </Pressable>
    </View>
  );
});

interface ChoiceBoxProps {
  item: CollectionItem;
  isChosen: boolean;
  disabled: boolean;
  onPress: () => void;
}

function ChoiceBox({ item: { id, name }, isChosen, disabled, onPress }: ChoiceBoxProps) {
  const theme = useTheme();
  const { focusRing, handlers } = useHighlight(INNER_RING);
  const color = isChosen ? tintForeground(theme.primaryAction, theme) : theme.textMuted;
  return (
    <Pressable
      accessibilityRole="checkbox"
      accessibilityLabel={`Select ${name}`}
      aria-checked={isChosen}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      testID={`collection-select-${id}`}
      {...handlers}
      style={[styles.choice, focusRing]}
    >
      <Icon name={isChosen ? 'square-check' : 'square'} size={24} color={color} />
    </Pressable>
  );
}

function ItemPicture({ image, style }: { image?: string | null; style: (typeof styles)['wide' | 'large' | 'small'] }) {
  const { neutralBg, textMuted } = useTheme();
  const box = [styles.picture, style, { backgroundColor: neutralBg }];
  return (
    <DiscoveryPhoto
      uri={image}
      resizeMode="cover"
      accessible={false}
      style={box}
      fallback={
        <View style={box}>
          <Icon name="image-off" size={24} color={textMuted} />
        </View>
      }
    />
  );
}

function ItemFacts({ item, isLarge, layout, isSimple, isChosen, stockSeen }: CollectionRowProps) {
  const { neutralBg } = useTheme();
  const on = isChosen && layout === 'list' ? neutralBg : undefined;
  const { name, price, promotion, status, availability, leads, tradeUnit } = item;
  const hasPrice = price !== undefined && price !== null && price !== '';
  const details = detailsText(item, isSimple);
  return (
    <View style={styles.facts}>
      <ThemedText variant="label" numberOfLines={isLarge ? undefined : 2}>
        {name}
      </ThemedText>
      {details !== '' && (
        <ThemedText variant="bodySmall" tone="muted" on={on} numberOfLines={2}>
          {details}
        </ThemedText>
      )}
      <ThemedText variant="bodySmall">
        {hasPrice ? (
          formatUgx(price) + (isSimple ? ` / ${unitLabel(tradeUnit)}` : '')
        ) : (
          <ThemedText variant="bodySmall" tone="muted" on={on}>
            No price
          </ThemedText>
        )}
        {promotion && (
          <ThemedText variant="bodySmall" tone="accent" on={on}>
            {` Campaign ${formatUgx(promotion.price)}`}
          </ThemedText>
        )}
      </ThemedText>
      <Row wrap gap={2}>
        {(status || isSimple) && <Badge tone={statusTone(status)}>{statusText(status, isSimple)}</Badge>}
        {isSimple && (
          <ThemedText
            variant="bodySmall"
            tone="muted"
            on={on}
            numberOfLines={isLarge ? undefined : 1}
            style={styles.stock}
          >
            {stockText(item, stockSeen)}
          </ThemedText>
        )}
        {availability === 'UNAVAILABLE' && <Badge tone="warning">sold out / unavailable</Badge>}
        {!!leads && leads > 0 && <Badge tone="info">{countOf(leads, 'lead')}</Badge>}
      </Row>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { width: 172, borderWidth: 1, borderRadius: TOKENS.radius.md, overflow: 'hidden' },
  alone: { width: '100%' },
  row: { flexDirection: 'row', alignItems: 'center', gap: TOKENS.space[1], borderBottomWidth: 1 },
  beside: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: TOKENS.space[2],
    paddingVertical: TOKENS.space[3],
  },
  pale: { opacity: 0.6 },
  choice: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  picture: { alignItems: 'center', justifyContent: 'center' },
  wide: { width: '100%', height: 120 },
  large: { width: 96, height: 96, borderRadius: TOKENS.radius.md },
  small: { width: 56, height: 56, borderRadius: TOKENS.radius.md },
  // Has a line to itself: the text gets longer when the connection goes, and must not move the rows below.
  stock: { width: '100%' },
  facts: { flexGrow: 1, flexShrink: 1, gap: TOKENS.space[1], padding: TOKENS.space[2] },
});
