/** "Sugar 1 kg" is "sugar-1-kg" in an id. */
export const slug = (name: string): string =>
  name
    .toLowerCase()
    .match(/[a-z0-9]+/g)
    ?.join('-') ?? '';
