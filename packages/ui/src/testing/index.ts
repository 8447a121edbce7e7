// For the tests of the feature packages' screens: a server of given answers, and taps.
export { type Answers, answerCalls, lateAnswer, noAnswer, refusal, type SentCall } from './answerCalls';
export { press, pressBack, settle, tapMap } from './taps';
