import { Button, Row } from '@marevo/ui';
import type { ComponentProps } from 'react';
import type { SearchScope } from '../../records/WholesaleOffer';

const SCOPES: readonly SearchScope[] = ['local', 'all'];

interface ScopeButtonsProps {
  scope: SearchScope;
  onChoose: (scope: SearchScope) => void;
  /** The buyer's own city, if it is known. */
  city?: string | null;
  role?: ComponentProps<typeof Button>['role'];
}

/** Only shops in the buyer's own city, or all. */
export const ScopeButtons = ({ scope, onChoose, city, role }: ScopeButtonsProps) => (
  <Row gap={2}>
    {SCOPES.map((value) => (
      <Button
        key={value}
        size="sm"
        role={role}
        variant={value === scope ? 'primary' : 'secondary'}
        selected={value === scope}
        onPress={() => onChoose(value)}
      >
        {value === 'all' ? 'All areas' : city ? `In ${city}` : 'My city'}
      </Button>
    ))}
  </Row>
);
