/** Questions that are about no goods, and what the assistant says to them. */
export const USUAL_QUESTIONS: [asked: RegExp, answer: string][] = [
  [
    /\b(?:how|where) (?:do|can|must) (?:i|we) pay\b|\b(?:pay|cash) (?:on|at|after) delivery\b|\bpay (?:in |with )?cash\b/i,
    'You pay in the app when you order, before the shop prepares it. Nobody takes money at the door.',
  ],
  [
    /\b(?:shops?|stores?) (?:still )?(?:open|closed?)\b/i,
    'Search for what you need: each offer says whether its shop is open now.',
  ],
  [/\bhow (?:long|fast|soon)\b.*\bdeliver/i, 'The checkout says when it can arrive, before you pay.'],
  [
    /\b(?:change|edit|correct) (?:my|the) (?:delivery )?(?:address|place)\b/i,
    'You change it in "My places", under More.',
  ],
  [/\b(?:buy|order) (?:it |this |that )?again\b/i, 'Open the order and tap "Buy again".'],
  [/^(?:ok(?:ay)?,? )?(?:thanks?|thank you)\b/i, 'You are welcome.'],
];
