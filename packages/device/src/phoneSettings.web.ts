import type {
  openAppSettings as phoneApp,
  offerAppSettings as phoneOffer,
  openSecuritySettings as phoneSecurity,
} from './phoneSettings';

const nowhere = async () => {
  throw new Error('A browser has no phone settings.');
};

export const openSecuritySettings: typeof phoneSecurity = nowhere;
export const openAppSettings: typeof phoneApp = nowhere;
export const offerAppSettings: typeof phoneOffer = () => undefined;
