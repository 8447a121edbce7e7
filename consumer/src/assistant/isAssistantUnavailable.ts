import { ApiError } from '@marevo/ui/client';

/** Whether the assistant as a whole can't answer at the moment. */
export const isAssistantUnavailable = (error: unknown): boolean =>
  error instanceof ApiError &&
  (error.status === 503 ||
    (error.body as { error_code?: unknown } | undefined)?.error_code === 'ASSISTANT_UNAVAILABLE');
