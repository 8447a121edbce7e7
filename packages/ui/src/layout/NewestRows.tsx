import { type ReactNode, useState } from 'react';
import { Button } from '../controls/buttons/Button';
import { Stack } from './Stack';

const NEWEST = 5;

interface NewestRowsProps<Row> {
  /** The newest first. */
  rows: readonly Row[];
  /** What the rows are, such as "payouts". */
  noun: string;
  /** Whether somebody still has to see to a row, which is then shown however old it is. */
  isDue?: (row: Row) => boolean;
  draw: (rows: readonly Row[]) => ReactNode;
}

/**
 * The newest few rows of a list that grows over the years, and those that are due. The others are folded below them.
 */
export function NewestRows<Row>({ rows, noun, isDue, draw }: NewestRowsProps<Row>) {
  const [isOpen, setIsOpen] = useState(false);
  const isEarlier = (row: Row, index: number) => index >= NEWEST && !isDue?.(row);
  const earlier = rows.filter(isEarlier);
  if (earlier.length === 0) return draw(rows);
  return (
    <Stack gap={3}>
      {draw(rows.filter((row, index) => !isEarlier(row, index)))}
      <Button variant="secondary" block expanded={isOpen} onPress={() => setIsOpen(!isOpen)}>
        {isOpen ? `Hide earlier ${noun}` : `Earlier ${noun} (${earlier.length})`}
      </Button>
      {isOpen && draw(earlier)}
    </Stack>
  );
}
