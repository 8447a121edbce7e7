/*
 * Converts the shopping preferences between the stored record, the text in the form and the object
 * that is sent. A save runs from record to fields to sent object, and the check afterwards takes
 * the same path again.
 */
import { amountToType, typedAmount } from '@marevo/ui';
import type {
  FulfillmentPreference,
  ShoppingPreferences,
  ShoppingPreferencesRecord,
} from '../../records/account/profile';

/** The preferences as the form holds them. */
export interface PreferenceFields {
  brands: string;
  sizes: string;
  budgetMin: string;
  budgetMax: string;
  fulfillment: FulfillmentPreference | '';
}

/**
 * Missing lists and a missing way become empty text, so that no input gets null.
 */
export const preferenceFields = (record: ShoppingPreferencesRecord): PreferenceFields => ({
  brands: (record.preferred_brands ?? []).join(', '),
  sizes: (record.preferred_sizes ?? []).join(', '),
  budgetMin: amountToType(record.budget_min),
  budgetMax: amountToType(record.budget_max),
  fulfillment: record.fulfillment_preference ?? '',
});

/**
 * Blank means no limit and not 0. Text that typedAmount can't read would become NaN, so the form
 * keeps its button disabled for it.
 */
const budgetOf = (typed: string): number | undefined => (typed.trim() === '' ? undefined : Number(typedAmount(typed)));

/**
 * Drops blanks between commas: "Omo, , Sunlight," gives ["Omo", "Sunlight"].
 */
const listOf = (text: string) =>
  text
    .split(',')
    .map((one) => one.trim())
    .filter(Boolean);

/**
 * Without a chosen way the key is left out altogether.
 */
export const preferencesOf = (fields: PreferenceFields): ShoppingPreferences => ({
  preferredBrands: listOf(fields.brands),
  preferredSizes: listOf(fields.sizes),
  budgetMin: budgetOf(fields.budgetMin),
  budgetMax: budgetOf(fields.budgetMax),
  ...(fields.fulfillment !== '' && { fulfillmentPreference: fields.fulfillment }),
});

/** Whether the record holds what was sent. */
export function holdsPreferences(record: ShoppingPreferencesRecord, sent: ShoppingPreferences): boolean {
  // Both sides pass through the same conversion and their entries are sorted by key, so neither
  // key order nor null lists matter. The order within a list does.
  const now = preferencesOf(preferenceFields(record));
  return JSON.stringify(Object.entries(now).sort()) === JSON.stringify(Object.entries(sent).sort());
}
