/** On these routes a person acts for a business: tabs, chats and cart of the customer stay away. */
export const isBusinessWorkspaceRoute = (route: string | undefined): boolean =>
  route === 'BusinessAccounts' || route === 'BusinessWorkspace';
