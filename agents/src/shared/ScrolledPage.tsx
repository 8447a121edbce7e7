import { KeyboardFrame, PageScroll, TOKENS } from '@marevo/ui';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

interface ScrolledPageProps {
  margin?: number;
  /** Room below the content, for a button that floats over it. */
  bottomInset?: number;
  children: ReactNode;
}

/** The frame of a screen that scrolls. */
export const ScrolledPage = ({ margin = TOKENS.space[4], bottomInset = 0, children }: ScrolledPageProps) => (
  <KeyboardFrame>
    <PageScroll
      covered={bottomInset}
      contentContainerStyle={[styles.page, { padding: margin, paddingBottom: TOKENS.space[5] + bottomInset }]}
    >
      {children}
    </PageScroll>
  </KeyboardFrame>
);

const styles = StyleSheet.create({
  page: {
    width: '100%',
    maxWidth: 680,
    alignSelf: 'center',
    gap: TOKENS.space[4],
  },
});
