/*
 * Turns the code words of the server into words for the user, by table first and by codeWords for
 * the rest.
 */
import { codeWords, lookUp } from '@marevo/ui';

/**
 * Orders, receipts and claims share this table, so a word has one meaning for all: OPEN reads
 * "Waiting for review" wherever it appears.
 */
const BUSINESS_ORDER_LABELS: Record<string, string> = {
  AWAITING_REVIEW: 'Waiting for supplier',
  ACCEPTED: 'Accepted by supplier',
  REJECTED: 'Declined',
  CANCELLED: 'Cancelled',
  EXPIRED: 'Expired',
  DELIVERED: 'Delivered',
  COMPLETED: 'Completed',
  OPEN: 'Waiting for review',
  ESCALATED: 'Sent to support',
  SUPPLIER_DISPUTED: 'Supplier disagrees',
  WITHDRAWN: 'Withdrawn',
  MISSING: 'Missing',
  DAMAGED: 'Damaged',
  REJECTED_GOODS: 'Not accepted',
  EXCESS: 'Extra goods',
  NOT_RECEIVED: 'Not counted',
  FULLY_RECEIVED: 'Counted',
  RECEIVED_WITH_ISSUES: 'Problems recorded',
  CLOSED: 'Closed',
};

/** What a word of the server about an order, its goods or its claims means. */
export const businessOrderText = (word: string): string => lookUp(BUSINESS_ORDER_LABELS, word) ?? codeWords(word);
