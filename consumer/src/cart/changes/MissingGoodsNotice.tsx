import { AnswerAlert } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useSyncExternalStore } from 'react';
import { missingGoods } from './missingGoods';

/** Tells a user who has left the page of an addition what did not get into the cart. */
export function MissingGoodsNotice() {
  const goods = missingGoods();
  const { missing } = useSyncExternalStore(goods.subscribe, goods.getView);
  const isInFront = useIsFocused();
  useEffect(() => {
    if (!isInFront) return;
    const since = Date.now();
    return () => goods.forgetRead(since);
  }, [isInFront, goods]);
  return missing.map(({ id, what, why, at }) => (
    <AnswerAlert key={`${id} ${at}`} tone="alert" title={`Problem with ${what}`}>
      {why}
    </AnswerAlert>
  ));
}
