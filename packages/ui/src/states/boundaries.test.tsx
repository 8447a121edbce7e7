import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from '../controls/text/Text';
import { ErrorBoundary } from './ErrorBoundary';
import { SectionBoundary } from './SectionBoundary';

let broken: boolean;
let log: jest.SpyInstance;

function Part() {
  if (broken) throw new Error('No price');
  return <Text>The part</Text>;
}

beforeEach(() => {
  broken = true;
  log = jest.spyOn(console, 'error').mockImplementation(() => undefined);
});
afterEach(() => log.mockRestore());

it('shows what to do when a screen fails, and draws it again on "Try again"', () => {
  render(
    <ErrorBoundary>
      <Part />
    </ErrorBoundary>,
  );
  expect(screen.getByTestId('error-boundary')).toBeOnTheScreen();
  expect(screen.getByText('This screen stopped working')).toBeOnTheScreen();
  expect(screen.queryByText('Go to start')).toBeNull();
  expect(log).toHaveBeenCalledWith('[ErrorBoundary]', new Error('No price'), expect.stringContaining('Part'));

  fireEvent.press(screen.getByText('Try again'));
  expect(screen.getByText('This screen stopped working')).toBeOnTheScreen();
  broken = false;
  fireEvent.press(screen.getByText('Try again'));
  expect(screen.getByText('The part')).toBeOnTheScreen();
});

it('clears the failure on the way home', () => {
  const onHome = jest.fn(() => {
    broken = false;
  });
  render(
    <ErrorBoundary onHome={onHome}>
      <Part />
    </ErrorBoundary>,
  );
  fireEvent.press(screen.getByText('Go to start'));
  expect(onHome).toHaveBeenCalledTimes(1);
  expect(screen.getByText('The part')).toBeOnTheScreen();
});

it('draws the children again for a new reset key, and stays failed when the new ones fail too', () => {
  const at = (resetKey: string) => (
    <ErrorBoundary resetKey={resetKey}>
      <Part />
    </ErrorBoundary>
  );
  broken = false;
  render(at('rice'));
  broken = true;
  screen.rerender(at('beans'));
  expect(screen.getByText('This screen stopped working')).toBeOnTheScreen();
  screen.rerender(at('maize'));
  expect(screen.getByText('This screen stopped working')).toBeOnTheScreen();
  broken = false;
  screen.rerender(at('maize'));
  expect(screen.getByText('This screen stopped working')).toBeOnTheScreen();
  screen.rerender(at('millet'));
  expect(screen.getByText('The part')).toBeOnTheScreen();
});

it('replaces only the part of a page that failed', () => {
  render(
    <>
      <Text>The page</Text>
      <SectionBoundary>
        <Part />
      </SectionBoundary>
      <SectionBoundary label="The price">
        <Part />
      </SectionBoundary>
      <SectionBoundary label={null}>
        <Part />
      </SectionBoundary>
    </>,
  );
  const rest = ' could not be shown. Pull to refresh or open the page again.';
  expect(screen.getByText('The page')).toBeOnTheScreen();
  const told = screen.getAllByText(new RegExp(rest)).map(({ props }) => props.children);
  expect(told).toEqual([`This part of the page${rest}`, `The price${rest}`]);
  expect(log).toHaveBeenCalledWith('[SectionBoundary]', new Error('No price'), expect.stringContaining('Part'));
});
