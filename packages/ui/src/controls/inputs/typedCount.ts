/** What a field for whole numbers takes of a typed or pasted text: "1250" of "1,250", and "12" of "12.5". */
export const typedCount = (text: string): string => text.replace(/[.,]\d{0,2}\s*$/, '').replace(/\D/g, '');
