/*
 * Decides which extra questions a seller gets for the category of a thing. questionsFor() first
 * asks whether the category is a used part. Parts get questions by their kind plus one that is
 * common to parts; other goods get those listed under the beginning of their category id, or none.
 */
import { partKind } from '../services/secondHand/partFacts';
import { isUsedPart } from './categories';

interface CategoryQuestion {
  key: string;
  label: string;
  required: boolean;
  kind: 'TEXT' | 'YES_NO' | 'CHOICE';
  choices: string[];
}

/**
 * Fills in an optional text question, which the given fields then override. A CHOICE question must
 * bring its own choices, since the default is an empty list.
 */
const question = (key: string, label: string, fields: Partial<CategoryQuestion> = {}): CategoryQuestion => ({
  key,
  label,
  required: false,
  kind: 'TEXT',
  choices: [],
  ...fields,
});

const PHONES = [
  question('accounts_removed', 'Have you signed out of all accounts on it?', { required: true, kind: 'YES_NO' }),
  question('storage', 'Storage', { kind: 'CHOICE', choices: ['32 GB', '64 GB', '128 GB', '256 GB or more'] }),
];

const CLOTHES = [question('size', 'Size')];

/** The questions, by how the id of a category begins. */
const QUESTIONS: Record<string, CategoryQuestion[]> = {
  smartphones: PHONES,
  tablets: PHONES,
  laptops: PHONES,
  'mens-clothing': CLOTHES,
  'womens-clothing': CLOTHES,
  'mens-shoes': CLOTHES,
};

/**
 * Comes last, after the questions for the kind of part.
 */
const FOR_ALL_PARTS = question('part_source', 'Original or copy', {
  kind: 'CHOICE',
  choices: ['Original', 'Copy', 'Not sure'],
});

/**
 * The keys are the kinds that partKind() gives first in its result. SIZE and GENERAL ask under the
 * same key, part_size, but the answer is required for SIZE alone.
 */
const PART_QUESTIONS: Record<string, CategoryQuestion[]> = {
  VEHICLE: [
    question('vehicle_make', 'Make'),
    question('model', 'Model'),
    question('year', 'Year'),
    question('part_number', 'Part number'),
  ],
  SIZE: [question('part_size', 'Size', { required: true })],
  SPECIFICATION: [question('part_specification', 'Grade', { required: true })],
  GENERAL: [question('part_size', 'Size')],
};

/** What a seller is asked about a thing of this category. */
export function questionsFor(categoryId: string): CategoryQuestion[] {
  // The part before the first "--" is the key, so an id that begins with "tablets--" gets the
  // phone questions. An id without "--" is looked up whole, and an unknown one gives an empty
  // list. The list returned is the shared one, so callers must not change it.
  if (!isUsedPart(categoryId)) return QUESTIONS[categoryId.split('--')[0] ?? ''] ?? [];
  // A kind without questions of its own still gets the question about original or copy.
  return [...(PART_QUESTIONS[partKind(categoryId)[0]] ?? []), FOR_ALL_PARTS];
}
