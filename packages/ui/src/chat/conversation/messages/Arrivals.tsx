import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { View, type ViewProps } from 'react-native';

/** A row that is drawn later than this, such as one that the user scrolls back to, is not read out again. */
const SPOKEN_WITHIN_MS = 5000;

const NONE: readonly string[] = [];
const ArrivalsContext = createContext(NONE);

interface ArrivalsProps {
  /** The ids of all that the other side has written, oldest first. Undefined until the conversation has been read. */
  theirs: readonly string[] | undefined;
  children: ReactNode;
}

/** Has a screen reader say what the other side writes while the conversation is open. */
export function Arrivals({ theirs, children }: ArrivalsProps) {
  const newest = theirs && (theirs.at(-1) ?? '');
  const [seen, setSeen] = useState(newest);
  const [arrived, setArrived] = useState(NONE);
  if (theirs && newest !== seen) {
    setSeen(newest);
    // Older messages that are read later stand before the last one seen, and are no news.
    if (seen === '') setArrived(theirs.slice(-1));
    else if (seen && theirs.includes(seen)) setArrived(theirs.slice(theirs.indexOf(seen) + 1));
  }
  useEffect(() => {
    if (arrived === NONE) return;
    const timer = setTimeout(() => setArrived(NONE), SPOKEN_WITHIN_MS);
    return () => clearTimeout(timer);
  }, [arrived]);
  return <ArrivalsContext value={arrived}>{children}</ArrivalsContext>;
}

/**
 * The part of a message that a screen reader says when it arrives. Nothing else of the message is drawn again for that.
 */
export function SpokenOnArrival({ id, ...view }: ViewProps & { id: string }) {
  const isNew = useContext(ArrivalsContext).includes(id);
  // Android would drop a view that draws nothing.
  return <View collapsable={false} accessibilityLiveRegion={isNew ? 'polite' : 'none'} {...view} />;
}
