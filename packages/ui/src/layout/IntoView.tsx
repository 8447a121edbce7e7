import { createContext, type ReactNode, useContext, useEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import { TapShield } from '../controls/dialogs/TapShield';
import { PageScrollContext } from '../surroundings/PageScrollContext';

interface IntoViewProps {
  /** For what stands here from the start: it comes into view whenever this changes, unless to 0. */
  on?: string | number;
  /** It may change long after the tap: whoever has scrolled past it by then stays there. */
  comesLate?: boolean;
  /** So many points from the top are enough, such as the first row of a list. */
  reach?: number;
  /** What stands above it is still being read: until then it stays in view, unless its user scrolls. */
  isReadAround?: boolean;
  /** What lies further below stays there: it was not in view before either. */
  atMost?: number;
  /** A tap on it pays. */
  forPayment?: boolean;
  children: ReactNode;
}

/**
 * Scrolls the page to its children when they appear, such as a form that opens above the button that was tapped.
 * Nothing moves while they are in view. Until the page has come to rest, they take no taps.
 */
export function IntoView({ on, comesLate, reach, isReadAround, atMost, forPayment, children }: IntoViewProps) {
  const part = useRef<View>(null);
  const giveUp = useRef<() => void>(undefined);
  const { show } = useContext(PageScrollContext);
  const isDrawing = useContext(DrawingContext);
  const [first] = useState(on);
  const [isNew] = useState(() => on === undefined && !isDrawing.current);
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    // Behind something else it has no width, and must not draw the page away from what stands in front.
    const isShown = nativeEvent.layout.width > 0;
    if (isNew && isShown && !giveUp.current && part.current) giveUp.current = show(part.current, { comesLate, reach });
  };
  useEffect(() => () => giveUp.current?.(), []);
  const shown = useRef(on);
  useEffect(() => {
    if (on && shown.current !== on && part.current)
      giveUp.current = show(part.current, { comesLate, reach, isReadAround, atMost });
    shown.current = on;
  }, [on, comesLate, reach, isReadAround, atMost, show]);
  return (
    <View ref={part} onLayout={onLayout}>
      {children}
      {(isNew || on !== first) && <TapShield key={`shield ${on}`} forPayment={forPayment} />}
    </View>
  );
}

const DrawingContext = createContext({ current: false });

/** For a row that a list draws whenever it comes near the screen: what it brings along is no news. */
export function DrawnAnew({ children }: { children: ReactNode }) {
  const isDrawing = useRef(true);
  useEffect(() => {
    isDrawing.current = false;
  }, []);
  return <DrawingContext value={isDrawing}>{children}</DrawingContext>;
}
