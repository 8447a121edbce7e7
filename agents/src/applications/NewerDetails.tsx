/*
 * Warns that the application was changed elsewhere, names the fields that are new there and offers
 * two ways on. It settles nothing itself: the choice goes to onChoose as 'takeNewer' or
 * 'keepMine', and the form acts on it.
 */
import { Button, InlineAlert, Row, Stack } from '@marevo/ui';

interface NewerDetailsProps {
  names: string[];
  onChoose: (choice: 'takeNewer' | 'keepMine') => void;
}

/** The application was changed elsewhere while somebody was typing here. */
export function NewerDetails({ names, onChoose }: NewerDetailsProps) {
  return (
    <Stack gap={2}>
      <InlineAlert tone="warning" title="This application was changed elsewhere">
        {`New there: ${names.join(', ')}. Choose what to go on with.`}
      </InlineAlert>
      <Row gap={2} evenButtons>
        <Button variant="secondary" size="sm" onPress={() => onChoose('takeNewer')}>
          Use the newer details
        </Button>
        <Button variant="secondary" size="sm" onPress={() => onChoose('keepMine')}>
          Keep what I typed
        </Button>
      </Row>
    </Stack>
  );
}
