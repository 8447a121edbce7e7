// A screen or a part that fails while drawing leaves a message in its place, and a test that looks elsewhere would pass.
// A test that means it to fail takes `console.error` for itself.
const report = console.error;
let broken = [];

/** React says so of each answer that comes after a test has looked: hundreds of lines in which a failure is lost. */
const isLateDrawing = (word) => String(word).includes('not wrapped in act(');

console.error = (...words) => {
  if (isLateDrawing(words[0])) return;
  if (words[0] === '[ErrorBoundary]' || words[0] === '[SectionBoundary]') broken.push(words[1]);
  report(...words);
};

afterEach(() => {
  const [failure] = broken;
  broken = [];
  if (failure) throw failure;
});
