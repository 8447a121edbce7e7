import { Button, Row } from '@marevo/ui';
import type { SearchScope } from '../../records/WholesaleOffer';

const SCOPES = [
  ['local', 'My city'],
  ['all', 'All areas'],
] as const;

interface ScopeButtonsProps {
  scope: SearchScope;
  onChoose: (scope: SearchScope) => void;
}

/** Only shops in the buyer's own city, or all. */
export const ScopeButtons = ({ scope, onChoose }: ScopeButtonsProps) => (
  <Row gap={2}>
    {SCOPES.map(([value, label]) => (
      <Button
        key={value}
        size="sm"
        variant={value === scope ? 'primary' : 'secondary'}
        selected={value === scope}
        onPress={() => onChoose(value)}
      >
        {label}
      </Button>
    ))}
  </Row>
);
