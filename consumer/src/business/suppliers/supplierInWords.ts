import type { BusinessSupplier } from '../../records/business/suppliers';
import { marketKindLabel } from '../market/marketKinds';

/** For screen readers: a seller may be saved from several marketplaces. */
export const supplierInWords = ({ name, kind }: Pick<BusinessSupplier, 'name' | 'kind'>): string =>
  `${name}, ${marketKindLabel(kind)}`;
