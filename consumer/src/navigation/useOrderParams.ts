import { NavigationRouteContext } from '@react-navigation/native';
import { useContext } from 'react';
import type { ConsumerRouteParams } from './routes';

type OrderParams = Partial<ConsumerRouteParams['OrderDetail']>;

/** What the page of an order was opened with, for its parts. On other pages, these find no such parameters. */
export const useOrderParams = (): OrderParams => (useContext(NavigationRouteContext)?.params ?? {}) as OrderParams;
