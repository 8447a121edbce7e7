const BUDGET = /\bunder (\d+)( including delivery)?/i;
const AMOUNT = /\b(\d+) (units|kg|g|litres?|ml)\b/i;
const BRAND = /\bbrand (\S+)/i;

/** Searches that may mean several things. */
const UNCLEAR: Partial<Record<string, string[]>> = { oil: ['cooking oil', 'engine oil'] };

const UNITS: Record<string, string> = { units: 'UNIT', litres: 'LITRE' };

/** What a customer means with the words of a search. */
export function readSearch(q = '') {
  const budget = BUDGET.exec(q);
  const withoutBudget = q.replace(BUDGET, '');
  const amount = AMOUNT.exec(withoutBudget);
  const unit = amount?.[2]?.toLowerCase() ?? '';
  const words = withoutBudget.replace(AMOUNT, '').replace(BRAND, '$1').trim();
  return {
    /** The product alone. */
    words,
    intent: {
      budget: budget && { max: Number(budget[1]), basis: budget[2] ? 'DELIVERED_TOTAL' : 'ITEMS' },
      quantity: amount && { amount: Number(amount[1]), unit: UNITS[unit] ?? unit.toUpperCase() },
      brand: BRAND.exec(q)?.[1] ?? null,
    },
    choices: UNCLEAR[words.toLowerCase()],
  };
}
