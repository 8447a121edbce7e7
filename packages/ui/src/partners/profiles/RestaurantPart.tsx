import type { ReactNode } from 'react';
import { Button } from '../../controls/buttons/Button';
import { Card } from '../../controls/cards/Card';
import { ThemedText } from '../../controls/text/ThemedText';
import { Stack } from '../../layout/Stack';
import { SaveOutcome } from '../fields/SaveOutcome';
import { SaveRow } from './SaveRow';
import type { SaveState } from './useSave';

interface RestaurantPartProps {
  title: string;
  /** On the buttons that open and save the part. */
  editLabel: string;
  saveLabel: string;
  /** The part as it is now. */
  shown: ReactNode;
  isEdited: boolean;
  /** Another part is being edited. */
  isLocked: boolean;
  save: SaveState;
  onEdit: () => void;
  onCancel: () => void;
  /** The fields. */
  children: ReactNode;
}

/** One part of a restaurant's profile, which is changed by itself. */
export function RestaurantPart({
  title,
  editLabel,
  saveLabel,
  shown,
  isEdited,
  isLocked,
  save,
  onEdit,
  onCancel,
  children,
}: RestaurantPartProps) {
  return (
    <Card>
      <Stack>
        <ThemedText variant="heading">{title}</ThemedText>
        {shown}
        {isEdited ? (
          <>
            {children}
            <SaveRow save={save} label={saveLabel} />
            <Button block variant="secondary" disabled={save.busy} onPress={onCancel}>
              Cancel
            </Button>
          </>
        ) : (
          <>
            <SaveOutcome isSaved={save.saved} />
            <Button variant="secondary" disabled={save.busy || isLocked} onPress={onEdit}>
              {editLabel}
            </Button>
          </>
        )}
      </Stack>
    </Card>
  );
}
