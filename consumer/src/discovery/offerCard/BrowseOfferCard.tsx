/*
 * Lays out one offer as a card, with the picture above the text in a grid and beside it in a list.
 * The picture and the texts are two separate links that both call onOpen, while the heart and the
 * cart buttons below them act on their own. Those controls are keyed by the offer's id, so a card
 * reused for another offer mounts them anew and carries no state over. An ASSET gets no cart
 * button.
 */
import { Badge, DiscoveryPhoto, MediaPlaceholder, Pressable, TOKENS, useTheme } from '@marevo/ui';
import { INNER_RING, useHighlight } from '@marevo/ui/useHighlight';
import { StyleSheet, View } from 'react-native';
import { getApiBaseUrl } from '../../api/baseUrl';
import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';
import { joined } from '../../texts/joined';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import { OfferTexts } from './OfferTexts';
import { offerPrice } from './offerPrice';
import { QuickCart } from './QuickCart';
import { QuickSave } from './QuickSave';

/**
 * The least height of a card in a list, and also the largest side of its picture.
 */
const LIST_HEIGHT = 132;

/** How wide a card must be for a quantity and its buttons to fit beside the heart. */
const ROOM_FOR_QUANTITY = 120;

interface BrowseOfferCardProps {
  item: DiscoveryOffer;
  /** "list": the picture stands beside the text. */
  mode: 'grid' | 'list';
  width: number;
  /** The screen opens the offer and reports the tap. */
  onOpen: () => void;
  /** The marketplace in which the card stands. */
  vertical: ConsumerVerticalKey;
  compact?: boolean;
}

/** An offer of any marketplace. */
export function BrowseOfferCard({ item, mode, width, onOpen, vertical, compact = false }: BrowseOfferCardProps) {
  const { elevated, border } = useTheme();
  const isList = mode === 'list';
  // In a list 300 wide the picture is 114 square, and from about 348 on it stays at 132. In a grid
  // the 2 taken off are the card's borders, 1 on each side.
  const side = isList ? Math.min(LIST_HEIGHT, 0.38 * width) : width - 2;
  const padding = textPadding(compact, width);
  // Shrinks only the buttons. A card 140 wide that is not compact still has texts of full size and
  // a padding of 10.
  const isSmall = compact || width < 145;
  return (
    <View
      testID={`browse-result-${item.id}`}
      style={[
        styles.card,
        { width, backgroundColor: elevated, borderColor: border },
        isList && { flexDirection: 'row', minHeight: LIST_HEIGHT },
      ]}
    >
      <Picture item={item} side={side} onOpen={onOpen} />
      <View style={styles.beside}>
        <OfferTexts item={item} isList={isList} padding={padding} compact={compact} onOpen={onOpen} />
        <View style={[styles.controls, width < ROOM_FOR_QUANTITY && styles.stacked, { padding }]}>
          <QuickSave key={`save-${item.id}`} item={item} vertical={vertical} small={isSmall} />
          {item.kind !== 'ASSET' && (
            <QuickCart key={`cart-${item.id}`} item={item} vertical={vertical} onOpen={onOpen} compact={isSmall} />
          )}
        </View>
      </View>
    </View>
  );
}

const textPadding = (compact: boolean, width: number) => (compact ? (width < 100 ? 2 : 6) : 10);

/**
 * The photo is hidden from screen readers, so the link's label has to carry the title, the price
 * and, where it applies, "Sponsored".
 */
function Picture({ item, side, onOpen }: { item: DiscoveryOffer; side: number; onOpen: () => void }) {
  // The card clips what passes its edge, so an outline drawn outside the picture would be cut off.
  const { focusRing, handlers } = useHighlight(INNER_RING);
  return (
    <Pressable
      {...handlers}
      accessibilityRole="link"
      accessibilityLabel={joined([item.title, offerPrice(item), item.sponsored && 'Sponsored'], ', ')}
      onPress={onOpen}
      style={({ pressed }) => [{ width: side, height: side }, pressed && styles.pressed, focusRing]}
    >
      <DiscoveryPhoto
        aria-hidden
        importantForAccessibility="no"
        uri={item.photo}
        baseUrl={getApiBaseUrl()}
        resizeMode="contain"
        fallback={<MediaPlaceholder label="" height={side} style={styles.placeholder} />}
        style={styles.photo}
      />
      {item.sponsored && (
        <View style={styles.tag}>
          <Badge>Sponsored</Badge>
        </View>
      )}
    </Pressable>
  );
}

/**
 * The paddingTop of 0 in controls holds although { padding } comes later in the array, because
 * React Native ranks a single side above the shorthand. Without it the gap under the texts would
 * be doubled.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderWidth: 1, borderRadius: TOKENS.radius.lg },
  controls: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', gap: 4, paddingTop: 0 },
  // Stacked from the start: if it wrapped only once there is a quantity, the "+" of the next card would move away.
  stacked: { flexDirection: 'column', flexWrap: 'nowrap', gap: 6 },
  beside: { flexGrow: 1, flexShrink: 1 },
  pressed: { opacity: 0.8 },
  photo: { width: '100%', height: '100%' },
  placeholder: { borderRadius: 0 },
  tag: { position: 'absolute', top: 6, left: 6 },
});
