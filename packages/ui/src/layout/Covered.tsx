import { createContext, type ReactNode, useContext, useLayoutEffect, useRef } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { PageScrollContext } from '../surroundings/PageScrollContext';

interface CoveredProps {
  isCovered: boolean;
  children: ReactNode;
}

const CoveredContext = createContext(false);

/** Whether something else stands in the place of this part. It need not read anything then. */
export const useIsCovered = () => useContext(CoveredContext);

/**
 * Keeps its children, with all that was typed in them, while something else stands in their place. When they come back, the
 * page is where its user has left it, unless an answer or something new has come meanwhile: then that is in view.
 */
export function Covered({ isCovered, children }: CoveredProps) {
  const page = useContext(PageScrollContext);
  const wasShown = useRef(false);
  const left = useRef<{ y: number; at: number }>(undefined);
  useLayoutEffect(() => {
    if (isCovered && wasShown.current) left.current = { y: page.now(), at: Date.now() };
  }, [isCovered, page]);
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    if (isCovered || nativeEvent.layout.height === 0) return;
    wasShown.current = true;
    if (left.current === undefined) return;
    // Only now is the page as high as before.
    page.goTo(left.current.y, left.current.at);
    left.current = undefined;
  };
  return (
    <View onLayout={onLayout} style={isCovered && styles.covered}>
      <CoveredContext value={isCovered}>{children}</CoveredContext>
    </View>
  );
}

const styles = StyleSheet.create({ covered: { display: 'none' } });
