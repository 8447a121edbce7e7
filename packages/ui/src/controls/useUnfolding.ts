import { useContext, useEffect, useRef } from 'react';
import type { View } from 'react-native';
import { PageScrollContext } from '../surroundings/PageScrollContext';

/** How much comes into view: the control, and 200 points of what it unfolds. */
const REACH = 250;

/**
 * Shows what a control has unfolded below itself. Near the page's lower edge, the user would otherwise see only its new
 * label.
 */
export function useUnfolding(expanded = false) {
  const control = useRef<View>(null);
  // Something else may unfold it as well, such as words that are typed above: the page stays where it is then.
  const isTapped = useRef(false);
  const { show } = useContext(PageScrollContext);
  useEffect(() => {
    const part = isTapped.current && expanded ? control.current : null;
    isTapped.current = false;
    return part ? show(part, { comesLate: true, reach: REACH }) : undefined;
  }, [expanded, show]);
  const noteTap = () => {
    isTapped.current = !expanded;
  };
  return { control, noteTap };
}
