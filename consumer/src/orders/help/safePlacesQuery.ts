import { queryOptions } from '@tanstack/react-query';
import { listSafePlaces } from '../../api/calls/deliveryHelp';

export const safePlacesQuery = queryOptions({ queryKey: ['secure-locs'], queryFn: listSafePlaces, retry: false });
