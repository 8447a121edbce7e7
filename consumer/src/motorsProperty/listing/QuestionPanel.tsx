import { Button, Grid, Stack, TextInput, ThemedText } from '@marevo/ui';
import type { ListingWrites } from './useListingWrites';

interface QuestionPanelProps {
  writes: ListingWrites;
  /** Where to keep the talk and the payment. */
  intro: string;
  /** Ready questions: what stands on the button, and what it puts into the field. */
  choices: readonly { label: string; text: string }[];
  text: string;
  onChange: (text: string) => void;
}

/** Asks the seller, which opens the conversation. */
export function QuestionPanel({ writes, intro, choices, text, onChange }: QuestionPanelProps) {
  const { ask, canBuy, work } = writes;
  const hasLongLabels = choices.some(({ label }) => label.length > 20);
  return (
    <Stack gap={3}>
      <ThemedText>{intro}</ThemedText>
      <Grid minColumnWidth={hasLongLabels ? 300 : 150} gap={2}>
        {choices.map((choice) => (
          <Button key={choice.label} block variant="secondary" disabled={!canBuy} onPress={() => onChange(choice.text)}>
            {choice.label}
          </Button>
        ))}
      </Grid>
      <TextInput label="Your question" multiline value={text} onChangeText={onChange} editable={!work.busy} />
      <Button
        block
        disabled={!canBuy || text.trim() === ''}
        loading={work.running === 'question'}
        onPress={() => ask(text, () => onChange(''))}
      >
        Send question
      </Button>
    </Stack>
  );
}
