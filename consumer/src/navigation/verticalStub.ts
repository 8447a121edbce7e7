export const HOME_VERTICAL_ORDER = ['SHOP', 'EATS', 'MARKET', 'HEALTH', 'FARM', 'BUILD', 'MOTORS', 'PROPERTY'] as const;
export const buildNavigationEnabled = () => true;
export const healthNavigationEnabled = () => true;
export const farmNavigationEnabled = () => true;
export const assistantTargetFor = (_route?: string, _params?: unknown) => ({ route: 'Assistant' as const, params: {} });
