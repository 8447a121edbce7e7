import type { ReactNode } from 'react';
import { AuthContext, useAuth } from '../../session/ConsumerAuthContext';

/** Shows a part to a customer who shops alone: all ways to pay are open. */
export function OwnCustomer({ children }: { children: ReactNode }) {
  return <AuthContext value={{ ...useAuth(), assisted: false }}>{children}</AuthContext>;
}
