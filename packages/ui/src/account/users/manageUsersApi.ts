export interface ManagedUser {
  id: string;
  name: string;
  phone: string;
  role: string;
  /** Any other word than "ACTIVE" counts as suspended. */
  status: string;
}

/** What the host does for `ManageUsers`. Each call rejects on failure. */
export interface ManageUsersApi {
  list: () => Promise<ManagedUser[]>;
  add: (user: Pick<ManagedUser, 'name' | 'phone' | 'role'>) => Promise<unknown>;
  update: (id: string, change: { role: string } | { status: 'ACTIVE' | 'SUSPENDED' }) => Promise<unknown>;
  remove: (id: string) => Promise<unknown>;
}
