import { HELP_ANSWERS } from '../samples/helpAnswers';
import type { Family } from '../server/Family';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { holdsWords } from '../services/shopping/goods';

/** Answers to what people ask often. */
export const family: Family = {
  base: '/consumer/help/faq',
  signedIn: customerRoutes({
    'GET /': () => HELP_ANSWERS,
    'GET /search': ({ query }) => ({
      results: HELP_ANSWERS.questions
        .filter(({ question, answer }) => holdsWords(`${question} ${answer ?? ''}`, query.q))
        .map(({ id }) => id),
    }),
  }),
};
