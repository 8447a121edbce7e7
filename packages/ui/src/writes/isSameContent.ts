const isRecord = (value: unknown) => typeof value === 'object' && value !== null;

export const isSameContent = (one: unknown, other: unknown): boolean =>
  one === other || (isRecord(one) && isRecord(other) && JSON.stringify(one) === JSON.stringify(other));
