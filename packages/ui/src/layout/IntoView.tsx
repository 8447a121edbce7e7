import { type ReactNode, useContext, useEffect, useRef } from 'react';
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
  const onLayout = () => {
    if (!giveUp.current && part.current) giveUp.current = show(part.current);
  };
  useEffect(() => () => giveUp.current?.(), []);
  return (
    <View ref={part} onLayout={onLayout}>
      {children}
      <TapShield />
    </View>
  );
}
