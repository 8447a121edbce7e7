/** Between which times something is expected. Each place shows a window with a missing end in its own way. */
export interface EstimateWindow {
  earliest?: string | null;
  latest?: string | null;
}
