import { createContext, useContext } from 'react';

/** Whether the on-screen keyboard is up. */
export const ConsumerEditingContext = createContext(false);

export const useConsumerEditing = () => useContext(ConsumerEditingContext);

export { useKeyboardShown as useConsumerEditingState } from '@marevo/ui/useKeyboardShown';
