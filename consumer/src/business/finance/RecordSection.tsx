/*
 * Shows a titled list whose rows the caller draws through children. With no rows, the list is left
 * out and the empty text takes its place, or the title stands alone if no such text was given.
 */
import { LongList, Section, ThemedText } from '@marevo/ui';
import type { ReactNode } from 'react';

interface RecordSectionProps<Row> {
  title: string;
  rows: readonly Row[];
  keyOf: (row: Row) => string;
  /** Said when there are no rows. */
  empty?: string;
  rowHeight?: number;
  children: (row: Row) => ReactNode;
}

/** One list of the month's records. */
export const RecordSection = <Row,>({
  title,
  rows,
  keyOf,
  empty,
  rowHeight = 110,
  children,
}: RecordSectionProps<Row>) => (
  <Section title={title}>
    {rows.length === 0 && empty && <ThemedText tone="muted">{empty}</ThemedText>}
    {rows.length > 0 && <LongList rows={rows} keyOf={keyOf} rowHeight={rowHeight} renderRow={children} />}
  </Section>
);
