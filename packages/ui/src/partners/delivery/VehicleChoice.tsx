import { StyleSheet, View } from 'react-native';
import { Icon } from '../../controls/icons/Icon';
import type { SelectOption } from '../../controls/inputs/selectOption';
import { Pressable } from '../../controls/Pressable';
import { ThemedText } from '../../controls/text/ThemedText';
import { useHighlight } from '../../controls/useHighlight';
import { Stack } from '../../layout/Stack';
import { useTheme } from '../../theme/ThemeProvider';
import { TOKENS } from '../../theme/tokens';
import { DeliveryVehicleGlyph } from './DeliveryVehicleGlyph';

interface VehicleChoiceProps {
  types: readonly SelectOption[];
  value: string;
  onChange: (type: string) => void;
  profileEdit: boolean;
  /** The type that was approved. The rider can't change it here. */
  locked?: string | null;
  testID: string;
}

/** The vehicle types as cards with a drawing. */
export function VehicleChoice({ types, value, onChange, profileEdit, locked, testID }: VehicleChoiceProps) {
  const title = profileEdit ? 'Vehicle type' : 'What do you drive?';
  return (
    <Stack gap={2}>
      <ThemedText variant="label">{title}</ThemedText>
      {profileEdit && (
        <ThemedText variant="bodySmall" tone="muted">
          Changing these details does not change the vehicle approved for deliveries. Ask your Partner Officer to
          confirm a different vehicle.
        </ThemedText>
      )}
      {locked ? (
        <ThemedText>{types.find((type) => type.value === locked)?.label ?? 'Vehicle not confirmed'}</ThemedText>
      ) : (
        <View role="radiogroup" accessibilityLabel={title} style={styles.cards} testID={testID}>
          {types.map((type) => (
            <VehicleCard
              key={type.value}
              type={type}
              isChosen={type.value === value}
              onPress={() => type.value !== value && onChange(type.value)}
              testID={`${testID}-${type.value}`}
            />
          ))}
        </View>
      )}
    </Stack>
  );
}

interface VehicleCardProps {
  type: SelectOption;
  isChosen: boolean;
  onPress: () => void;
  testID: string;
}

function VehicleCard({ type: { value, label }, isChosen, onPress, testID }: VehicleCardProps) {
  const { text, border, elevated } = useTheme();
  const { focusRing, handlers } = useHighlight();
  const look = { backgroundColor: elevated, borderWidth: isChosen ? 2 : 1, borderColor: isChosen ? text : border };
  return (
    <Pressable
      accessibilityRole="radio"
      accessibilityLabel={label}
      aria-checked={isChosen}
      onPress={onPress}
      {...handlers}
      testID={testID}
      style={[styles.card, look, focusRing]}
    >
      <DeliveryVehicleGlyph vehicle={value} />
      <ThemedText style={styles.label}>{label}</ThemedText>
      <Icon name={isChosen ? 'check-circle' : 'square'} size={24} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  cards: { gap: TOKENS.space[2] },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: TOKENS.space[3],
    minHeight: 68,
    paddingVertical: TOKENS.space[2],
    paddingHorizontal: TOKENS.space[3],
    borderRadius: TOKENS.radius.md,
  },
  label: { flex: 1, fontWeight: '600' },
});
