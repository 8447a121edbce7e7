import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Button } from '../controls/buttons/Button';
import { Pressable } from '../controls/Pressable';
import { ThemedText } from '../controls/text/ThemedText';
import { useHighlight } from '../controls/useHighlight';
import { Stack } from '../layout/Stack';
import { useTheme } from '../theme/ThemeProvider';
import { TOKENS } from '../theme/tokens';
import { TRADE_UNIT_IMAGES } from './tradeUnitImages';
import { TRADE_UNITS, type TradeUnit, unitLabel } from './tradeUnits';

interface TradeUnitPickerProps {
  /** Empty for goods that are sold one by one, as they stand in the stock. */
  value: string;
  onChange: (unit: TradeUnit | '') => void;
  disabled?: boolean;
  testID?: string;
}

/** Shown before the seller asks for more. */
const USUAL: readonly TradeUnit[] = ['BOX', 'CARTON', 'SACK', 'CRATE', 'DOZEN', 'KG', 'LITRE'];

/** Asks a seller in which unit goods are sold. The pictures show it to sellers who can't read the words. */
export function TradeUnitPicker({
  value,
  onChange,
  disabled = false,
  testID = 'trade-unit-picker',
}: TradeUnitPickerProps) {
  const current = value.toUpperCase();
  /**
   * The unit that was chosen when the seller opened the other units. It stays among the usual ones until these close,
   * so that no tile changes its place.
   */
  const [openedAt, setOpenedAt] = useState<string>();
  const showsAll = openedAt !== undefined;
  const isUsual = (unit: TradeUnit) => unit === (openedAt ?? current) || USUAL.includes(unit);
  const tiles = (units: TradeUnit[]) => (
    <View style={styles.units}>
      {units.map((unit) => (
        <UnitTile
          key={unit}
          unit={unit}
          isCurrent={unit === current}
          disabled={disabled}
          onPress={() => onChange(unit)}
          testID={`${testID}-${unit}`}
        />
      ))}
    </View>
  );
  return (
    <Stack gap={3} testID={testID}>
      <ThemedText tone="muted">How do you sell it?</ThemedText>
      <Button
        variant={current ? 'secondary' : 'primary'}
        selected={!current}
        disabled={disabled}
        onPress={() => onChange('')}
      >
        One stock item
      </Button>
      {tiles(TRADE_UNITS.filter(isUsual))}
      <Button
        block
        variant="secondary"
        disabled={disabled}
        expanded={showsAll}
        onPress={() => setOpenedAt(showsAll ? undefined : current)}
      >
        {showsAll ? 'Show fewer choices' : 'More ways to sell'}
      </Button>
      {showsAll && tiles(TRADE_UNITS.filter((unit) => !isUsual(unit)))}
    </Stack>
  );
}

interface UnitTileProps {
  unit: TradeUnit;
  isCurrent: boolean;
  disabled: boolean;
  onPress: () => void;
  testID: string;
}

function UnitTile({ unit, isCurrent, disabled, onPress, testID }: UnitTileProps) {
  const { primaryAction, border, elevated } = useTheme();
  const { focusRing, handlers } = useHighlight();
  const word = unitLabel(unit);
  const label = unit === 'KG' ? word : word.charAt(0).toUpperCase() + word.slice(1);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-selected={isCurrent}
      aria-disabled={disabled}
      disabled={disabled}
      testID={testID}
      onPress={onPress}
      {...handlers}
      style={({ pressed }) => [
        styles.tile,
        { backgroundColor: elevated, borderColor: isCurrent ? primaryAction : border },
        isCurrent && styles.current,
        (pressed || disabled) && styles.pale,
        focusRing,
      ]}
    >
      <Image source={{ uri: TRADE_UNIT_IMAGES[unit] }} resizeMode="contain" accessible={false} style={styles.picture} />
      <ThemedText variant="bodySmall" style={styles.name}>
        {label}
      </ThemedText>
      {isCurrent && (
        <ThemedText variant="caption" style={styles.note}>
          Selected
        </ThemedText>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // The two gaps share what three tiles of 30% leave of a row.
  units: { flexDirection: 'row', flexWrap: 'wrap', columnGap: '4.9%', rowGap: TOKENS.space[3] },
  // The border is taken from the padding, so that the thicker one of the chosen tile moves nothing.
  tile: { width: '30%', minWidth: 82, borderWidth: 1, borderRadius: TOKENS.radius.md, padding: TOKENS.space[2] },
  current: { borderWidth: 3, padding: TOKENS.space[2] - 2 },
  pale: { opacity: 0.5 },
  picture: { width: '100%', height: 76 },
  name: { fontWeight: '700', textAlign: 'center' },
  note: { textAlign: 'center' },
});
