/** From now on it is always this time, so that the sample data looks the same on each day. Worlds can still skip ahead. */
export function stopClock(time: string): void {
  const at = Date.parse(time);
  globalThis.Date = new Proxy(Date, {
    construct: (RealDate, given) => Reflect.construct(RealDate, given.length ? given : [at]),
    get: (RealDate, name) => (name === 'now' ? () => at : Reflect.get(RealDate, name)),
  });
}
