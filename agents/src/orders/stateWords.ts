/** "OUT_FOR_DELIVERY" as people say it: "out for delivery". */
export const stateWords = (state: string) => state.toLowerCase().replaceAll('_', ' ');
