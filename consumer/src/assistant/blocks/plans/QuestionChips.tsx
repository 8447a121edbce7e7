import { Button, Row, Stack, ThemedText } from '@marevo/ui';
import { textOf, textsOf } from '../../../records/assistant/blockFields';
import type { BlockProps } from '../BlockContext';

/** A question with ready answers. */
export const QuestionChips = ({ block, ctx }: BlockProps) => (
  <Stack gap={2} testID="block-question-chips">
    <ThemedText>{textOf(block.question)}</ThemedText>
    <Row gap={2} wrap>
      {textsOf(block.chips).map((answer) => (
        <Button key={answer} variant="secondary" disabled={ctx.busy} onPress={() => ctx.sendText(answer)}>
          {answer}
        </Button>
      ))}
    </Row>
  </Stack>
);
