/** Where a control that asks the assistant leads, whatever screen it stands on. */
export const assistantTargetFor = (_route?: string, _params?: unknown) => ({ route: 'Assistant' as const, params: {} });
