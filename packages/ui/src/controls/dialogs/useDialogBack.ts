import type { ModalProps } from 'react-native';

/** A phone asks an open dialog by itself. */
export const useDialogBack = (_dialog: ModalProps): void => undefined;
