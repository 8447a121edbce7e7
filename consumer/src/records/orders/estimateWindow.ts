/** Between which times something is expected. `windowText` words it. */
export interface EstimateWindow {
  earliest?: string | null;
  latest?: string | null;
}
