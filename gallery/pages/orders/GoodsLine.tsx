/*
 * Shows the goods line with three things, four, one and no list at all.
 */
import { GoodsLine } from '@marevo/ui';
import { Sample } from '../../frame/Sample';

/**
 * A thing counts as not cancelled unless told otherwise; only the iron is.
 */
const thing = (name: string, isCancelled = false) => ({ name, isCancelled });
const sugar = thing('Sugar 1 kg');
const rice = thing('Premium long grain rice from Namulonge 25 kg');
const iron = thing('Steam iron', true);

/**
 * The second sample passes the same sugar object twice, so its list has a duplicate.
 */
export const Page = () => (
  <>
    <Sample name="Three things, of which one was cancelled">
      <GoodsLine goods={[sugar, rice, iron]} />
    </Sample>
    <Sample name="More than three">
      <GoodsLine goods={[rice, iron, sugar, sugar]} />
    </Sample>
    <Sample name="One with a long name">
      <GoodsLine goods={[rice]} />
    </Sample>
    <Sample name="Not read yet">
      <GoodsLine />
    </Sample>
  </>
);
