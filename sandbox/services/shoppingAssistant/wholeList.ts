import type { Block } from '../../records/assistantConversation';
import { ugx } from '../money/ugx';
import { matches } from '../shopping/goods';
import { placeNamed } from '../shopping/placeNamed';
import { isSame, wordsOf } from '../shopping/soldWords';
import { SAID_OF_ALL } from './markets';
import type { Answer } from './orders';
import type { Sentence, Thing } from './readSentence';

const FOUND_THINGS = ['product_cards', 'used_results', 'food_results'];
/** How parts of a sentence begin that name no thing: "for my mother", "I have 50k". */
const NO_THING =
  /^(?:have|we|you|can|do|is|are|for|of|in|at|on|to|from|with|by|today|tonight|tomorrow|now|urgently|delivered|small|big|my|it|thanks?|thank you|etc)\b/i;
const LONGEST_NAME = 2;

/** Whether a part of a sentence names a thing, and not "how much" it costs or a town. */
const isThing = (part: string) =>
  !NO_THING.test(part) && !matches('', part) && !placeNamed(part) && part.split(/\s+/).length <= LONGEST_NAME;

const hasCards = ({ cards }: Block) => Array.isArray(cards) && cards.length > 0;

/** Whether the blocks show what a part of the sentence names: the shops' goods, or what the query of a block names. */
const isShown = (blocks: Block[], { rest, words }: Thing) =>
  blocks.some(({ type, query }) =>
    type === 'product_cards'
      ? words.length > 0
      : !query || wordsOf(String(query)).some((one) => wordsOf(rest).some((word) => isSame(one, word))),
  );

/**
 * Of a list such as "rolex, soda and matches", one search finds only what is sold in one market. This adds what the
 * others sell, and names what nobody does.
 */
export function wholeList({ things, budget }: Sentence, first: Answer, answerPart: (text: string) => Answer): Answer {
  const { text, blocks = [] } = first;
  const isSearch = blocks.length > 0 && blocks.every(({ type }) => FOUND_THINGS.includes(type));
  if (things.length < 2 || !isSearch) return first;
  const shown = blocks.filter(hasCards);
  const missing: string[] = [];
  for (const thing of things.filter((one) => !isShown(shown, one))) {
    const { blocks: more = [] } = answerPart(budget ? `${thing.rest} under ${budget}` : thing.rest);
    const name = thing.rest.replace(SAID_OF_ALL, ' ').replace(/[.?!]/g, '').trim();
    if (more.some(hasCards)) shown.push(...more.filter(hasCards));
    else if (isThing(name) && more.some(({ type }) => [...FOUND_THINGS, 'notice'].includes(type))) missing.push(name);
  }
  if (shown.length === 0) return first;
  const lack = `Not found${budget ? ` for ${ugx(budget)}` : ''}: ${missing.join(', ')}.`;
  return { text: missing.length > 0 ? `${text} ${lack}`.trim() : text, blocks: shown };
}
