interface HeaderSources {
  /** In whose name the call goes out; with `assistanceId` an agent acts for a customer. */
  session: { token: string | null; assistanceId: string | null };
  /** The call reads what anybody may read, so an agent's token is not sent. */
  isPublic?: boolean;
  /** The caller's own headers. They never replace those that carry the agent's rights. */
  own?: Record<string, string>;
}

export function callHeaders({ session, isPublic = false, own = {} }: HeaderSources): Headers {
  const { token, assistanceId } = session;
  const isAssisted = assistanceId !== null;
  const headers = new Headers({ 'Content-Type': 'application/json' });
  const authorize = () => headers.set('Authorization', `Bearer ${token}`);

  if (token !== null && !(isAssisted && isPublic)) authorize();
  for (const [name, value] of Object.entries(own)) headers.set(name, value);
  if (isAssisted && !isPublic) {
    headers.set('x-marevo-assistance', assistanceId);
    authorize();
  }
  return headers;
}
