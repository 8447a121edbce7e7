// The bundler puts each value in the place of its name, so every name must be written out in full.

const apiAddress = (process.env.EXPO_PUBLIC_API_ADDRESS || 'http://127.0.0.1:4010').replace(/\/$/, '');
/** The local platform API draws maps for any token. */
const localMapToken = process.env.EXPO_PUBLIC_API_ADDRESS ? '' : 'pk.local';

/** The settings of the build. Addresses stand with their scheme; hosts and domains are bare names. */
export const settings = {
  apiAddress,
  webHost: process.env.EXPO_PUBLIC_WEB_HOST || 'www.marevo.test',
  agentsAddress: process.env.EXPO_PUBLIC_AGENTS_ADDRESS || 'https://agents.marevo.test',
  merchantsDownloadAddress:
    process.env.EXPO_PUBLIC_MERCHANTS_DOWNLOAD_ADDRESS || 'https://merchants.marevo.test/download',
  mapAddress: (process.env.EXPO_PUBLIC_MAP_ADDRESS || `${apiAddress}/map`).replace(/\/$/, ''),
  /** Without a token, places are chosen without a map. */
  mapToken: process.env.EXPO_PUBLIC_MAP_TOKEN || localMapToken,
  /** Only a token that begins like this may be shown to a browser or sent from a phone. */
  mapTokenPrefix: process.env.EXPO_PUBLIC_MAP_TOKEN_PREFIX || 'pk.',
  cardPaymentDomain: process.env.EXPO_PUBLIC_CARD_PAYMENT_DOMAIN || 'cards.marevo.test',
  pushProjectId: process.env.EXPO_PUBLIC_PUSH_PROJECT_ID || '',
  releaseHosts: {
    consumer: process.env.EXPO_PUBLIC_CONSUMER_RELEASE_HOST || 'www.marevo.test',
    merchants: process.env.EXPO_PUBLIC_MERCHANTS_RELEASE_HOST || 'merchants.marevo.test',
    'delivery-partners': process.env.EXPO_PUBLIC_DELIVERY_PARTNERS_RELEASE_HOST || 'delivery.marevo.test',
    'pudo-partners': process.env.EXPO_PUBLIC_PUDO_PARTNERS_RELEASE_HOST || 'pudo.marevo.test',
    operations: process.env.EXPO_PUBLIC_OPERATIONS_RELEASE_HOST || 'operations.marevo.test',
  },
  /** Sign-in without Google, for development only. */
  devLoginEnabled: process.env.EXPO_PUBLIC_DEV_LOGIN === 'true',
  devAutoLoginPhone: process.env.EXPO_PUBLIC_DEV_LOGIN_PHONE || '',
} as const;
