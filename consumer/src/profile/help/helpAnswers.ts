import { lookUp } from '@marevo/ui';
import type { HelpCategory, HelpQuestion } from '../../records/account/help';

export const SHORTEST_SEARCH = 2;
const SHORTEST_WORD = 3;
const MOST_MATCHES = 12;

/** Questions that hold one of the words, for when the server can't search. */
export function matchingQuestions(questions: readonly HelpQuestion[], search: string): HelpQuestion[] {
  const words = search
    .toLowerCase()
    .split(/\s+/)
    .filter((word) => word.length >= SHORTEST_WORD);
  return questions
    .filter(({ question }) => words.some((word) => question.toLowerCase().includes(word)))
    .slice(0, MOST_MATCHES);
}

/** The questions of these ids, in their order; unknown ones are left out. */
export const questionsOf = (questions: readonly HelpQuestion[], ids: readonly string[]): HelpQuestion[] =>
  ids.flatMap((id) => questions.find((one) => one.id === id) ?? []);

interface QuestionGroup {
  /** Left out for the questions without a group, which stand first. */
  name?: string;
  questions: HelpQuestion[];
}

export function questionGroups(questions: readonly HelpQuestion[], { id, subcategories }: HelpCategory) {
  const inCategory = questions.filter(({ category_id }) => category_id === id);
  const groups: QuestionGroup[] = [
    { questions: inCategory.filter(({ subcategory }) => !subcategory) },
    ...subcategories.map((name) => ({ name, questions: inCategory.filter(({ subcategory }) => subcategory === name) })),
  ];
  return groups.filter((group) => group.questions.length > 0);
}

const HELP_ACTION_TARGETS = {
  OrderDetail: { route: 'Orders', label: 'Go to my orders' },
  ChatHistory: { route: 'ChatHistory', label: 'Open Chats' },
} as const;

/** The screens that solve a question, each once. */
export function helpActions({ needs_order, actions }: HelpQuestion) {
  const screens = [...(needs_order ? ['OrderDetail'] : []), ...actions.map(({ screen }) => screen)];
  return [...new Set(screens)].flatMap((screen) => lookUp(HELP_ACTION_TARGETS, screen) ?? []);
}
