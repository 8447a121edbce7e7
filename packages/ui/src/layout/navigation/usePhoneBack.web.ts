import type { useBackCloses as closesOnPhone, usePhoneBack as onPhone } from './usePhoneBack';

/** A browser has no such button. */
export const usePhoneBack: typeof onPhone = () => undefined;

export const useBackCloses: typeof closesOnPhone = () => undefined;
