import type { ReactNode } from 'react';

export interface TableColumn<Row> {
  /** Unique among the columns. */
  key: string;
  header: string;
  render: (row: Row) => ReactNode;
  /** Makes the column sortable. */
  sortValue?: (row: Row) => number | string;
  /** "right" is for figures. */
  align?: 'left' | 'right';
  /** The column's share of the width; 1 by default. */
  grow?: number;
  /** The heading of each card where the table shows cards. */
  primary?: boolean;
}
