import type { TableColumn } from './tableColumn';

export interface TableSort {
  key: string;
  descending: boolean;
}

/** The order after a tap on a header: ascending first, then the other way round with each tap. */
export function nextSort(sort: TableSort | undefined, key: string): TableSort {
  return { key, descending: sort?.key === key && !sort.descending };
}

/** The rows in the order of `sort`; rows with equal values, and all rows without a sort, stay as they are. */
export function sortRows<Row>(
  rows: readonly Row[],
  columns: readonly TableColumn<Row>[],
  sort?: TableSort,
): readonly Row[] {
  const sortValue = columns.find((column) => column.key === sort?.key)?.sortValue;
  if (!sort || !sortValue) return rows;
  const direction = sort.descending ? -1 : 1;
  return rows
    .map((row) => ({ row, value: sortValue(row) }))
    .sort((a, b) => (a.value < b.value ? -direction : a.value > b.value ? direction : 0))
    .map(({ row }) => row);
}
