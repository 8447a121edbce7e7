import { useQuery } from '@tanstack/react-query';
import type { ReturnableItem, ReturnCase } from '../../../records/orders/returnRecords';
import { orderReturnsQuery } from '../orderReturnsQuery';

/** More photos of one return are not taken. */
export const MAX_RETURN_PHOTOS = 6;

export const photosSent = ({ evidence }: Pick<ReturnCase, 'evidence'>): number => countOf(evidence, 'PHOTO');

const countOf = (evidence: ReturnCase['evidence'], kind: string) =>
  (evidence ?? []).filter((one) => one.kind === kind).length;

/** How many files of a kind one return has, among all of its order. */
export const filesSent = (items: readonly ReturnableItem[], caseId: string, kind: string): number =>
  countOf(items.find((item) => item.return?.return_case_id === caseId)?.return?.evidence, kind);

/** The returns as the section around this part has read them. Here they are only read again. */
export const useShownReturns = (orderId: string) => useQuery({ ...orderReturnsQuery(orderId), enabled: false });
