/** What is done to a cart: other numbers of pieces, something more, or the same from another shop. */
export type CartAction = 'change' | 'add' | 'switch';

export interface CartProgress {
  running?: CartAction | 'check';
  /** What was done last, as long as the cart from the server does not show it yet. */
  late?: CartAction;
  /** How many questions to the assistant have no answer yet. */
  openQuestions: number;
  /** The cart was ordered just now, and may still be shown. */
  isOrdered?: boolean;
  /** The newest change of each line, by the line's id, until it is answered. */
  wanted: Readonly<Record<string, object>>;
}

const ADDING = new Map<string | undefined, string>([
  ['add', 'Adding to your cart…'],
  ['switch', 'Changing the merchant…'],
]);

export const UPDATING = 'Updating your cart…';

/** What is on its way into the cart, in words. */
export const additionText = ({ running, late, openQuestions }: CartProgress): string | undefined =>
  ADDING.get(running) ?? (openQuestions > 0 ? 'Marevo AI is still answering…' : ADDING.get(late));

/** Why the cart can't be ordered yet, in words. */
export const cartWait = (progress: CartProgress): string | undefined =>
  additionText(progress) ??
  (progress.running || progress.late || progress.isOrdered || Object.keys(progress.wanted).length > 0
    ? UPDATING
    : undefined);
