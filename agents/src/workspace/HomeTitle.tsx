/*
 * Draws a page title in the theme's text colour and marks it as a header for screen readers.
 */
import { Text, useTheme } from '@marevo/ui';
import { StyleSheet } from 'react-native';

export function HomeTitle({ title }: { title: string }) {
  return (
    <Text accessibilityRole="header" style={[styles.title, { color: useTheme().text }]}>
      {title}
    </Text>
  );
}

const styles = StyleSheet.create({ title: { fontSize: 25, lineHeight: 32, fontWeight: '800' } });
