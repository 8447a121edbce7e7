import { Button, useBackCloses } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';

interface BackToListProps {
  label: string;
  disabled?: boolean;
  onBack: () => void;
}

/** Above what was opened from a list and stands in its place. The phone's own way back leads there, too. */
export function BackToList({ label, disabled = false, onBack }: BackToListProps) {
  useBackCloses(useIsFocused() && !disabled && onBack);
  return (
    <Button block variant="secondary" icon="arrow-left" disabled={disabled} onPress={onBack}>
      {label}
    </Button>
  );
}
