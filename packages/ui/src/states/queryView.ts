/** What a screen needs to know of a keyed query; the result of `useQuery` has it all. */
export interface QueryStatus<Data> {
  /** Absent until a first answer arrives; `null` is an answer. */
  data: Data | undefined;
  error: unknown;
  /** The last load failed. Earlier data stays beside it. */
  isError: boolean;
  /** The first load is running. */
  isLoading: boolean;
  /** A load waits for the connection to come back. */
  isPaused: boolean;
  isFetching: boolean;
  refetch: () => unknown;
}

export type QueryView<Data> =
  | { show: 'skeleton' }
  | { show: 'failure' }
  | { show: 'nothing' }
  | { show: 'answer'; data: Data; isEmpty: boolean; refreshFailed: boolean };

/** Decides what to show of a query. An answer, once there, stays on screen whatever happens to later loads. */
export function queryView<Data>(
  query: QueryStatus<Data>,
  isEmpty: (data: Data) => boolean = (data) => Array.isArray(data) && data.length === 0,
): QueryView<Data> {
  const { data } = query;
  if (data !== undefined) return { show: 'answer', data, isEmpty: isEmpty(data), refreshFailed: query.isError };
  if (query.isLoading || query.isPaused) return { show: 'skeleton' };
  return { show: query.isError ? 'failure' : 'nothing' };
}
