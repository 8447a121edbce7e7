import { Button } from '../../controls/buttons/Button';
import { ThemedText } from '../../controls/text/ThemedText';
import { Stack } from '../../layout/Stack';

interface OwnershipChoiceProps {
  running: string | undefined;
  onChoose: (ownershipType: 'INDIVIDUAL' | 'BUSINESS') => void;
}

/** Starts the application of a business. */
export const OwnershipChoice = ({ running, onChoose }: OwnershipChoiceProps) => (
  <Stack gap={3} testID="choose-ownership">
    <ThemedText variant="heading">Who owns the business?</ThemedText>
    <Button
      block
      size="lg"
      icon="profile"
      disabled={running !== undefined}
      onPress={() => onChoose('INDIVIDUAL')}
      testID="apply-individual"
    >
      I own it
    </Button>
    <Button
      block
      size="lg"
      icon="building"
      disabled={running !== undefined}
      onPress={() => onChoose('BUSINESS')}
      testID="apply-business"
    >
      A registered company
    </Button>
  </Stack>
);
