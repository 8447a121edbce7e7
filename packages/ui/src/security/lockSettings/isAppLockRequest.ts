import { plainDigits } from '../../controls/inputs/plainDigits';

/** What to answer in place of the assistant; the lock settings stand right below it. */
export const APP_LOCK_REPLY =
  "Choose how the app is locked: no lock, or your phone's own fingerprint, face or screen lock. Never type a PIN in the chat. Your phone asks for it, and I never see it:";

const anyOf = (...phrases: string[]) => new RegExp(`\\b(?:${phrases.join('|')})`, 'i');

const ABOUT_THE_APP = anyOf(
  'app ?lock',
  'security settings',
  'lock (?:(?:the|this|my) )?app',
  'my (?:app )?(?:password|passcode)\\b',
  '(?:enable|turn on|set up) (?:(?:the|my) )?(?:fingerprint|face|biometric|screen ?lock)',
  '(?:set|change|add|use|enable|remove) (?:(?:an?|my|the) )?(?:app )?(?:passcode|password lock)s?\\b',
);

/** Riders ask for a PIN, too, and cloth has a pattern. */
const ABOUT_A_PIN = anyOf(
  'remove (?:(?:the|my) )?lock',
  'my (?:app )?(?:pin|pattern)\\b',
  'pattern lock',
  'screen ?lock',
  '(?:set|change|add|use|enable|remove) (?:(?:an?|my|the) )?(?:app )?(?:pin|pattern)s?\\b',
);

/** Phones are sold with it. */
const ABOUT_A_SENSOR = anyOf('fingerprint', 'face ?id', 'face unlock', 'biometric');

const ABOUT_SHOPPING = anyOf(
  '(?:orders?|cart|parcels?|packages?|customers?|receivers?|riders?|bodas?|drivers?|couriers?|shops?|sellers?)\\b',
  '(?:goods|items?|food|meals?|restaurants?|stores?|refunds?)\\b',
  'deliver',
  'collect',
  'hand(?:ed|ing|s)? ?(?:it |them )?over',
  'pick(?:ed|ing)?[ -]?up',
  '(?:buy|buying|sell|selling|prices?|costs?|cheap|cheaper|cheapest|how much|ugx|shillings?)\\b',
  '(?:phones?|tablets?|laptops?|computers?) (?:with|that|under|below)\\b',
  '(?:which|what|these|those) (?:phones?|tablets?|laptops?|computers?)\\b',
  '(?:maps?|address(?:es)?)\\b',
  '(?:her|his|their) (?:house|home|place|village)\\b',
  'where (?:she|he|they) (?:live|stay)',
  '(?:smartphones?|padlocks?|doors?|cloth|clothes|fabrics?|kitenge|dress|dresses|shirts?)\\b',
);

/** Somebody wants the PIN, saw it or was told it. The app asks for one, too: that is about its lock. */
const ABOUT_WHO_KNOWS_IT = anyOf(
  '(?<!\\b(?:app|phone|it|screen|lock|login|stop|not|don.?t|^you|why (?:\\w+ )?(?:marevo|you)) (?:\\w+ )?)(?:ask(?:s|ed|ing)? (?:me )?for|wants|needs) (?:\\w+ ){0,3}my pin\\b',
  '(?:knows|saw|seen|stole|they (?:want|know)) (?:\\w+ ){0,3}my pin\\b',
  '(?:gave|given?|told|tell|sen[dt]|shared?) (?!me )(?:\\w+ ){0,3}my pin\\b',
);

/** That of an order, as a rule. Nothing else may stand there: it could be a PIN in words. */
const ASKS_FOR_PIN = new RegExp(
  `^(?:(?:hi|hello|hey|good (?:morning|afternoon|evening)|please|kindly|marevo)[\\s,.!]+)*(?:${[
    'what(?:.?s| is| was)',
    'where(?:.?s| is)',
    '(?:(?:where|how) )?(?:can|do|will) i (?:see|find|get)',
    '(?:(?:can|could) you )?(?:show|give|send|tell)(?: me)?',
    'i (?:need|want)(?: to (?:see|find|get|know))?',
    'i(?:.?ve| have)? lost',
    'i (?:can.?t|cannot|can not|don.?t|do not) (?:see|find|have)',
    'i (?:did not|didn.?t|have not|haven.?t) (?:get|got|receive|received)',
  ].join('|')})\\s+my pin(?: code| number)?(?:,? please)?[\\s.!?]*$`,
  'i',
);

const PIN = /(?<!\d)(?:\d[ -]?){3,5}\d(?!\d)/;

/** They are as long as a PIN, or have a part that is. */
const OTHER_NUMBERS = [
  /\b(?:MRV[ -]|order (?:number |no\.? )?#?)\d{6}\b/gi,
  /(?:\b0|\+\d{3}[ -]?)[2-9]\d(?:\d[ -]?\d{3}[ -]?\d{3}|[ -]?\d{3}[ -]?\d{4})\b/g,
  /\b(?:ugx|under|below|for|about|than|pay) \d{2,3}000\b/gi,
  // Behind what it is for, as in "cement 38500". These words name nothing, and may lead to a PIN.
  /\b(?!pin|pass|code|number|digit|lock|phone|secret|th[aei]|here|have|will|with\b|just|only|make|want|need|like|type|enter|choose|change|save|remember|again|maybe|please|okay|mine)[a-z]{4,} \d{2,3}[05]00\b/gi,
];

const holdsPin = (text: string) =>
  PIN.test(OTHER_NUMBERS.reduce((left, numbers) => left.replace(numbers, ''), plainDigits(text)));

/**
 * Whether a chat message is about locking the app. It is answered on the phone, so that no PIN gets into a chat. What is
 * about shopping as well, or about somebody who wants the PIN, or only asks for the PIN, goes to the assistant, unless it
 * holds a PIN. Once the lock settings stand in the chat, many type the PIN that these ask for into the message box
 * (`isAskedFor`).
 */
export const isAppLockRequest = (text: string, isAskedFor = false): boolean =>
  ABOUT_THE_APP.test(text) ||
  ((isAskedFor || ABOUT_A_PIN.test(text)) && holdsPin(text)) ||
  ((ABOUT_A_PIN.test(text) || ABOUT_A_SENSOR.test(text)) &&
    !ABOUT_SHOPPING.test(text) &&
    !ABOUT_WHO_KNOWS_IT.test(text) &&
    !ASKS_FOR_PIN.test(text.trim()));
