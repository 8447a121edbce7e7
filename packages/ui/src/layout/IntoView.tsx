import { createContext, type ReactNode, useContext, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { TapShield } from '../controls/dialogs/TapShield';
import { PageScrollContext } from '../surroundings/PageScrollContext';

/**
 * Scrolls the page to its children when they appear, such as a form that opens above the button that was tapped.
 * Nothing moves while they are in view. Until the page has come to rest, they take no taps.
 */
export function IntoView({ children }: { children: ReactNode }) {
  const part = useRef<View>(null);
  const giveUp = useRef<() => void>(undefined);
  const { show } = useContext(PageScrollContext);
  const isDrawing = useContext(DrawingContext);
  const [isNew] = useState(() => !isDrawing.current);
  const onLayout = () => {
    if (isNew && !giveUp.current && part.current) giveUp.current = show(part.current);
  };
  useEffect(() => () => giveUp.current?.(), []);
  return (
    <View ref={part} onLayout={onLayout}>
      {children}
      {isNew && <TapShield />}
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
