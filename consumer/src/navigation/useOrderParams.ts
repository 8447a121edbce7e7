import { NavigationRouteContext } from '@react-navigation/native';
import { useContext } from 'react';
import type { ConsumerRouteParams } from './routes';

type OrderParams = Partial<ConsumerRouteParams['OrderDetail']>;

/** What the page of an order was opened with, for its parts. They also stand outside of it. */
export const useOrderParams = (): OrderParams => (useContext(NavigationRouteContext)?.params ?? {}) as OrderParams;
