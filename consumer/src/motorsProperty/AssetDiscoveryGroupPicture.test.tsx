/*
 * Tests that a group's picture gives way to its icon on failure, and that the failure doesn't
 * stick to the next group.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from 'react-native';
import { AssetDiscoveryGroupPicture } from './AssetDiscoveryGroupPicture';
import { assetGroupPhoto } from './assetGroupPhoto';

it('shows the icon for a picture that fails or is not there, and tries the next group’s', () => {
  const group = (photoId: string) => <AssetDiscoveryGroupPicture photoId={photoId} icon="truck" />;
  render(group('property--land-and-plots'));
  const pictures = () => screen.UNSAFE_queryAllByType(Image).map(({ props }) => props.source);
  const land = assetGroupPhoto('property--land-and-plots');
  expect(pictures()).toContain(land);
  fireEvent(screen.UNSAFE_getAllByType(Image)[0] as never, 'error');
  expect(pictures()).not.toContain(land);
  // The rerender keeps the same place in the tree; only the key made from the photo id clears the
  // earlier failure.
  screen.rerender(group('motors-discovery-tricycle'));
  expect(pictures()).toContain(assetGroupPhoto('motors-discovery-tricycle'));
  screen.rerender(group('boats'));
  // An id without a photo must not leave an Image with an undefined source.
  expect(pictures()).not.toContain(undefined);
});
