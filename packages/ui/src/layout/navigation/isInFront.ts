interface Target {
  name: string;
  params?: object;
}

/** Whether a stack shows just this already: a `push` of it is the second half of a double tap. */
export function isInFront(target: Target, { routes, index }: { routes: readonly Target[]; index: number }): boolean {
  const shown = routes[index];
  return target.name === shown?.name && JSON.stringify(target.params) === JSON.stringify(shown.params);
}
