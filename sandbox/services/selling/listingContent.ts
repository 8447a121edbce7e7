import type { PackedMeasurements, PersonalListing } from '../../records/personalListing';
import { usedCategoriesIn } from '../../samples/categories';
import { PICKUP_POINTS } from '../../samples/pickupPoints';
import { questionsFor } from '../../samples/sellingQuestions';
import { record, text } from '../../server/fields';
import { Refusal } from '../../server/Refusal';

export const CONDITIONS = ['NEW', 'USED', 'REFURBISHED', 'OPEN_BOX'];
export const PHOTOS = { least: 2, most: 8 };

const MEASURES = ['weightKg', 'lengthCm', 'widthCm', 'heightCm'] as const;

function packed(sent: unknown): PackedMeasurements | null {
  if (sent === null) return null;
  const typed = record(sent);
  const [weightKg = '', lengthCm = '', widthCm = '', heightCm = ''] = MEASURES.map((name) => text(typed[name]));
  if ([weightKg, lengthCm, widthCm, heightCm].every((one) => Number(one) > 0)) {
    return { weightKg, lengthCm, widthCm, heightCm };
  }
  throw new Refusal(400, 'Fill in all packed measurements, or clear them.', { field: 'packedMeasurements' });
}

function price(sent: unknown): number {
  if (/^\d{1,12}$/.test(text(sent)) && Number(sent) > 0) return Number(sent);
  throw new Refusal(400, 'Enter a price in whole shillings.', { field: 'price' });
}

/** How each field of a request changes a listing. */
const FIELDS: Record<string, (sent: unknown) => Partial<PersonalListing>> = {
  title: (sent) => ({ title: text(sent) }),
  description: (sent) => ({ description: text(sent) }),
  categoryId: (sent) => ({ categoryId: text(sent) }),
  condition: (sent) => ({ condition: text(sent) }),
  conditionNote: (sent) => ({ conditionNote: text(sent) || null }),
  facts: (sent) => ({ facts: record(sent) as PersonalListing['facts'] }),
  price: (sent) => ({ price: price(sent) }),
  sellerPaysDelivery: (sent) => ({ sellerPaysDelivery: sent === true }),
  packedMeasurements: (sent) => ({ packed: packed(sent) }),
  originStationId: (sent) => ({ stationId: text(sent) }),
};

const isBetween = (value: string, least: number, most: number) => value.length >= least && value.length <= most;

function checkFacts({ categoryId, facts }: PersonalListing): void {
  const questions = questionsFor(categoryId);
  const stranger = Object.keys(facts).find((key) => !questions.some((one) => one.key === key));
  if (stranger) throw new Refusal(400, 'These details belong to another category.', { field: stranger });
  for (const { key, label, required, kind, choices } of questions) {
    const answer = text(facts[key]);
    const known = kind === 'YES_NO' ? ['YES', 'NO'] : choices;
    const isAnswered = answer ? kind === 'TEXT' || known.includes(answer) : !required;
    if (!isAnswered) throw new Refusal(400, `Answer the question “${label}”.`, { field: key });
  }
}

/** What a request changes in a listing. Refuses details that are missing, too long or impossible. */
export function contentAfter(before: PersonalListing, body: Record<string, unknown>): Partial<PersonalListing> {
  const changes = Object.entries(FIELDS).flatMap(([name, read]) => (name in body ? [read(body[name])] : []));
  const change: Partial<PersonalListing> = Object.assign({}, ...changes);
  const after = { ...before, ...change };
  const refuse = (isRight: boolean, message: string, field: string) => {
    if (!isRight) throw new Refusal(400, message, { field });
  };
  refuse(isBetween(after.title, 3, 120), 'Name the item in 3 to 120 letters.', 'title');
  refuse(isBetween(after.description, 10, 4000), 'Describe the item in 10 to 4,000 letters.', 'description');
  refuse((after.conditionNote ?? '').length <= 500, 'Describe the damage in up to 500 letters.', 'conditionNote');
  refuse(usedCategoriesIn(after.categoryId)[0] === after.categoryId, 'Choose a category.', 'categoryId');
  refuse(CONDITIONS.includes(after.condition), 'Choose the condition.', 'condition');
  refuse(
    PICKUP_POINTS.some(({ id }) => id === after.stationId),
    'Choose a pickup point.',
    'originStationId',
  );
  checkFacts(after);
  return change;
}
