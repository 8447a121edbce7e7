/** Identifies a screen's content by its route parameters: with others, the content is built anew. */
export const discoveryRouteKey = (...params: unknown[]): string => JSON.stringify(params.map((param) => param ?? null));
