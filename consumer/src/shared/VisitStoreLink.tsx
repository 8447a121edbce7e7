import { Icon, Pressable, ThemedText, TOKENS, useTheme } from '@marevo/ui';
import { useHighlight } from '@marevo/ui/useHighlight';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import type { ConsumerNavigation } from '../navigation/ConsumerScreen';

interface VisitStoreLinkProps {
  merchantId: string | null | undefined;
  merchantName?: string | null;
  label?: string;
  testID?: string;
}

/** Opens a merchant's store. Without a merchant there is no link. */
export function VisitStoreLink({ merchantId, merchantName, label = 'Visit store', testID }: VisitStoreLinkProps) {
  const { text } = useTheme();
  const { focusRing, handlers } = useHighlight();
  const navigation = useNavigation<ConsumerNavigation>();
  const id = typeof merchantId === 'string' ? merchantId.trim() : '';
  if (!id) return null;
  return (
    <Pressable
      testID={testID ?? `visit-store-${id}`}
      accessibilityRole="link"
      accessibilityLabel={merchantName ? `Visit ${merchantName}'s store` : 'Visit the store'}
      onPress={() => navigation.push('Store', { merchantId: id })}
      {...handlers}
      style={({ pressed }) => [styles.link, focusRing, pressed && styles.pressed]}
    >
      <Icon name="store" size={18} color={text} />
      <ThemedText style={styles.label}>{label}</ThemedText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    minHeight: TOKENS.touchTarget,
    flexDirection: 'row',
    alignItems: 'center',
    gap: TOKENS.space[2],
  },
  pressed: { opacity: 0.75 },
  label: { flexShrink: 1, fontWeight: '700', textDecorationLine: 'underline' },
});
