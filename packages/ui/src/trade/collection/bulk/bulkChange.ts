export type MoneyText = string | number;

/** A change that can be made to many items at once. */
export interface BulkAction {
  /** Such as "SET_PRICE". */
  action: string;
  label: string;
  /** What it asks for: nothing, "choice", "percent", "price", or a whole number under any other word. */
  value?: string;
  valueLabel?: string;
  /** For "choice". */
  choices?: { value: string; label: string }[];
}

export interface BulkPreviewRequest {
  action: string;
  value?: string;
  /** These items … */
  ids?: string[];
  /** … or all that the list shows on all its pages. */
  matching?: { node: string | null; q?: string; status?: string; scope?: string };
}

/** What a change would do. Nothing has changed yet. */
export interface BulkPreview {
  /** Names the previewed change when it is applied. */
  operationId: string;
  action: string;
  summary: { eligible: number; blocked: number; withWarnings: number };
  items: BulkPreviewItem[];
}

export interface BulkPreviewItem {
  id: string;
  name?: string | null;
  eligible: boolean;
  /** An amount if the change is about prices, otherwise a code. */
  before?: MoneyText | null;
  after?: MoneyText | null;
  commission?: { rate_percent: MoneyText; commission: MoneyText; proceeds: MoneyText } | null;
  reason?: string | null;
  warnings: string[];
}

export interface BulkApplyRequest {
  operationId: string;
  /** Stays the same on each try of one change, so that it is made only once. */
  idempotencyKey: string;
}

export interface BulkApplyResult {
  complete: boolean;
  /** The change was made by an earlier try: nothing has changed twice. */
  replayed: boolean;
  summary: { succeeded: number; skipped: number; conflicts: number; failed: number };
  results: BulkItemOutcome[];
}

export interface BulkItemOutcome {
  id: string;
  name?: string | null;
  /** "SUCCESS", "CONFLICT", "RETRYABLE_FAILURE" or another word. */
  outcome: string;
  reason?: string | null;
}
