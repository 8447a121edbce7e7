/** A product's name, with the variant that was chosen of it. */
export const withVariant = (name: string, variant?: string | null): string => (variant ? `${name} (${variant})` : name);
