import { ThemedText, useTheme } from '@marevo/ui';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { THEMES } from './address';
import type { GalleryPage } from './pages';

interface PageFrameProps {
  page: GalleryPage;
  theme: string;
  onTheme: (name: string) => void;
  onBack: () => void;
}

/** A page under its title and the choice of theme. */
export function PageFrame({ page, theme, onTheme, onBack }: PageFrameProps) {
  const { border } = useTheme();
  if (page.bare) return <page.Page />;
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Pressable accessibilityRole="link" onPress={onBack} style={styles.back}>
        <ThemedText variant="label" tone="muted">
          All pages
        </ThemedText>
      </Pressable>
      <ThemedText variant="title">{page.title}</ThemedText>
      <View accessibilityRole="radiogroup" accessibilityLabel="Theme" style={styles.themes}>
        {Object.keys(THEMES).map((name) => (
          <Pressable
            key={name}
            accessibilityRole="radio"
            aria-checked={name === theme}
            onPress={() => onTheme(name)}
            style={[styles.theme, { borderColor: border }]}
          >
            <ThemedText variant="label" tone={name === theme ? 'accent' : 'muted'}>
              {name.replace('Theme', '')}
            </ThemedText>
          </Pressable>
        ))}
      </View>
      <page.Page />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, paddingBottom: 48, gap: 20 },
  back: { minHeight: 44, justifyContent: 'center', alignSelf: 'flex-start' },
  themes: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  theme: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 12, borderWidth: 1, borderRadius: 22 },
});
