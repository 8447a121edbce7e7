import { createContext, type ReactNode, useContext, useLayoutEffect, useRef } from 'react';
import { Keyboard, type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { PageScrollContext } from '../surroundings/PageScrollContext';
import { OUT_OF_SIGHT } from './outOfSight';

interface CoveredProps {
  isCovered: boolean;
  /**
   * For a part that fills its parent and scrolls by itself. It keeps its size while it is covered, or its list would
   * lose its place.
   */
  fill?: boolean;
  children: ReactNode;
}

const CoveredContext = createContext(false);

/** Whether something else stands in the place of this part, which need not read anything then. */
export const useIsCovered = () => useContext(CoveredContext);

/**
 * Keeps its children, with all that was typed in them, while something else stands in their place. When they come back, the
 * page is where its user has left it, unless an answer or something new has come meanwhile: then that is in view.
 */
export function Covered({ isCovered, fill = false, children }: CoveredProps) {
  const page = useContext(PageScrollContext);
  const wasShown = useRef(false);
  const left = useRef<{ y: number; at: number }>(undefined);
  useLayoutEffect(() => {
    if (isCovered && wasShown.current) left.current = { y: page.now(), at: Date.now() };
  }, [isCovered, page]);
  useLayoutEffect(() => {
    // A phone would go on typing into a field that is merely transparent.
    if (fill && isCovered) Keyboard.dismiss();
  }, [fill, isCovered]);
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    if (isCovered || nativeEvent.layout.height === 0) return;
    wasShown.current = true;
    if (left.current === undefined) return;
    // Scrolls only now that the page is as high as before.
    page.goTo(left.current.y, left.current.at);
    left.current = undefined;
  };
  const filling = [StyleSheet.absoluteFill, isCovered && OUT_OF_SIGHT];
  return (
    <View onLayout={onLayout} aria-hidden={isCovered} style={fill ? filling : isCovered && styles.covered}>
      <CoveredContext value={isCovered}>{children}</CoveredContext>
    </View>
  );
}

const styles = StyleSheet.create({ covered: { display: 'none' } });
