// Buying by the sack and the carton, for the wholesale side and for business customers of the shop.
export { PARTS_ROOT } from './spareParts';
export { TRADE_UNITS, type TradeUnit, tradeUnitText, unitLabel } from './tradeUnits';
export {
  buyingQuantityProblem,
  estimatedPiecePrice,
  MAX_QUANTITY,
  type QuantityLimits,
  wholesaleQuantityChoices,
} from './wholesaleQuantity';
