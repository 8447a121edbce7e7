/** What to answer in place of the assistant; the lock settings stand right below it. */
export const APP_LOCK_REPLY =
  "Choose how the app is locked: no lock, an app PIN, a pattern, or your phone's fingerprint, face or screen lock. Type a PIN only in the box below, never in the chat. I never see it:";

const PHRASES = [
  'app ?lock',
  'remove (?:(?:the|my) )?(?:app )?lock',
  'security settings',
  'my (?:app )?(?:pin|password|passcode|pattern)\\b',
  'pattern lock',
  'enable face',
  'lock (?:(?:the|this|my) )?app',
  'screen ?lock',
  '(?:set|change|add|use|enable|remove) (?:(?:an?|my|the) )?(?:app )?(?:pin|pattern|passcode|password lock)s?\\b',
  'fingerprint',
  'face ?id',
  'face unlock',
  'biometric',
];
const REQUEST = new RegExp(`\\b(?:${PHRASES.join('|')})`, 'i');

/** Whether a chat message is about locking the app. It is answered on the phone, so that no PIN gets into a chat. */
export const isAppLockRequest = (text: string): boolean => REQUEST.test(text);
