/*
 * Lists checks as rows of label and value, where `lineOf` finds the value for each dimension in
 * the trust records, worded for vehicles or property.
 */
import { KeyValueList } from '@marevo/ui';
import type { AssetListingDetail } from '../../records/assets/AssetListing';
import type { Checks, motorCheckLine } from './trustChecks';

interface CheckRowsProps {
  checks: Checks;
  trust: AssetListingDetail['trust'];
  lineOf: typeof motorCheckLine;
}

/** How far each check is. */
export const CheckRows = ({ checks, trust, lineOf }: CheckRowsProps) => (
  <KeyValueList columns={1} items={checks.map(([dimension, label]) => ({ label, value: lineOf(trust, dimension) }))} />
);
