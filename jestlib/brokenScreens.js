// A screen or a part that fails while drawing leaves a message in its place, and a test that looks elsewhere would pass.
// A test that means it to fail takes `console.error` for itself.
const report = console.error;
let broken = [];

console.error = (...words) => {
  if (words[0] === '[ErrorBoundary]' || words[0] === '[SectionBoundary]') broken.push(words[1]);
  report(...words);
};

afterEach(() => {
  const [failure] = broken;
  broken = [];
  if (failure) throw failure;
});
