import { useKeptForm } from '@marevo/ui/writes';
import { accountKey } from '../api/clientSession';
import { useBuyer } from '../session/useBuyer';
import { NO_PLACE } from './newPlace';

/** A place that is being added. Whoever begins it in an order finds it again in the delivery settings. */
export function useNewPlace() {
  const { key } = useBuyer();
  return useKeptForm([accountKey('new place'), key[0]], NO_PLACE);
}
