import { StyleSheet, View } from 'react-native';
import { PropertyVisual, type PropertyVisualProps } from '../../../catalogue/propertyVisuals/PropertyVisual';
import { Button } from '../../../controls/buttons/Button';
import { Icon } from '../../../controls/icons/Icon';
import type { IconName } from '../../../controls/icons/iconNames';
import { ThemedText } from '../../../controls/text/ThemedText';
import { Row } from '../../../layout/Row';
import { useTheme } from '../../../theme/ThemeProvider';

export interface ChoiceLook {
  icon: IconName;
  /** A picture in place of the icon. */
  visual?: Pick<PropertyVisualProps, 'visual' | 'width' | 'height'>;
  description: string;
}

interface ChoiceButtonProps {
  /** For screen readers, and shown if there is no other title. */
  name: string;
  title?: string;
  look: ChoiceLook;
  isChosen: boolean;
  onPress: () => void;
  testID: string;
}

/** What screen readers say of a choice. */
export const choiceName = (name: string, isChosen: boolean) => (isChosen ? `${name}, selected` : name);

/** One of several things that a business may be, with a picture and a sentence. */
export function ChoiceButton({ name, title = name, look, isChosen, onPress, testID }: ChoiceButtonProps) {
  const { text, onPrimaryAction } = useTheme();
  const color = isChosen ? onPrimaryAction : text;
  const { icon, visual, description } = look;
  return (
    <Button
      block
      size="lg"
      variant={isChosen ? 'primary' : 'secondary'}
      accessibilityLabel={choiceName(name, isChosen)}
      onPress={onPress}
      style={styles.button}
      testID={testID}
    >
      <Row style={styles.content}>
        {visual ? <PropertyVisual {...visual} fallback={icon} /> : <Icon name={icon} size={32} color={color} />}
        <View style={styles.words}>
          <ThemedText variant="subheading" style={{ color }}>
            {title}
          </ThemedText>
          <ThemedText variant="bodySmall" style={{ color }}>
            {description}
          </ThemedText>
        </View>
        <Icon name={isChosen ? 'check-circle' : 'square'} color={color} />
      </Row>
    </Button>
  );
}

const styles = StyleSheet.create({
  button: { paddingHorizontal: 16, paddingVertical: 12 },
  content: { flex: 1 },
  words: { flex: 1, gap: 2 },
});
