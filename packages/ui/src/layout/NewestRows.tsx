import { type ReactNode, useState } from 'react';
import { Button } from '../controls/buttons/Button';
import { Stack } from './Stack';

const NEWEST = 5;

interface NewestRowsProps<Row> {
  /** The newest first. */
  rows: readonly Row[];
  /** What they are, such as "payouts". */
  noun: string;
  draw: (rows: readonly Row[]) => ReactNode;
}

/** The newest few of what adds up over the years; the others are folded below them. */
export function NewestRows<Row>({ rows, noun, draw }: NewestRowsProps<Row>) {
  const [isOpen, setIsOpen] = useState(false);
  const earlier = rows.slice(NEWEST);
  if (earlier.length === 0) return draw(rows);
  return (
    <Stack gap={3}>
      {draw(rows.slice(0, NEWEST))}
      <Button variant="secondary" block expanded={isOpen} onPress={() => setIsOpen(!isOpen)}>
        {isOpen ? `Hide earlier ${noun}` : `Earlier ${noun} (${earlier.length})`}
      </Button>
      {isOpen && draw(earlier)}
    </Stack>
  );
}
