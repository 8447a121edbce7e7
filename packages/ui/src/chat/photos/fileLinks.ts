type ResolveLink = (link: string) => string;

let resolveLink: ResolveLink = (link) => link;

/**
 * Says where the pictures behind stored file links are loaded from. There is one rule for the whole process and the
 * last caller wins; without one, links are used as they are.
 */
export function configureFileLinks(resolve: ResolveLink): void {
  resolveLink = resolve;
}

/** The address of a stored file, by the rule of this moment. */
export const fileAddress = (link: string): string => resolveLink(link);
