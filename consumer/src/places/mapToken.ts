import { settings } from '@marevo/device';
import { publicMapboxToken } from '@marevo/ui';

/** The map token of this build. */
export const mapboxPublicToken = publicMapboxToken(settings.mapToken);
