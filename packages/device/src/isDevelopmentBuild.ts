export const isDevelopmentBuild = (): boolean => __DEV__;
