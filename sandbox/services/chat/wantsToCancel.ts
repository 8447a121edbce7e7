import type { OrderedItem } from '../../records/order';
import { isSame, wordsOf } from '../shopping/soldWords';

/** People write "dont" for "don't" and "pliz", "kindly" or "bambi" for "please", and "if possible" out of politeness. */
const plain = (text: string): string =>
  text
    .toLowerCase()
    .replace(/['’]/g, '')
    .replace(/\bcanc(?:ell|le)\b/g, 'cancel')
    .replace(/\b(?:kindly|pliz|plz|pls|plse|bambi)\b/g, 'please')
    .replace(/\bu\b/g, 'you')
    .replace(/\bif (?:(?:its|it is|still) )*(?:possible|not too late|you can)\b/g, '')
    .replace(/ +/g, ' ');

const BETWEEN = 'i|we|you|me|to|do|did|can|could|would|should|want|wish|like|need|have|ask|asked|mean|that|just|ever';

const oneOf = (...patterns: string[]) => new RegExp(patterns.join('|'));

const WISH = oneOf(
  // "Hello, cancel it", "It is late, cancel"
  '(?:^|,) ?(?:(?:hello|hi|hey|ok|okay|yes|no|so|then|sorry|sir|madam|ssebo|nnyabo|marevo|actually|just|first|request to)[ ,]+)*cancel\\b',
  // "Please just cancel it", "Can you help me to cancel it?"
  '\\b(?:please|(?:can|could|may|would) you|help|let me)(?: (?:please|just|now|also|first|help|me|us|to|and))* cancel\\b',
  // "I would like to cancel it", "Am requesting you to cancel"; agents write "The customer wants to cancel"
  '\\b(?:i|id|im|am|we|customer)(?: (?:am|are|would|just|still|now|also|really))* ' +
    '(?:wants?|wish|like|needs?|have|has|decided|request|requesting|asking)(?: (?:you|to|just|please))* cancel\\b',
  // "I want my order cancelled", "I am cancelling"
  '\\b(?:i|id|we) (?:would |still |just )?(?:want|like|need) (?:it|this|(?:my|the|this) \\w+) (?:to be )?cancell?ed\\b',
  '\\b(?:im|am) cancell?ing\\b',
);

const AGAINST = oneOf(
  `\\b(?:do not|dont|did not|didnt|never|no longer|not to)(?: (?:${BETWEEN}))* cancel`,
  '\\b(?:do not|dont) want (?:\\w+ ){1,4}cancell?ed\\b',
  '\\bstill (?:want|need) (?:it|my|the|this)\\b(?!.* cancel)',
  '\\bkeep (?:it|my|the|this)\\b',
);

/** The sentence asks about cancelling, tells what others said, or names a condition, so nothing may be cancelled. */
const UNCLEAR = oneOf(
  `\\b(?:how|why|when|who|what|do|does|did|should|must|said|says|told|thinks?)(?: (?:please|${BETWEEN}))* cancel`,
  '\\bcan you cancel (?:an|orders|after)\\b',
  '\\b(?:if|unless|in case|otherwise)\\b',
);

/** The customer wants to cancel only a part of the order, or something else. */
const OTHER = oneOf(
  '\\b(?:only|except|instead|remove|the rest|not (?:all|everything))\\b',
  '\\bcancel (?:a )?(?:one|some|half|part|two|\\d+)\\b',
  '\\bcancel (?:(?:my|the|that|this) (?:(?!order)\\w+ )?)?(?:others?|payment|refund|return|delivery|request|cancellation|account)\\b',
);

/** Says that the rest is to come. */
const PART =
  /\bcancel|\b(?:(?:only|just) (?:the|need|want|one|two|three|\d)|except|remove|the rest|not (?:all|everything))\b/;

/** "Cancel the rolex" and "Cancel the second item" leave the samosas that were ordered, too. */
function namesPart(sentence: string, items: OrderedItem[]): boolean {
  if (items.length > 1 && /\bcancel (?:\w+ ){0,2}item\b/.test(sentence)) return true;
  const said = wordsOf(sentence.replace(/.*\bcancel/, '')).filter((word) => word.length > 3);
  const named = items.filter(({ name }) => wordsOf(name).some((word) => said.some((one) => isSame(one, word))));
  return named.length > 0 && named.length < items.length;
}

/** Whether a customer has clearly asked to cancel an order of these items. What was said last counts. */
export function wantsToCancel(text: string, items: OrderedItem[]): boolean {
  const isPart = (one: string) => OTHER.test(one) || namesPart(one, items);
  // "I want to cancel. Only the rolex." keeps the rest. "The rolex is late." is a reason, and keeps nothing.
  const isAgainst = (one: string) =>
    AGAINST.test(one) || (PART.test(one) && isPart(one)) || (/\b(?:only|just)\b/.test(one) && namesPart(one, items));
  const isWish = (one: string) => WISH.test(one) && !UNCLEAR.test(one) && !isPart(one);
  const [last] = plain(text)
    .split(/[.!?;\n]+/)
    .map((one) => one.trim())
    .filter((one) => isAgainst(one) || isWish(one))
    .slice(-1);
  return last !== undefined && !isAgainst(last);
}
