import { Button, Card, InlineAlert, IntoView, Stack, ThemedText } from '@marevo/ui';

interface QuestionProps {
  title: string;
  /** What follows from it. */
  text?: string;
  yes: string;
  no: string;
  variant?: 'primary' | 'danger';
  disabled?: boolean;
  busy: boolean;
  failure?: string;
  onYes: () => void;
  onNo: () => void;
}

/** Asks before something is done for good. Scrolls to itself, since the button that opened it may be far above. */
export const Question = ({ title, text, yes, no, variant, disabled, busy, failure, onYes, onNo }: QuestionProps) => (
  <IntoView>
    <Card>
      <Stack gap={3}>
        <ThemedText variant="subheading">{title}</ThemedText>
        {text && <ThemedText tone="muted">{text}</ThemedText>}
        {failure && <InlineAlert tone="alert">{failure}</InlineAlert>}
        <Button block variant={variant} disabled={disabled} loading={busy} onPress={onYes}>
          {yes}
        </Button>
        <Button block variant="secondary" disabled={busy} onPress={onNo}>
          {no}
        </Button>
      </Stack>
    </Card>
  </IntoView>
);
