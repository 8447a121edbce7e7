import { createContext, type ReactNode, useCallback, useContext, useEffect, useRef } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, type ScrollView, View } from 'react-native';
import { TapShield } from '../controls/dialogs/TapShield';
import { followReducedMotion, isMotionReduced } from '../theme/useReducedMotion';

type Show = (part: View) => void;

export const IntoViewContext = createContext<Show>(() => undefined);

/** Room that stays above a part, so that the page's next control is seen too, and below it. */
const MARGIN = { above: 88, below: 16 };

/**
 * Scrolls the page to its children when they appear, such as an answer that stands above the button that was tapped.
 * Nothing moves while they are in view. Until the page has come to rest, they take no taps.
 */
export function IntoView({ children }: { children: ReactNode }) {
  const part = useRef<View>(null);
  const isShown = useRef(false);
  const show = useContext(IntoViewContext);
  const onLayout = () => {
    if (isShown.current || !part.current) return;
    isShown.current = true;
    show(part.current);
  };
  return (
    <View ref={part} onLayout={onLayout}>
      {children}
      <TapShield />
    </View>
  );
}

/** For the page that scrolls. */
export function useIntoView() {
  const scroller = useRef<ScrollView>(null);
  const offset = useRef(0);
  useEffect(() => followReducedMotion(), []);
  const noteOffset = useCallback(({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.y;
  }, []);
  const show = useCallback<Show>((part) => {
    const page = scroller.current;
    page?.getNativeScrollRef()?.measureInWindow((_x, top, _width, height) => {
      part.measureInWindow((_left, partTop, _partWidth, partHeight) => {
        const above = partTop - top;
        const below = above + partHeight - height;
        const down = below > 0 ? below + MARGIN.below : 0;
        const way = above < 0 || partHeight > height ? above - MARGIN.above : down;
        if (way !== 0) page.scrollTo({ y: Math.max(0, offset.current + way), animated: !isMotionReduced() });
      });
    });
  }, []);
  return { scroller, noteOffset, show };
}
