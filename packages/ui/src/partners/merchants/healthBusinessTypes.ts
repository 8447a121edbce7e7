import { isRecord } from '../../network/isRecord';
import { keysIn } from './draftReaders';

/** The category of medicines and health goods. Retailers and wholesalers who choose it sell health products, too. */
export const HEALTH_REGISTRATION_ROOT = 'pharmacy-health-wellness';

export const HEALTH_BUSINESS_TYPES = {
  PHARMACY: 'Pharmacy or drug shop',
  MEDICAL_SUPPLIES: 'Medical equipment and supplies',
  HEALTH_PRODUCTS: 'Other health products',
};

/** Whether a business with these categories, by activity, sells anything for health. */
export function hasHealthRegistration(categoryIds: unknown): boolean {
  if (!isRecord(categoryIds)) return false;
  const { HEALTH, RETAIL, WHOLESALE } = categoryIds;
  const holdsRoot = (list: unknown) => Array.isArray(list) && list.includes(HEALTH_REGISTRATION_ROOT);
  return (Array.isArray(HEALTH) && HEALTH.length > 0) || holdsRoot(RETAIL) || holdsRoot(WHOLESALE);
}

export const healthBusinessTypes = (value: unknown) => keysIn(HEALTH_BUSINESS_TYPES, value);

/** Whether the chosen types are valid. They are optional, but go only with categories for health. */
export function validHealthBusinessTypes(types: unknown, categoryIds: unknown): boolean {
  if (types === undefined || types === null) return true;
  if (!Array.isArray(types) || healthBusinessTypes(types).length !== types.length) return false;
  return types.length === 0 || hasHealthRegistration(categoryIds);
}
