import { Badge } from '../../controls/cards/Badge';

export function VerifiedBadge({ testID }: { testID?: string }) {
  return (
    <Badge tone="healthy" icon="check-circle" testID={testID}>
      Verified
    </Badge>
  );
}
