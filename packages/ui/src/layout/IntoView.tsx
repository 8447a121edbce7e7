import { createContext, type ReactNode, useCallback, useContext, useEffect, useRef } from 'react';
import { type ScrollView, View } from 'react-native';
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

/** The platform's types leave the view inside out. */
type Scroller = ScrollView & { getInnerViewRef: () => View | null };

/** For the page that scrolls. Something may float over its lowest part, such as a button. */
export function useIntoView(covered = 0) {
  const scroller = useRef<Scroller>(null);
  useEffect(() => followReducedMotion(), []);
  const show = useCallback<Show>(
    (part) => {
      const page = scroller.current;
      const content = page?.getInnerViewRef();
      page?.getNativeScrollRef()?.measureInWindow((_x, top, _width, full) => {
        const height = full - covered;
        content?.measureInWindow((_contentLeft, contentTop) => {
          part.measureInWindow((_left, partTop, _partWidth, partHeight) => {
            const above = partTop - top;
            const below = above + partHeight - height;
            const isHigh = above < 0 || partHeight > height;
            if (!isHigh && below <= 0) return;
            // Counted from the top of the content: the page may be on its way to somewhere else.
            const place = partTop - contentTop;
            const y = isHigh ? place - MARGIN.above : place + partHeight + MARGIN.below - height;
            page.scrollTo({ y: Math.max(0, y), animated: !isMotionReduced() });
          });
        });
      });
    },
    [covered],
  );
  return { scroller, show };
}
