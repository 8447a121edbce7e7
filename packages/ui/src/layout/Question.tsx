import { Fragment } from 'react';
import { Button } from '../controls/buttons/Button';
import { Card } from '../controls/cards/Card';
import { ThemedText } from '../controls/text/ThemedText';
import { AnswerAlert } from './AnswerAlert';
import { IntoView } from './IntoView';
import { Stack } from './Stack';

interface QuestionProps {
  title: string;
  /** What follows from a "yes". */
  text?: string;
  yes: string;
  no: string;
  variant?: 'primary' | 'secondary' | 'danger';
  disabled?: boolean;
  busy: boolean;
  failure?: string;
  /** The question stands in a card already. */
  plain?: boolean;
  /** The identifier of the button that agrees. */
  testID?: string;
  onYes: () => void;
  onNo: () => void;
}

/** Asks before something is done for good. Scrolls to itself, since the button that opened it may be far above. */
export function Question({ title, text, yes, no, busy, failure, plain, onYes, onNo, ...agree }: QuestionProps) {
  const Frame = plain ? Fragment : Card;
  return (
    <IntoView>
      <Frame>
        <Stack gap={3}>
          {/* Read out, since the question takes the place of the button that was tapped: a user who can't see it
              would believe that it is done. */}
          <ThemedText variant="subheading" accessibilityLiveRegion="polite">
            {title}
          </ThemedText>
          {text && <ThemedText tone="muted">{text}</ThemedText>}
          {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
          <Button block {...agree} loading={busy} onPress={onYes}>
            {yes}
          </Button>
          <Button block variant="secondary" disabled={busy} onPress={onNo}>
            {no}
          </Button>
        </Stack>
      </Frame>
    </IntoView>
  );
}
