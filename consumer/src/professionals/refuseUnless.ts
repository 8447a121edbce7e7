import { OfflineAuthoritativeActionError } from '@marevo/ui';

/** For a write that must not go out now. It counts as refused on the phone: nothing was sent. */
export function refuseUnless(isReady: boolean, message: string): void {
  if (!isReady) throw Object.assign(new OfflineAuthoritativeActionError(), { message });
}
