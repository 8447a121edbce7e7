import type { QueryClient } from '@tanstack/react-query';
import { createContext } from 'react';

type CancelledCheck = (queries: QueryClient, orderId: string) => Promise<boolean>;

/** Tells right before a payment whether its order was cancelled on another phone meanwhile. */
export const CancelledCheckContext = createContext<CancelledCheck>(async () => false);
