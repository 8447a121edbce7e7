import { fireEvent, render, screen } from '@testing-library/react-native';
import { CampaignSavings } from './CampaignSavings';
import { factSections } from './factSections';
import { ListingGalleryPresentation } from './ListingGalleryPresentation';

const photos = ['/1.png', '/2.png', '/3.png'].map((url) => ({
  url,
  derivatives: { detail: { url: `/detail${url}` } },
}));
const source = (index: number) => screen.getByTestId(`product-photo-${index}`).props.source.uri;
const scrollTo = (x: number) =>
  fireEvent.scroll(screen.getByTestId('product-photo-0'), { nativeEvent: { contentOffset: { x, y: 0 } } });

describe('gallery', () => {
  it('takes the picture made for the page, then the full one, then a placeholder', () => {
    render(<ListingGalleryPresentation gallery={photos.slice(0, 1)} name="Rice" baseUrl="https://a.test" />);
    expect(screen.getByRole('image', { name: 'Rice' })).toBeOnTheScreen();
    expect(source(0)).toBe('https://a.test/detail/1.png');
    fireEvent(screen.getByTestId('product-photo-0'), 'error');
    expect(source(0)).toBe('https://a.test/1.png');
    fireEvent(screen.getByTestId('product-photo-0'), 'error');
    expect(screen.getByText('No photo yet')).toBeOnTheScreen();
  });

  it('counts photos as they are turned by hand or by button', () => {
    render(<ListingGalleryPresentation gallery={photos} name="Rice" />);
    fireEvent(screen.getByTestId('product-photo-0'), 'layout', { nativeEvent: { layout: { width: 300 } } });
    expect(screen.getByLabelText('Rice, photo 2 of 3')).toHaveStyle({ width: 300 });
    expect(screen.getByRole('button', { name: 'Previous' })).toBeDisabled();

    scrollTo(290);
    expect(screen.getByText('2 of 3')).toBeOnTheScreen();

    fireEvent.press(screen.getByText('Next'));
    scrollTo(310); // still on the way
    expect(screen.getByText('3 of 3')).toBeOnTheScreen();
    expect(screen.getByRole('button', { name: 'Next' })).toBeDisabled();

    screen.rerender(<ListingGalleryPresentation gallery={photos.slice(0, 2)} name="Rice" />);
    expect(screen.getByText('2 of 2')).toBeOnTheScreen();
  });
});

it.each([
  [
    'all parts',
    { reference_price: '25000', savings: 5000, discount_percent: 20 },
    'UGX 25,000 · Save UGX 5,000 · 20% off',
  ],
  ['no saving', { reference_price: 25000, savings: '', discount_percent: 0 }, 'UGX 25,000'],
  ['no price before', { savings: 5000, discount_percent: 20 }, ''],
])('savings with %s', (_, label, text) => {
  render(<CampaignSavings label={{ name: 'Harvest', ...label }} />);
  const texts = screen.queryAllByText(/./).map((element) => element.props.children);
  expect(texts.join('').replace(/\s/g, ' ')).toBe(text);
});

describe('facts', () => {
  const titles = (...facts: Parameters<typeof factSections>) => factSections(...facts).map(({ title }) => title);

  it('says what the merchant left out', () => {
    expect(titles()).toEqual(['Condition', 'Description', 'Size and dimensions']);
    expect(factSections()[0]?.notes).toEqual([
      'The merchant has not stated the condition.',
      'The merchant is responsible for describing the condition accurately.',
    ]);
  });

  it('shows specifications for a brand alone, and only the description of prepared food', () => {
    expect(factSections({ brand: 'Nile', specifications: [] })[2]?.facts).toEqual(['Brand: Nile']);
    expect(titles({ prepared_food: true, description: 'Stew', brand: 'Nile' })).toEqual(['About this food']);
    expect(titles({ prepared_food: true })).toEqual([]);
  });
});
