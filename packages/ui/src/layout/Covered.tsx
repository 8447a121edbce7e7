import { createContext, type ReactNode, type RefObject, useContext, useLayoutEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, type ScrollView, StyleSheet, View } from 'react-native';

/** How far the page has scrolled. */
interface PagePlace {
  now: () => number;
  goTo: (y: number) => void;
}

export const PagePlaceContext = createContext<PagePlace>({ now: () => 0, goTo: () => undefined });

interface CoveredProps {
  isCovered: boolean;
  children: ReactNode;
}

/**
 * Keeps its children, with all that was typed in them, while something else stands in their place. When they come back, the
 * page is where its user has left it.
 */
export function Covered({ isCovered, children }: CoveredProps) {
  const place = useContext(PagePlaceContext);
  const wasShown = useRef(false);
  const left = useRef<number>(undefined);
  useLayoutEffect(() => {
    if (isCovered && wasShown.current) left.current = place.now();
  }, [isCovered, place]);
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    if (isCovered || nativeEvent.layout.height === 0) return;
    wasShown.current = true;
    if (left.current === undefined) return;
    // Only now is the page as high as before.
    place.goTo(left.current);
    left.current = undefined;
  };
  return (
    <View onLayout={onLayout} style={isCovered && styles.covered}>
      {children}
    </View>
  );
}

/** For the page that scrolls. */
export function usePagePlace(scroller: RefObject<Pick<ScrollView, 'scrollTo'> | null>) {
  const y = useRef(0);
  const [place] = useState<PagePlace>(() => ({
    now: () => y.current,
    goTo: (top) => scroller.current?.scrollTo({ y: top, animated: false }),
  }));
  const follow = (now: number) => {
    y.current = now;
  };
  return { place, follow };
}

const styles = StyleSheet.create({ covered: { display: 'none' } });
