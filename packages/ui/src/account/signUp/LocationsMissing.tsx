import { Button } from '../../controls/buttons/Button';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { Stack } from '../../layout/Stack';

interface LocationsMissingProps {
  text: string;
  onReload: () => void;
  disabled: boolean;
  testID?: string;
  retryID: string;
}

/** Says that there is no place to choose, and offers to load the places again. */
export function LocationsMissing({ text, onReload, disabled, testID, retryID }: LocationsMissingProps) {
  return (
    <Stack gap={2}>
      <InlineAlert tone="alert" testID={testID}>
        {text}
      </InlineAlert>
      <Button variant="secondary" icon="refresh" block disabled={disabled} onPress={onReload} testID={retryID}>
        Try again
      </Button>
    </Stack>
  );
}
