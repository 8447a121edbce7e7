import { settings } from '@marevo/device';
import { publicMapboxToken, setMapboxPublicToken } from '@marevo/ui';

/** The map token of this build. Once this file is loaded, maps without a token of their own use it too. */
export const mapboxPublicToken = publicMapboxToken(settings.mapToken);

setMapboxPublicToken(mapboxPublicToken);
