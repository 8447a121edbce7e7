import type { OrderedItem } from '../../records/order';

const WISH = new RegExp(
  '\\b(?:(?:(?:i|we) (?:want|need) to |(?:id|i would) like to |am requesting to |(?:the )?customer wants to |help me )?' +
    'cancel(?: for me)?(?: it| all of it| everything| (?:(?:my|our|the|this|an) )?(?:whole |entire )?order)?(?: before collection)?' +
    '|i want my order cancelled)\\b',
);

/** What people write beside a wish. None of it can mean a part of the order. */
const BESIDE = new RegExp(
  `\\b(?:${[
    'hello|hi|good (?:morning|afternoon|evening)|sir|madam|ssebo|nnyabo|ok|yes|sorry|me|just|and|now|thank you|thanks',
    'the rider is (?:far|late)|it(?: i)?s (?:late|taking too long)|my (?:items have|food has) not arrived|i have no money',
    'i changed my mind|i ordered by mistake|i no longer (?:want|need) it|i dont (?:want|need) it any ?more',
    'refund (?:me|my money)|i want my money back|i need help with (?:my pin|payment or refund)',
    'i would like to talk to a person',
  ].join('|')})\\b`,
  'g',
);

const BETWEEN_PHRASES = /[-.,:;!"“”()]+|\b(?:please|pliz|plz|pls|kindly|bambi|because|so)\b/;

/** Any other words are a reason to cancel one piece, but not a question, a condition, or what somebody else wants. */
const DOUBT = new RegExp(
  `[?\\d]|cancel|\\b(?:${[
    'not|never|(?:do|did|does|ca|wo)nt|how|why|when|what|where|can i|said|says|told|pressed|still|keep|only|instead',
    'if|unless|until|in case|or|otherwise|maybe|wait|tomorrow|want it|seller wants',
  ].join('|')})\\b`,
);

/**
 * Whether a customer has clearly asked to cancel all of an order of these items. Each line of the text is a message, the
 * oldest first. A single unknown word may mean a part of the order, and leaves it to a person.
 */
export function wantsToCancel(text: string, items: OrderedItem[], { isFood = false } = {}): boolean {
  // One piece, unlike a dish, has no part that could be meant: people may name it, and any reason will do. Agents write
  // "She wants to cancel".
  const isOnePiece = !isFood && items.length === 1 && items[0]?.quantity === 1;
  const itsWords = isOnePiece ? `she he wants to my the this ${items[0]?.name.toLowerCase()}`.split(/\W+/) : [];
  const isKnown = (phrase: string) =>
    (phrase.replace(WISH, '').replace(BESIDE, '').match(/\S+/g) ?? []).every((word) => itsWords.includes(word));

  let wants: boolean | undefined;
  for (const message of text.toLowerCase().replace(/['’]/g, '').replaceAll('cancle', 'cancel').split('\n')) {
    const isWish = message.includes('cancel');
    const isClear = message
      .split(BETWEEN_PHRASES)
      .every((phrase) => isKnown(phrase) || (isOnePiece && isWish && !DOUBT.test(phrase)));
    // "I changed my mind" explains a wish, or takes it back. After something unclear, "it" may be a part.
    if (!isClear || (!isWish && /sorry|changed/.test(message))) wants = false;
    else if (isWish) wants = isOnePiece || /\b(?:order|everything|all)\b/.test(message) || (wants ?? true);
  }
  return wants === true;
}
