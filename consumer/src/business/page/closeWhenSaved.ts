/** For `onDone` of a write: closes its form, unless more was typed meanwhile. Then the user reads what `saved` answers. */
export const closeWhenSaved = (saved: () => string | undefined, close: () => void) => () => {
  const news = saved();
  if (!news) close();
  return news;
};
