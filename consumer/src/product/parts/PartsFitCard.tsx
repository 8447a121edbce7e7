/*
 * Shows a seller's statements about a vehicle part and lets the buyer compare a marking on the old
 * part with them. `partDetail` turns the compatibility record into rows and advice, and the rows
 * that name a marking are handed on to `MarkingCheck`. That component holds the chosen row and the
 * typed text, and `compareMarking` picks the message from `RESULT`. Even equal markings give a
 * warning, because a match does not prove that the part fits.
 */
import { Button, Card, InlineAlert, Row, TextInput, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { askPartSeller } from '../../cart/line/partNotices';
import type { PartCompatibility } from '../../records/goods/partCompatibility';
import { compareMarking, type PartRow, partDetail } from '../../texts/partDetail';

/** What stands on the part itself. */
const CHECKABLE: readonly string[] = ['part_number', 'part_size', 'part_specification'];

/**
 * The keys are the answers of `compareMarking`. The messages are functions so that `askPartSeller`
 * runs when a message is shown: its wording depends on whether an agent is acting for the
 * customer, which can change after this module has loaded.
 */
const RESULT = {
  SAME: () => 'Same marking. This does not prove the part fits.',
  DIFFERENT: () => `Different marking. ${askPartSeller('Ask the seller before buying.')}`,
  CHECK: () => askPartSeller('Check with the seller.'),
};

/** The seller's facts about a vehicle part, to be compared with the old part. */
export function PartsFitCard({ compatibility }: { compatibility?: PartCompatibility | null }) {
  const { rows, missing, guidance } = partDetail(compatibility);
  // A model and a part number both appear as rows, but of these two the part number alone gets a
  // button in the check.
  const checkable = rows.filter(({ key }) => CHECKABLE.includes(key));
  // Closing unmounts `MarkingCheck`, so its choice and text are lost and the next opening starts
  // empty.
  const [open, setOpen] = useState(false);
  const start =
    rows.length > 0
      ? `Seller's details. Marevo has not checked that it fits.${missing ? ' Some details are missing.' : ''}`
      : 'The seller has not given enough part details.';
  return (
    <Card style={styles.card}>
      <ThemedText variant="subheading" accessibilityRole="header">
        Is this the right part?
      </ThemedText>
      {rows.length > 0 && (
        <View style={styles.rows}>
          {rows.map(({ key, label, value }) => (
            <View key={key} style={styles.row}>
              <ThemedText variant="caption" tone="muted">
                {label}
              </ThemedText>
              <ThemedText selectable>{value}</ThemedText>
            </View>
          ))}
        </View>
      )}
      <InlineAlert tone="warning">{`${start} ${guidance}`}</InlineAlert>
      {checkable.length > 0 && (
        <Button variant="secondary" expanded={open} onPress={() => setOpen(!open)}>
          {open ? 'Close check' : 'Check my old part'}
        </Button>
      )}
      {open && <MarkingCheck rows={checkable} />}
    </Card>
  );
}

function MarkingCheck({ rows }: { rows: readonly PartRow[] }) {
  const [chosen, setChosen] = useState('');
  const [typed, setTyped] = useState('');
  const row = rows.find(({ key }) => key === chosen);
  // Undefined until a row is chosen and something other than spaces is typed. Against 'ABC 123', '
  // abc   123 ' gives SAME and 'ABC-123' gives DIFFERENT.
  const result = row && typed.trim() !== '' ? RESULT[compareMarking(row.value, typed)]() : undefined;
  // The text goes with the old choice, or a typed part number would at once be compared with the
  // part size.
  const choose = (key: string) => {
    setChosen(key);
    setTyped('');
  };
  return (
    <>
      <Row gap={2} wrap>
        {rows.map(({ key, label }) => (
          <Button key={key} size="sm" variant={key === chosen ? 'primary' : 'secondary'} onPress={() => choose(key)}>
            {label}
          </Button>
        ))}
      </Row>
      {row && (
        <>
          <ThemedText>{`Seller: ${row.value}`}</ThemedText>
          <TextInput
            label="What is written on your old part?"
            autoCapitalize="none"
            autoCorrect={false}
            value={typed}
            onChangeText={setTyped}
          />
        </>
      )}
      {result && <InlineAlert tone="warning">{result}</InlineAlert>}
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  rows: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 12 },
  row: { flexBasis: '42%', flexGrow: 1, gap: 2 },
});
