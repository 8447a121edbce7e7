import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { Pressable } from '../../controls/Pressable';
import { ThemedText } from '../../controls/text/ThemedText';
import { useHighlight } from '../../controls/useHighlight';
import { useTheme } from '../../theme/ThemeProvider';
import { tintForeground } from '../../theme/tints';

interface TextLinkProps {
  children: string;
  /** The size of the text that it stands in. */
  variant?: ComponentProps<typeof ThemedText>['variant'];
  onPress: () => void;
  testID?: string;
}

export function TextLink({ children, variant, onPress, testID }: TextLinkProps) {
  const theme = useTheme();
  const { focusRing, handlers } = useHighlight();
  return (
    <Pressable
      testID={testID}
      accessibilityRole="link"
      hitSlop={10}
      onPress={onPress}
      {...handlers}
      style={[styles.link, focusRing]}
    >
      <ThemedText variant={variant} style={[styles.text, { color: tintForeground(theme.chrome, theme) }]}>
        {children}
      </ThemedText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: { minHeight: 24, justifyContent: 'center', alignSelf: 'center' },
  text: { fontWeight: '600', textAlign: 'center', textDecorationLine: 'underline' },
});
