import { appendChatReply, Button, Grid, Stack, TextInput, ThemedText } from '@marevo/ui';
import { useCustomerForm } from '../../shared/useCustomerForm';
import type { ListingWrites } from './useListingWrites';

interface QuestionPanelProps {
  writes: ListingWrites;
  /** Asks the buyer to keep the talk and the payment on Marevo. */
  intro: string;
  /** Ready questions: the text of the button, and what a tap adds to the typed question. */
  choices: readonly { label: string; text: string }[];
}

/** Asks the seller, which opens the conversation. */
export function QuestionPanel({ writes, intro, choices }: QuestionPanelProps) {
  const { listingId, ask, canBuy, work } = writes;
  const form = useCustomerForm(`question ${listingId}`, { text: '' });
  const { text } = form.values;
  const onChange = (typed: string) => form.change({ text: typed });
  const hasLongLabels = choices.some(({ label }) => label.length > 20);
  return (
    <Stack gap={3}>
      <ThemedText>{intro}</ThemedText>
      <Grid minColumnWidth={hasLongLabels ? 300 : 150} gap={2}>
        {choices.map((choice) => (
          <Button
            key={choice.label}
            block
            variant="secondary"
            disabled={!canBuy}
            onPress={() => onChange(appendChatReply(text, choice.text).text)}
          >
            {choice.label}
          </Button>
        ))}
      </Grid>
      <TextInput label="Your question" multiline value={text} onChangeText={onChange} editable={!work.busy} />
      <Button
        block
        disabled={!canBuy || text.trim() === ''}
        loading={work.running === 'question'}
        onPress={() => ask(text, form)}
      >
        Send question
      </Button>
    </Stack>
  );
}
