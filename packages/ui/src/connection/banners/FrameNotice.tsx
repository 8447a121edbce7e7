import { type ComponentProps, createContext } from 'react';
import { StyleSheet } from 'react-native';
import { InlineAlert } from '../../controls/cards/InlineAlert';

interface FrameNoticeProps extends Omit<ComponentProps<typeof InlineAlert>, 'style'> {
  /** Room below it, such as for a floating button, which keeps its place. */
  below?: number;
}

/**
 * What the frame of a page has to say, such as that the connection is gone. It stands below the page and above the tabs:
 * it comes by itself, and must not push away what somebody is about to tap.
 */
export const FrameNotice = ({ below, ...notice }: FrameNoticeProps) => (
  <InlineAlert {...notice} style={[styles.bar, { marginBottom: below }]} />
);

/** What an outer frame has to say. The `OfflineBanner` inside that frame shows it in its own place. */
export const OuterNoticeContext = createContext<string | undefined>(undefined);

// From edge to edge, so that the page keeps most of the room.
const styles = StyleSheet.create({ bar: { borderRadius: 0, borderWidth: 0, borderTopWidth: 1 } });
