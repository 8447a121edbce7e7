import { useContext, useEffect, useRef } from 'react';
import type { View } from 'react-native';
import { PageScrollContext } from '../surroundings/PageScrollContext';

/** So much of what a tap unfolds is seen at once, below the control. */
const UNFOLDED = 200;

/** For a control that unfolds what stands below it: near the page's lower edge, only its own new label would be seen. */
export function useUnfolding(expanded = false) {
  const control = useRef<View>(null);
  // Something else may unfold it as well, such as words that are typed above: the page stays where it is then.
  const isTapped = useRef(false);
  const { show } = useContext(PageScrollContext);
  useEffect(() => {
    const part = isTapped.current && expanded ? control.current : null;
    isTapped.current = false;
    return part ? show(part, { comesLate: true, below: UNFOLDED }) : undefined;
  }, [expanded, show]);
  const noteTap = () => {
    isTapped.current = !expanded;
  };
  return { control, noteTap };
}
