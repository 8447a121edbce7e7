import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { PhotoDraftStrip } from './PhotoDraftStrip';

const photo = { base64: 'AA==', mediaType: 'image/png' };

function Draft() {
  const [photos, setPhotos] = useState([photo, photo, photo]);
  return (
    <PhotoDraftStrip photos={photos} onRemove={(place) => setPhotos((now) => now.filter((_, at) => at !== place))} />
  );
}

it('removes one photo by a double tap', async () => {
  render(<Draft />);
  const remove = screen.getByRole('button', { name: 'Remove photo 1' });
  await act(async () => {
    fireEvent.press(remove);
    fireEvent.press(remove);
  });
  expect(screen.getAllByRole('button')).toHaveLength(2);
});
