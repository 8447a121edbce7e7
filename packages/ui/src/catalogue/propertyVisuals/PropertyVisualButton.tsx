import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '../../controls/buttons/Button';
import { Text } from '../../controls/text/Text';
import { useTheme } from '../../theme/ThemeProvider';
import { PropertyVisual, type PropertyVisualProps } from './PropertyVisual';

interface PropertyVisualButtonProps
  extends Omit<ComponentProps<typeof Button>, 'children' | 'accessibilityLabel' | 'about'>,
    Pick<PropertyVisualProps, 'visual' | 'fallback'> {
  label: string;
  pictureWidth?: number;
  pictureHeight?: number;
}

/** A button with a picture of property in front of its words. */
export function PropertyVisualButton({
  visual,
  label,
  fallback,
  pictureWidth = 72,
  pictureHeight = 58,
  variant = 'primary',
  ...button
}: PropertyVisualButtonProps) {
  const { text, onAlert, onPrimaryAction } = useTheme();
  const color = { primary: onPrimaryAction, secondary: text, danger: onAlert }[variant];
  return (
    <Button {...button} variant={variant} accessibilityLabel={label}>
      <PropertyVisual visual={visual} width={pictureWidth} height={pictureHeight} fallback={fallback} />
      <Text style={[styles.label, { color }]}>{label}</Text>
    </Button>
  );
}

const styles = StyleSheet.create({ label: { flexShrink: 1, fontSize: 17, fontWeight: '700' } });
