import { requestCameraPermissionsAsync, requestMediaLibraryPermissionsAsync } from 'expo-image-picker';
import { Platform } from 'react-native';
import { askForCamera } from './askForCamera';

jest.mock('expo-image-picker', () => ({
  requestCameraPermissionsAsync: jest.fn(),
  requestMediaLibraryPermissionsAsync: jest.fn(),
}));

const YES = { granted: true, canAskAgain: true };
const NO = { granted: false, canAskAgain: true };
const NEVER = { granted: false, canAskAgain: false };

it.each([
  ['Android 13', 33, YES, NEVER, null],
  ['Android 13', 33, NO, YES, { of: 'camera', isFinal: false }],
  ['Android 9', 28, YES, YES, null],
  ['Android 9', 28, YES, NEVER, { of: 'storage', isFinal: true }],
])('%s (%d): camera %j, storage %j', async (_, version, camera, storage, refusal) => {
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(version);
  jest.mocked(requestCameraPermissionsAsync).mockResolvedValue(camera as never);
  jest.mocked(requestMediaLibraryPermissionsAsync).mockResolvedValue(storage as never);
  expect(await askForCamera()).toEqual(refusal);
});
