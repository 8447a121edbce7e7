import type { QueryClient } from '@tanstack/react-query';
import { errorMessage } from '../../../network/errorMessage';
import { isDefiniteRefusal } from '../../../writes/answers/isDefiniteRefusal';
import { isOutcomeUnclear } from '../../../writes/answers/isOutcomeUnclear';
import { perOwner } from '../../../writes/perOwner';
import { withRecord } from '../../../writes/records/withRecord';
import { shortRequestKey } from '../../../writes/requestKey';
import { ViewStore } from '../../../writes/ViewStore';
import type { BulkApplyRequest, BulkApplyResult, BulkPreview, BulkPreviewRequest } from './bulkChange';

interface BulkView {
  running?: 'preview' | 'apply';
  /** What the last preview was for. */
  asked?: BulkPreviewRequest;
  preview?: BulkPreview;
  result?: BulkApplyResult;
  /** The previewed change was sent, and may have been made. */
  isUnclear: boolean;
  error?: string;
}

const NOTHING = { asked: undefined, preview: undefined, result: undefined, error: undefined };

/**
 * The change of many items that is being prepared or made in one list. It outlives the screen: while nobody knows
 * whether a change was made, its preview and key are kept. With a new key, "-10 %" could be made twice.
 */
export class BulkWork extends ViewStore<BulkView> {
  /** Made with each preview, and sent with every try to apply it. */
  private key = '';
  /** Rises whenever the seller turns to something else. */
  private round = 0;

  constructor() {
    super({ isUnclear: false });
  }

  /** Whether there is a preview or a result for the seller to see. */
  hasChange = (): boolean => this.view.preview !== undefined || this.view.result !== undefined;

  preview = (asked: BulkPreviewRequest, send: (request: BulkPreviewRequest) => Promise<BulkPreview>): Promise<void> =>
    this.run('preview', async () => {
      const { round } = this;
      if (this.view.isUnclear) return;
      const preview = await withRecord(send(asked));
      if (round !== this.round) return;
      this.key = shortRequestKey();
      this.show({ asked, preview, result: undefined });
    });

  /** `onDone` runs before the next change may begin. */
  apply = (send: (request: BulkApplyRequest) => Promise<BulkApplyResult>, onDone: () => Promise<void>): Promise<void> =>
    this.run('apply', async () => {
      const { preview, isUnclear } = this.view;
      if (!preview) return;
      try {
        const result = await withRecord(send({ operationId: preview.operationId, idempotencyKey: this.key }));
        this.show({ result, preview: undefined, isUnclear: false });
      } catch (error) {
        this.show({ isUnclear: isOutcomeUnclear(error) || (isUnclear && !isDefiniteRefusal(error)) });
        throw error;
      }
      await onDone();
    });

  /** Drops the preview and the result when the seller turns to something else. A change that may be under way stays. */
  forget = (): void => {
    this.round += 1;
    if (this.view.running !== 'apply' && !this.view.isUnclear) this.show(NOTHING);
  };

  dropPreview = (): void => this.show({ preview: undefined, isUnclear: false, error: undefined });

  dropResult = (): void => this.show({ result: undefined, error: undefined });

  protected override onHidden(): void {
    this.forget();
  }

  /** `running` is set at the tap, before the first wait, so a second tap meanwhile does nothing. */
  private async run(running: 'preview' | 'apply', work: () => Promise<void>): Promise<void> {
    if (this.view.running) return;
    this.show({ running, error: undefined });
    try {
      await work();
    } catch (error) {
      this.show({ error: error instanceof Error ? errorMessage(error) : 'Something went wrong.' });
    } finally {
      this.show({ running: undefined });
    }
  }
}

/** Kept by the query cache of the sign-in, so that nothing is left for the next user. */
export const bulkWork = perOwner<QueryClient, BulkWork>(() => new BulkWork());
