import type { usePhoneBack as onPhone } from './usePhoneBack';

/** A browser has no such button. */
export const usePhoneBack: typeof onPhone = () => undefined;
