/** What a field for whole numbers takes of a typed or pasted text. */
export const digitsOf = (text: string): string => text.replace(/\D/g, '');
