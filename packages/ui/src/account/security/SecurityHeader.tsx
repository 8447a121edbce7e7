import { StyleSheet, View } from 'react-native';
import { Icon } from '../../controls/icons/Icon';
import { Pressable } from '../../controls/Pressable';
import { ThemedText } from '../../controls/text/ThemedText';
import { useHighlight } from '../../controls/useHighlight';
import { Row } from '../../layout/Row';
import { useTheme } from '../../theme/ThemeProvider';
import { TOKENS } from '../../theme/tokens';
import { useNavigation } from '../AccountNavProvider';

export function SecurityHeader({ onBack }: { onBack?: () => void }) {
  const { text } = useTheme();
  const { goBack } = useNavigation();
  const { focusRing, handlers } = useHighlight();
  return (
    <Row gap={2} align="flex-start">
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Back"
        onPress={onBack ?? goBack}
        hitSlop={10}
        {...handlers}
        style={[styles.back, focusRing]}
      >
        <Icon name="arrow-left" size={24} color={text} />
      </Pressable>
      <View style={styles.titles}>
        <ThemedText variant="title">Sign-in & security</ThemedText>
        <ThemedText tone="muted">Manage how you sign in and protect your account.</ThemedText>
      </View>
    </Row>
  );
}

const styles = StyleSheet.create({
  back: {
    width: TOKENS.touchTarget,
    height: TOKENS.touchTarget,
    // The arrow stands on the edge of the cards below, in line with the title.
    marginTop: -6,
    marginLeft: -10,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: TOKENS.radius.md,
  },
  titles: { flex: 1, gap: 2 },
});
