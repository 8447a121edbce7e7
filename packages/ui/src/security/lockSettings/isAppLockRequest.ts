import { plainDigits } from '../../controls/inputs/plainDigits';

/** What to answer in place of the assistant; the lock settings stand right below it. */
export const APP_LOCK_REPLY =
  "Choose how the app is locked: no lock, or your phone's own fingerprint, face or screen lock. Never type a PIN in the chat. Your phone asks for it, and I never see it:";

const anyOf = (...phrases: string[]) => new RegExp(`\\b(?:${phrases.join('|')})`, 'i');

/** Not the pins of a plug, as in "3 pin plug under 8000". */
const NAMES_PIN =
  /\b(?:my|momo)?(?:pin|password|passcode)(?:code|s)?(?![a-z]|[ -](?:top )?(?:plug|socket|adapt[eo]r|charger|cable|extension))/i;

const PIN =
  /(?<!\d)(?:\d[ -]?){3,5}\d(?!\d)|(?:\b(?:\d|zero|one|two|three|four|five|six|seven|eight|nine)\b[ ,.-]*){4}/i;

/** Numbers that are no PIN, although they, or a part of them, are as long as one. */
const OTHER_NUMBERS = [
  /\b(?:MRV[ -]?|(?:order(?: number| no\.?)?(?: is|:)?|pin for) ?#?)\d{6}\b/gi,
  /(?:\b0|\+\d{3}[ -]?)[2-9]\d(?:\d[ -]?\d{3}[ -]?\d{3}|[ -]?\d{3}[ -]?\d{4})\b/g,
  /\b(?:paid|ugx|shs?) ?\d+\b|\b\d+\/=/gi,
  /\b(?:under|below|for|about|than|pay) \d{2,3}000\b/gi,
  /\b(?:paid|sent|took|taken|charged|paying) (?:(?:by|via|with|from|using|through|on|my|mtn|airtel|mobile|momo|money|wallet|account) )+\d{2,3}[05]00\b/gi,
  // A price behind the name of something, as in "cement 38500". The words in this list name no goods, and a PIN may
  // follow them.
  /\b(?!pin|pass|code|number|digit|lock|phone|secret|th[aei]|here|have|will|with\b|just|only|make|want|need|like|type|enter|choose|change|save|remember|again|maybe|please|okay|mine|airtel|momo|money|wallet|account)[a-z]{4,} \d{2,3}[05]00\b/gi,
];

const holdsPin = (text: string) =>
  PIN.test(OTHER_NUMBERS.reduce((left, numbers) => left.replace(numbers, ''), plainDigits(text)));

/** These phrases keep a message on the phone whatever else it says, since a password may be any word. */
const ABOUT_THE_LOCK = anyOf(
  '(?:app|screen|pattern) ?lock',
  'lock (?:on )?(?:(?:the|this|my) )?app',
  'security settings',
  'my (?:\\w+ )?pass(?:word|code)\\b',
);

const SENSOR = '(?:fingerprint|biometric|face ?(?:id|unlock))';

/** A pin "at" or "of" something stands on a map, or belongs to an order. */
const WANTS_A_LOCK = anyOf(
  `(?:set|set up|change|add|put|enable|disable|turn on|turn off|remove|reset) (?:(?:an?|my|the|new|app) )*(?:(?:pin|password|passcode)\\b(?! (?:at|of)\\b)|patterns?\\W*$|${SENSOR})`,
  '(?:remove|disable|turn off) (?:(?:the|my) )?lock\\b',
  `(?:use|my) (?:phone.s )?${SENSOR}`,
  `^${SENSOR}\\W*$`,
  '(?:forg[eo]t(?:ten)?|don.?t know|(?:don|can).?t remember) my (?:app )?(?:pin|pattern)\\b',
  'pin\\b.* reset',
  '(?:app|stop|why \\w+ (?:marevo|you)) (?:\\w+ )?ask.* pin\\b',
);

const ABOUT_AN_ORDER = anyOf(
  '(?:orders?|mrv|cart|parcel|goods|food|riders?|boda|driver|shop|restaurant|door|map)\\b',
  'deliver',
  'collect',
  'pick ?up',
);

/**
 * Whether a chat message stays on the phone, since it may hold a PIN or is about the app's lock. `isAskedFor` says that
 * the lock settings stand in the chat: many users type the PIN that these ask for into the message box.
 */
export const isAppLockRequest = (text: string, isAskedFor = false): boolean =>
  ((isAskedFor || NAMES_PIN.test(text)) && holdsPin(text)) ||
  ABOUT_THE_LOCK.test(text) ||
  (WANTS_A_LOCK.test(text) && !ABOUT_AN_ORDER.test(text));
