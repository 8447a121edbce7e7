import { type ComponentRef, useCallback, useEffect, useRef, useState } from 'react';
import { Keyboard, type View } from 'react-native';

/**
 * How far the on-screen keyboard reaches over a view. The app draws to the edges of the display, so Android does not
 * shrink the window for the keyboard; and only the view's place in the window counts, since headers and navigation
 * bars around it take their share.
 */
export function useKeyboardOverlap() {
  const view = useRef<ComponentRef<typeof View>>(null);
  const [overlap, setOverlap] = useState(0);

  const measure = useCallback(() => {
    view.current?.measureInWindow((_x, y, _width, height) => {
      const keyboard = Keyboard.isVisible() ? Keyboard.metrics() : undefined;
      setOverlap(keyboard ? Math.max(0, y + height - keyboard.screenY) : 0);
    });
  }, []);

  useEffect(() => {
    const events = ['keyboardDidShow', 'keyboardDidHide'] as const;
    const subscriptions = events.map((event) => Keyboard.addListener(event, measure));
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, [measure]);

  return { view, overlap, onLayout: measure };
}
