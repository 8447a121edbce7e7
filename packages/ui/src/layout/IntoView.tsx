import { createContext, type ReactNode, useContext, useEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import { TapShield } from '../controls/dialogs/TapShield';
import { PageScrollContext } from '../surroundings/PageScrollContext';

interface IntoViewProps {
  /** For children that are there from the start: they come into view whenever this changes, unless to 0. */
  on?: string | number;
  /** For children that may come long after the tap: a user who has scrolled past them by then stays there. */
  comesLate?: boolean;
  /** How many points from the top have to be in view, such as for the first row of a list. Left out: all of them. */
  reach?: number;
  /** The page around the children is still being read: until then they stay in view, unless the user scrolls. */
  isReadAround?: boolean;
  /**
   * How far the page scrolls down at most. It does not move for children further below, which were not in view before
   * either.
   */
  atMost?: number;
  /** A tap on the children pays. */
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
    // Behind something else the part has no width, and must not scroll the page away from what stands in front.
    const isShown = nativeEvent.layout.width > 0;
    if (isNew && isShown && !giveUp.current && part.current)
      giveUp.current = show(part.current, { comesLate, reach, atMost });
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

/**
 * For a row that a list draws whenever it comes near the screen: the page does not scroll to what the row brings along.
 */
export function DrawnAnew({ children }: { children: ReactNode }) {
  const isDrawing = useRef(true);
  useEffect(() => {
    isDrawing.current = false;
  }, []);
  return <DrawingContext value={isDrawing}>{children}</DrawingContext>;
}
