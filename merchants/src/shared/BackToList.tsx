import { Button, useBackCloses } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';

interface BackToListProps {
  label: string;
  disabled?: boolean;
  onBack: () => void;
}

/** Stands above what was opened from a list and has taken its place. The phone's Back leads to the list, too. */
export function BackToList({ label, disabled = false, onBack }: BackToListProps) {
  useBackCloses(useIsFocused() && !disabled && onBack);
  return (
    <Button block variant="secondary" icon="arrow-left" disabled={disabled} onPress={onBack}>
      {label}
    </Button>
  );
}
