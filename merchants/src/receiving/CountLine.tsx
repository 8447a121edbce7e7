/*
 * Shows one order line with its totals so far and, while it can be counted, the controls for
 * counting it. It holds no state: the current count comes in as check, and a press or a typed
 * character sends a complete replacement through onCheck, to be passed back in as the next check.
 * The mode of that check picks the controls, so the five inputs show in mode 'count' alone, and
 * the undo button needs a check of either mode. Nothing is saved from here.
 */
import { Button, countOf, Row, Stack, TextInput, ThemedText } from '@marevo/ui';
import { tradeUnitText } from '@marevo/ui/trade';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ReceivingLine } from '../records/GoodsReceiving';
import { GoodsPicture } from '../shared/GoodsPicture';
import { type CountName, countAllGood, countNone, type LineCheck } from './lineChecks';

interface CountLineProps {
  line: ReceivingLine;
  /**
   * Undefined while the user has counted nothing on this line, or has undone it.
   */
  check: LineCheck | undefined;
  /** The user may count, and the order still takes counts. */
  canCount: boolean;
  /**
   * Disables the buttons and makes the inputs read-only, but leaves the count in view.
   */
  isLocked: boolean;
  /**
   * Undefined as the check takes the count back. The component is wrapped in memo, so a function
   * that is new on each render would make each line render again.
   */
  onCheck: (lineId: string, check: LineCheck | undefined) => void;
}

/**
 * The inputs appear in this order, and the name is the key into check.counts. The type does not
 * demand that all names are present, so a new CountName gets an input only once it is added here.
 */
const FIELDS: [CountName, string][] = [
  ['accepted', 'Good goods'],
  ['damaged', 'Damaged'],
  ['rejected', 'Wrong / rejected'],
  ['missing', 'Missing — not coming'],
  ['excess', 'Extra goods'],
];

/** One product of the order: what came of it so far, and the count of what came now. */
export const CountLine = memo(({ line, check, canCount, isLocked, onCheck }: CountLineProps) => {
  // A null or 1 in pieces hides the text about items in each unit, as it would add nothing.
  const { line_id, outstanding, units_per_trade_unit: pieces, stock_listing_note } = line;
  // Totals of earlier saved counts, not of the check in progress: 1 damaged, 0 rejected and 2
  // missing give 3.
  const problems = line.damaged + line.rejected + line.missing;
  // The label then shows check.expected instead of outstanding. If 10 were checked and a later
  // read says 7 are outstanding, the button still says 10, which is what the user confirmed.
  const isAllGood = check?.mode === 'all';
  // Called without an argument it undoes the check. Typing spreads the old check, so expected
  // stays at the number from when the count began.
  const set = (next?: LineCheck) => onCheck(line_id, next);
  return (
    <Stack gap={3}>
      <Row align="flex-start">
        <GoodsPicture uri={line.photo_url} size={56} />
        <View style={styles.words}>
          <ThemedText variant="subheading">{line.product_name}</ThemedText>
          <ThemedText>{`${outstanding} ${tradeUnitText(line.trade_unit, 'units')} still to check`}</ThemedText>
          {pieces != null && pieces > 1 && (
            <ThemedText variant="bodySmall" tone="muted">{`${pieces} items in each`}</ThemedText>
          )}
          <ThemedText variant="bodySmall" tone="muted">
            {`${line.accepted} good · ${problems} damaged, wrong or missing · ${countOf(line.base_units_posted, 'item')} added to stock`}
          </ThemedText>
          {stock_listing_note && <ThemedText variant="bodySmall">{stock_listing_note}</ThemedText>}
        </View>
      </Row>
      {canCount && outstanding > 0 && (
        <Stack gap={2}>
          <Button
            block
            variant={isAllGood ? 'primary' : 'secondary'}
            selected={isAllGood}
            disabled={isLocked}
            onPress={() => set(countAllGood(line))}
          >
            {isAllGood ? `✓ All ${check.expected} good` : `All ${outstanding} good`}
          </Button>
          {check?.mode !== 'count' && (
            <Button block variant="secondary" disabled={isLocked} onPress={() => set(countNone(line))}>
              Count differently / problem
            </Button>
          )}
          {check?.mode === 'count' && (
            <>
              <View style={styles.fields}>
                {FIELDS.map(([name, label]) => (
                  <View key={name} style={styles.field}>
                    <TextInput
                      label={label}
                      inputMode="numeric"
                      editable={!isLocked}
                      value={check.counts[name]}
                      onChangeText={(text) => set({ ...check, counts: { ...check.counts, [name]: text } })}
                    />
                  </View>
                ))}
              </View>
              <ThemedText variant="bodySmall" tone="muted">
                Goods still on the way are not missing. Leave them uncounted.
              </ThemedText>
            </>
          )}
          {check && (
            <Button block variant="secondary" icon="undo" disabled={isLocked} onPress={() => set()}>
              Undo check
            </Button>
          )}
        </Stack>
      )}
    </Stack>
  );
});

/**
 * Two fields of 45% and the gap share a row; the fifth is left alone and grows to the full width.
 */
const styles = StyleSheet.create({
  words: { flex: 1, gap: 2 },
  fields: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  field: { flexGrow: 1, flexBasis: '45%' },
});
