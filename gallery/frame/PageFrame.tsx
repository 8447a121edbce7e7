/*
 * Frames a gallery page with a link back, its title and a row of theme choices. It holds no state:
 * the chosen theme comes in as a name, and a tap only reports the new name to the parent.
 */
import { Pressable, ScreenContainer, Stack, ThemedText, useTheme } from '@marevo/ui';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { THEMES } from './address';

interface PageFrameProps {
  /**
   * Room and page with a slash between them; the title shows the second part, so "forms/Field"
   * gives "Field".
   */
  name: string;
  /**
   * A key of `THEMES`. With a name that is no key there, no choice is marked as checked.
   */
  theme: string;
  onTheme: (name: string) => void;
  onBack: () => void;
  children: ReactNode;
}

/** A page under its title and the choice of theme. */
export function PageFrame({ name, theme, onTheme, onBack, children }: PageFrameProps) {
  const { border } = useTheme();
  return (
    <ScreenContainer>
      <Stack gap={5}>
        <Pressable accessibilityRole="link" onPress={onBack} style={styles.back}>
          <ThemedText variant="label" tone="muted">
            All pages
          </ThemedText>
        </Pressable>
        <ThemedText variant="title">{name.split('/')[1]}</ThemedText>
        <View accessibilityRole="radiogroup" accessibilityLabel="Theme" style={styles.themes}>
          {Object.keys(THEMES).map((option) => (
            <Pressable
              key={option}
              accessibilityRole="radio"
              aria-checked={option === theme}
              onPress={() => onTheme(option)}
              style={[styles.theme, { borderColor: border }]}
            >
              <ThemedText variant="label" tone={option === theme ? 'accent' : 'muted'}>
                {option.replace('Theme', '')}
              </ThemedText>
            </Pressable>
          ))}
        </View>
        {children}
      </Stack>
    </ScreenContainer>
  );
}

/**
 * The height of 44 keeps the links easy to tap; the radius of 22 is half of it, which makes the
 * ends of a theme button round.
 */
const styles = StyleSheet.create({
  back: { minHeight: 44, justifyContent: 'center', alignSelf: 'flex-start' },
  themes: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  theme: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 12, borderWidth: 1, borderRadius: 22 },
});
