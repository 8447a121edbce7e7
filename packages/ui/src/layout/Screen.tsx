import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ThemedText } from '../controls/text/ThemedText';
import { TOKENS } from '../theme/tokens';
import { BackLink } from './BackLink';

interface ScreenProps {
  title?: string;
  /** Shown under the title, never without it. */
  subtitle?: string;
  /** Beside the title while they fit, never without it. */
  actions?: ReactNode;
  /** A small control at the end of the title's line. The subtitle keeps the whole width. */
  meta?: ReactNode;
  back?: { label: string; onPress: () => void };
  /** The largest width of the content. */
  width?: keyof typeof TOKENS.width | 'full';
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** The frame of a page: the way back, the title block, then the content. */
export function Screen({ title, subtitle, actions, meta, back, width = 'page', children, style, testID }: ScreenProps) {
  const maxWidth = width === 'full' ? undefined : TOKENS.width[width];
  return (
    <View testID={testID} style={[styles.page, back && styles.withBack, { maxWidth }, style]}>
      {(back || title) && (
        <View style={styles.head}>
          {back && <BackLink label={back.label} onPress={back.onPress} />}
          {title && (
            <View style={styles.titleRow}>
              <View style={[styles.titles, !subtitle && styles.titleAlone]}>
                <View style={styles.titleLine}>
                  <ThemedText variant="title" maxFontSizeMultiplier={1.25} style={styles.title}>
                    {title}
                  </ThemedText>
                  {meta && <View style={styles.meta}>{meta}</View>}
                </View>
                {subtitle ? (
                  <ThemedText variant="bodySmall" tone="muted">
                    {subtitle}
                  </ThemedText>
                ) : null}
              </View>
              {actions && <View style={styles.actions}>{actions}</View>}
            </View>
          )}
        </View>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { width: '100%', alignSelf: 'center', gap: TOKENS.space[5] },
  // The way back is higher than its words, to be tapped easily. That leaves room enough above them, so the page begins
  // higher.
  withBack: { marginTop: -TOKENS.space[3] },
  head: { gap: TOKENS.space[1] },
  titleRow: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  titles: { flexGrow: 1, flexBasis: 220, maxWidth: '100%', gap: 2 },
  // So that a small action fits beside a short title.
  titleAlone: { flexBasis: 150 },
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1, minWidth: 0 },
  // The control is higher than the title, but must not make the page higher. It reaches up, not down over the subtitle.
  meta: { marginTop: -10, marginBottom: -2 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8, maxWidth: '100%' },
});
