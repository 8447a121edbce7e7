import { isActiveConsumerVerticalKey, isConsumerCommerceActive } from '../verticals/activeVerticals';
import type { ConsumerVerticalKey } from '../verticals/consumerVerticalContract';
import { anyOf, constructionGoodsQuery, healthcareGoodsQuery } from './goodsQueries';

type GoodsKey = Extract<ConsumerVerticalKey, 'BUILD' | 'SHOP' | 'HEALTH' | 'FARM' | 'MOTORS'>;

/** Narrower than the words of a search for vehicle parts: a request moves to Motors only when it clearly belongs there. */
const MOTOR_REQUEST = anyOf(
  'brake pads?',
  'spark plugs?',
  'motorcycle helmets?',
  'car batter(?:y|ies)',
  'engine oil',
  'car parts?',
  'motorcycle parts?',
  'truck parts?',
  'bicycle parts?',
  'windscreens?',
);

const FARM_REQUEST = anyOf(
  'maize seeds?',
  'planting seeds?',
  'seedlings?',
  'fertili[sz]ers?',
  'animal feeds?',
  'poultry feeds?',
  'farm inputs?',
  'agricultural supplies',
  'agrochemicals?',
);

const MOTORS_NAME = anyOf('marevo motors');

const GOODS_NAMES: [GoodsKey, RegExp][] = [
  ['BUILD', anyOf('marevo build')],
  ['SHOP', anyOf('marevo shop')],
  ['HEALTH', anyOf('marevo health')],
  ['FARM', anyOf('marevo farm')],
];

const sellsGoods = (key: GoodsKey) => isConsumerCommerceActive(key, 'GOODS_ORDER');

/** The marketplace whose goods a shopping request is about; null when it names several or none. */
export function assistantGoodsPresentation(
  current: string | null | undefined,
  text: string,
  shopAndBuild = isActiveConsumerVerticalKey('BUILD'),
): GoodsKey | null {
  const named = GOODS_NAMES.filter(([, name]) => name.test(text)).map(([key]) => key);
  const namesMotors = MOTORS_NAME.test(text);
  if (named.length + Number(namesMotors) > 1) return null;

  const isMotors = namesMotors || current === 'MOTORS' || (!current && MOTOR_REQUEST.test(text));
  if (named.length === 0 && isMotors && sellsGoods('MOTORS')) return 'MOTORS';

  const candidate = named[0] ?? current;
  if (!candidate) return byWords(text);
  if (candidate === 'HEALTH' || candidate === 'FARM') return sellsGoods(candidate) ? candidate : null;
  if (candidate === 'BUILD' || candidate === 'SHOP') return shopAndBuild ? candidate : null;
  return null;
}

function byWords(text: string): GoodsKey | null {
  const found: GoodsKey[] = [];
  if (healthcareGoodsQuery(text)) found.push('HEALTH');
  if (constructionGoodsQuery(text)) found.push('BUILD');
  if (FARM_REQUEST.test(text)) found.push('FARM');
  const [only, another] = found;
  return only && !another && sellsGoods(only) ? only : null;
}
