/** Whether this device can go through Google's page. A phone always can. */
export const googlePlatformSupported = (): boolean => true;
