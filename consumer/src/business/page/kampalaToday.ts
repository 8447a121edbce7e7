import { serverNow } from '@marevo/ui';
import { ugandaDate } from '../../motorsProperty/visits/ugandaTime';

/** The day in Uganda, as "2026-12-24". */
export const kampalaToday = (): string => ugandaDate(serverNow());

/** The month in Uganda, as "2026-12". */
export const monthNow = (): string => kampalaToday().slice(0, 7);
