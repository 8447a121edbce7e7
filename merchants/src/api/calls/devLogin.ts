import { post } from '../call';

/** Signs in by a phone number alone. Only development builds have it; it is absent from what people install. */
export const devLogin = __DEV__
  ? (actorType: string, phone: string) => post('/auth/dev-login', { actorType, phone })
  : undefined;
