import { Button } from '../../controls/buttons/Button';

export function TryAgain({ loading, onPress }: { loading: boolean; onPress: () => void }) {
  return (
    <Button variant="secondary" icon="refresh" loading={loading} onPress={onPress}>
      Try again
    </Button>
  );
}
