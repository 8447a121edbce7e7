import { cutText } from '../texts/typedText';

/** What is searched for. A whole pasted text would fit neither into the call nor into the heading. */
export const searchText = (typed: string): string => cutText(typed.trim(), 200);
