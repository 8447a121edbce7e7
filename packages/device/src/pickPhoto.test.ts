import { launchCameraAsync, launchImageLibraryAsync } from 'expo-image-picker';
import { pickPhoto } from './pickPhoto';

const mockResize = jest.fn();
const mockSave = jest.fn(async () => ({ uri: 'file:///mock/cache/small.jpg', base64: '/9j/small' }));

jest.mock('expo-image-picker', () => ({ launchCameraAsync: jest.fn(), launchImageLibraryAsync: jest.fn() }));
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { JPEG: 'jpeg' },
  ImageManipulator: {
    manipulate: () => ({
      resize: mockResize,
      release: jest.fn(),
      renderAsync: async () => ({ saveAsync: mockSave, release: jest.fn() }),
    }),
  },
}));

const picked = (width: number, height: number) => ({
  canceled: false,
  assets: [{ uri: 'file:///mock/cache/original.png', width, height, mimeType: 'image/png' }],
});

beforeEach(() => jest.clearAllMocks());

it.each([
  ['a wide one', 4000, 3000, [{ width: 2048 }]],
  ['a tall one', 3000, 4000, [{ height: 2048 }]],
  ['a small one', 800, 600, undefined],
])('hands over %s as the JPEG that it has become', async (_, width, height, size) => {
  jest.mocked(launchCameraAsync).mockResolvedValue(picked(width, height) as never);
  expect(await pickPhoto({ source: 'camera', quality: 0.4 })).toEqual({ base64: '/9j/small', mimeType: 'image/jpeg' });
  expect(mockResize.mock.calls[0]).toEqual(size);
  expect(mockSave).toHaveBeenCalledWith({ base64: true, compress: 0.4, format: 'jpeg' });
});

it('gives null when the user cancels', async () => {
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: true, assets: null });
  expect(await pickPhoto({ source: 'library', quality: 0.6 })).toBeNull();
});
