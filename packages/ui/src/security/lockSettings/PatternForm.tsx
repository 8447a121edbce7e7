import { useState } from 'react';
import { Button } from '../../controls/buttons/Button';
import { Row } from '../../layout/Row';
import { PatternGrid, patternSecret } from '../stepUp/PatternGrid';
import { SHORTEST_PATTERN } from '../stepUp/secretRules';

interface PatternFormProps {
  busy: boolean;
  onSave: (secret: string) => void;
}

/** A new pattern. */
export function PatternForm({ busy, onSave }: PatternFormProps) {
  const [dots, setDots] = useState<string[]>([]);
  return (
    <>
      <PatternGrid value={dots} onChange={setDots} />
      <Row wrap>
        <Button variant="secondary" disabled={busy} onPress={() => setDots([])}>
          Clear
        </Button>
        <Button
          disabled={dots.length < SHORTEST_PATTERN}
          loading={busy}
          onPress={() => onSave(patternSecret(dots))}
          testID="security-save-pattern"
        >
          Save pattern
        </Button>
      </Row>
    </>
  );
}
