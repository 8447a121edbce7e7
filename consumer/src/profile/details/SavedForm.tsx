import { AnswerAlert, Button, Card, InlineAlert, Stack } from '@marevo/ui';
import type { ReactNode } from 'react';

interface SavedFormProps {
  label: string;
  /** Says that somebody else has changed the record meanwhile. */
  notice?: string;
  problem?: string;
  busy: boolean;
  /** The last save went well. */
  isSaved: boolean;
  disabled?: boolean;
  onSave: () => void;
  children: ReactNode;
}

/** Fields with one button that saves them, and what came of it. */
export const SavedForm = ({
  label,
  notice,
  problem,
  busy,
  isSaved,
  disabled = false,
  onSave,
  children,
}: SavedFormProps) => (
  <Card>
    <Stack gap={3}>
      {children}
      {notice && <InlineAlert tone="warning">{notice}</InlineAlert>}
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
      <Button loading={busy} disabled={busy || disabled} onPress={onSave}>
        {busy ? 'Saving…' : label}
      </Button>
      {isSaved && <AnswerAlert tone="success">Saved.</AnswerAlert>}
    </Stack>
  </Card>
);
