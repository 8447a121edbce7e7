import { createContext, useContext } from 'react';

/** Set by the wide layout of `AuthScreen`, whose brand panel already shows the logo. */
export const AuthWideContext = createContext(false);

export const useAuthWide = () => useContext(AuthWideContext);
