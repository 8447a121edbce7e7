import type { ComponentProps } from 'react';
import { Card } from '../../../controls/cards/Card';
import { Table } from '../../../controls/tables/Table';
import { CellsAtEnd } from './Cell';

/** Wider than any card: the table always shows one card for each row. */
const ALWAYS_CARDS = 100_000;

interface PayoutTableProps<Row> extends Pick<ComponentProps<typeof Table<Row>>, 'columns' | 'rows' | 'rowKey'> {
  wide: boolean;
}

/** A table in a frame if there is room, otherwise one card below the other. */
export function PayoutTable<Row>({ wide, ...table }: PayoutTableProps<Row>) {
  if (wide) {
    return (
      <Card>
        <Table {...table} cardBelow={0} />
      </Card>
    );
  }
  return (
    <CellsAtEnd value>
      <Table {...table} cardBelow={ALWAYS_CARDS} />
    </CellsAtEnd>
  );
}
