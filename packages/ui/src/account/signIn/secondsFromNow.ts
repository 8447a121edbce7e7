export const secondsFromNow = (seconds: number): number => Date.now() + seconds * 1000;
