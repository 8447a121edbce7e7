/** The layer that every dialog and pop-up list stands on: the platform's own. */
export { Modal } from 'react-native';
