import type { QueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { isInDemo } from './openSandboxWorld';

/** The first words of the keys under which the apps read what the other side moves on: orders, prices and problems. */
const WATCHED: unknown[] = ['order-detail', 'order-payment', 'po', 'sales', 'rfqs', 'seller-rfqs', 'claims'];

/** The keys of what is read of a customer's business begin with "business"; these are their fourth words. */
const WATCHED_OF_BUSINESS: unknown[] = ['order', 'orders', 'wholesale-price-requests'];

const isWatched = ([first, , , name]: readonly unknown[]) =>
  WATCHED.includes(first) || (first === 'business' && WATCHED_OF_BUSINESS.includes(name));

const WATCH_MS = 10_000;

const isInView = (element: Element) => element.getClientRects().length > 0;

/**
 * While one of these is in view, nothing is read: a newer order would take away the chosen way to pay, or a PIN that is
 * being read out.
 */
const IN_USE = '[role="button"][aria-selected="true"], [aria-label^="Delivery PIN "]';

const isTyping = (field: HTMLInputElement) => field.value !== '' || field === document.activeElement;

const isBusy = () =>
  [...document.querySelectorAll(IN_USE)].some(isInView) ||
  [...document.querySelectorAll<HTMLInputElement>('input, textarea')].filter(isInView).some(isTyping);

/**
 * Reads the orders again and again. A phone would get an alert once somebody else has moved one on, but the gallery
 * gets none.
 */
export function useWatchedOrders(queries: QueryClient) {
  useEffect(() => {
    if (!isInDemo()) return;
    const timer = setInterval(() => {
      if (isBusy()) return;
      void queries.refetchQueries(
        { type: 'active', predicate: ({ queryKey }) => isWatched(queryKey) },
        { cancelRefetch: false },
      );
    }, WATCH_MS);
    return () => clearInterval(timer);
  }, [queries]);
}
