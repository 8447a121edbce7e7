/** For a search among areas. They are parts of towns, but people type the town. Nothing if there are no areas to search. */
export const noSuchArea = ([first]: readonly { name: string }[] = []): string | undefined =>
  first && `No area is called that. Type the part of the town, such as ${first.name}.`;
