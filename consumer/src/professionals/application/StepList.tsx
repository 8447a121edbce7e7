import { IntoView, ListGroup } from '@marevo/ui';
import { Fragment, type ReactNode, useState } from 'react';
import type { StepProps } from './StepParts';

interface StepListProps<Row> extends StepProps {
  rows?: readonly Row[] | null;
  keyOf: (row: Row, place: number) => string | number;
  renderRow: (row: Row) => ReactNode;
}

/** What a profile already has for a step. New entries come into view. Give it a `key` for each profile. */
export function StepList<Row>({ application, rows: saved, keyOf, renderRow }: StepListProps<Row>) {
  const rows = saved ?? [];
  const [known] = useState(() => new Set(rows.map(keyOf)));
  // While a failure is shown below, a new entry must not scroll the page away from it.
  const isQuiet = application.work.failureOf() !== undefined;
  if (rows.length === 0) return null;
  return (
    <ListGroup>
      {rows.map((row, place) => {
        const key = keyOf(row, place);
        return (
          <ListedRow key={key} isNews={!isQuiet && !known.has(key)}>
            {renderRow(row)}
          </ListedRow>
        );
      })}
    </ListGroup>
  );
}

function ListedRow({ isNews, children }: { isNews: boolean; children: ReactNode }) {
  const [Place] = useState(() => (isNews ? IntoView : Fragment));
  return <Place>{children}</Place>;
}
