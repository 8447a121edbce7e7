// What the gallery builds its shop from: there, a customer can be signed in and any screen be opened at once.

import { startProcessServices } from './api/processServices';

export { setBaseUrl } from './api/baseUrl';
export { BrowseFloatingCart } from './navigation/browseCart/BrowseFloatingCart';
export { BrowseHeaderCart } from './navigation/browseCart/BrowseHeaderCart';
export { ConsumerNavigation } from './navigation/ConsumerNavigation';
export { AssistedAuthProvider } from './session/AssistedAuthProvider';
export { AuthProvider } from './session/AuthProvider';
export { useAuth } from './session/ConsumerAuthContext';
export { consumerSessionFromResponse } from './session/ConsumerSession';
export { openAssistedSession } from './session/openAssistedSession';

// Here a customer may sign in without an assisted session.
startProcessServices();
