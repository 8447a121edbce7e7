import { TOKENS, useIsWide } from '@marevo/ui';
import { useWindowDimensions } from 'react-native';

/** The photo on a page of goods. In a narrow window it leaves room for the price and the way into the cart. */
export function useGoodsPhotoStyle() {
  const isWide = useIsWide();
  const { width, height } = useWindowDimensions();
  if (isWide) return { width: '100%', aspectRatio: 1, borderRadius: TOKENS.radius.lg } as const;
  // On the outer screen of a folded phone, the height alone would leave gaps above and below the photo.
  const side = Math.min(height * 0.4, width - 2 * TOKENS.space[4], 520);
  return {
    width: side,
    maxWidth: '100%',
    height: side,
    alignSelf: 'center',
    borderRadius: TOKENS.radius.lg,
  } as const;
}
