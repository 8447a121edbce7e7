import type { ModalProps } from 'react-native';

/** A phone tells an open dialog by itself that its back button was pressed. */
export const useDialogBack = (_dialog: ModalProps): void => undefined;
