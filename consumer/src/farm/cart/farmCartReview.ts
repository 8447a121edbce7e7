import { isRecord } from '@marevo/ui/client';
import { hundredths } from '@marevo/ui/hundredths';
import { validFarmPack } from '../../catalogue/farm/farmPack';
import type { PackSize } from '../../records/goods/packSize';
import { hasFarmNames } from '../product/farmListing';
import type { FarmCartLine, FarmCartRequestLine } from './farmCartState';
import { farmLineTotal, farmSum } from './farmMoney';

/** Why a product can't be had as it stands in the cart. */
export const FARM_LINE_PROBLEMS = {
  UNAVAILABLE: 'No longer available',
  NOT_ENOUGH: 'Not enough stock. Choose fewer.',
  STOCK_UNKNOWN: 'Stock quantity not confirmed.',
  NEEDS_OPTIONS: 'This product needs additional choices.',
};

interface RefusedLine extends FarmCartRequestLine {
  state: keyof typeof FARM_LINE_PROBLEMS;
}

export interface CheckedFarmLine extends FarmCartRequestLine {
  state: 'CHECKED';
  name: string;
  merchant_name: string;
  merchant_city: string | null;
  pack: PackSize | null;
  /** For one selling unit, in hundredths of a shilling. */
  unit_minor: number;
  total_minor: number;
}

export type FarmReviewLine = RefusedLine | CheckedFarmLine;

/** What the server says about the stock and prices of a cart now. Nothing is reserved. */
export interface FarmCartReview {
  vertical: 'FARM';
  status: 'STAGED';
  /** One for each line that was asked about, in the same order. */
  lines: FarmReviewLine[];
  /** Null while a line has a problem. */
  goods_minor: number | null;
  delivery_minor: null;
  payable_minor: null;
}

export function farmReviewTotal(lines: readonly FarmReviewLine[]): number | null {
  const checked = lines.filter((line) => line.state === 'CHECKED');
  return checked.length === lines.length ? farmSum(checked.map((line) => line.total_minor)) : null;
}

const unreadable = () => new Error('Could not check your Farm cart.');

/** Takes an answer only as a whole: it must be about these very lines, and its sums must be right. */
export function parseFarmCartReview(reply: unknown, request: readonly FarmCartRequestLine[]): FarmCartReview {
  if (
    !isRecord(reply) ||
    reply.vertical !== 'FARM' ||
    reply.status !== 'STAGED' ||
    reply.delivery_minor !== null ||
    reply.payable_minor !== null ||
    !Array.isArray(reply.lines) ||
    reply.lines.length !== request.length
  ) {
    throw unreadable();
  }
  const answers: unknown[] = reply.lines;
  const lines = request.map((line, index) => parseLine(answers[index], line));
  const goods_minor = farmReviewTotal(lines);
  if (reply.goods_minor !== goods_minor) throw unreadable();
  return { vertical: 'FARM', status: 'STAGED', lines, goods_minor, delivery_minor: null, payable_minor: null };
}

function parseLine(answer: unknown, asked: FarmCartRequestLine): FarmReviewLine {
  const isAnswer =
    isRecord(answer) &&
    answer.listingId === asked.listingId &&
    answer.quantity === asked.quantity &&
    answer.groupId === asked.groupId &&
    answer.cityId === asked.cityId;
  if (!isAnswer) throw unreadable();
  if (isProblem(answer.state)) return { ...asked, state: answer.state };
  if (!isCheckedLine(answer)) throw unreadable();
  const { name, merchant_name, merchant_city, pack, unit_minor, total_minor } = answer;
  if (total_minor !== farmLineTotal(unit_minor, asked.quantity)) throw unreadable();
  return { ...asked, state: 'CHECKED', name, merchant_name, merchant_city, pack, unit_minor, total_minor };
}

const isProblem = (state: unknown): state is RefusedLine['state'] =>
  typeof state === 'string' && Object.hasOwn(FARM_LINE_PROBLEMS, state);

const isCheckedLine = (line: Record<string, unknown>): line is Record<string, unknown> & CheckedFarmLine =>
  line.state === 'CHECKED' &&
  hasFarmNames(line) &&
  (line.pack === null || validFarmPack(line.pack)) &&
  typeof line.unit_minor === 'number';

/** The product costs or holds something else than when it was put into the cart. */
export const hasFarmLineChanged = (
  { price, pack }: Pick<FarmCartLine, 'price' | 'pack'>,
  now: Pick<CheckedFarmLine, 'unit_minor' | 'pack'>,
): boolean =>
  now.unit_minor !== hundredths(price) || now.pack?.quantity !== pack?.quantity || now.pack?.unit !== pack?.unit;
