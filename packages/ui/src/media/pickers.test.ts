import { askForCamera, discardFile, fileSize, offerAppSettings, pickPhoto } from '@marevo/device';
import { answers, resetDevice } from '@marevo/device/testing';
import { pickImage } from './pickImage';
import { pickVideo } from './pickVideo';

beforeEach(resetDevice);

describe('pickImage', () => {
  it.each([
    [undefined, 'library', 0.6],
    [{ source: 'gallery', productPhoto: true }, 'library', 0.5],
    [{ chatPhoto: true, productPhoto: true }, 'library', 0.4],
    [{ source: 'camera', searchPhoto: true }, 'camera', 0.4],
  ] as const)('%j opens the %s at quality %d', async (options, source, quality) => {
    expect(await pickImage(options)).toEqual({ base64: '/9j/AAAA', mediaType: 'image/jpeg' });
    expect(askForCamera).toHaveBeenCalledTimes(source === 'camera' ? 1 : 0);
    expect(pickPhoto).toHaveBeenCalledWith({ source, quality });
  });

  it('tells a JPEG among search photos by its data', async () => {
    answers.photo = { base64: '/9j/AAAA', mimeType: 'image/png' };
    expect(await pickImage({ searchPhoto: true })).toMatchObject({ mediaType: 'image/jpeg' });
    expect(await pickImage({ chatPhoto: true })).toMatchObject({ mediaType: 'image/png' });
  });

  it('gives nothing for a cancelled or empty photo', async () => {
    answers.photo = null;
    expect(await pickImage()).toBeNull();
    answers.photo = { mimeType: 'image/png' };
    expect(await pickImage()).toBeNull();
  });

  it.each([
    ['a file of no use', { code: 'ERR_IMAGE_PICKER' }, 'This photo could not be opened. Try another one.'],
    ['no room', { message: 'write failed: No space left on device' }, 'This phone is full. Make room, then try again.'],
  ])('says why a photo can’t be opened: %s', async (_, failure, text) => {
    jest.mocked(pickPhoto).mockRejectedValueOnce(Object.assign(new Error('Cannot load file'), failure));
    await expect(pickImage()).rejects.toThrow(text);
  });

  it.each([
    [{ of: 'camera', isFinal: false }, 'Allow camera access to take a photo.', 0],
    [{ of: 'storage', isFinal: true }, 'Allow storage access to take a photo.', 1],
  ] as const)('opens no camera after %j', async (refusal, reason, offers) => {
    answers.cameraRefusal = refusal;
    await expect(pickImage({ source: 'camera' })).rejects.toThrow(reason);
    expect(pickPhoto).not.toHaveBeenCalled();
    expect(offerAppSettings).toHaveBeenCalledTimes(offers);
  });
});

describe('pickVideo', () => {
  it('reads ranges, never past the end', async () => {
    const video = await pickVideo();
    expect(video).toMatchObject({ fileName: 'video.mp4', mediaType: 'video/mp4', size: 8 });
    const read = async (position: number, length: number) => [
      ...Buffer.from((await video?.readChunk(position, length)) ?? '', 'base64'),
    ];
    expect(await read(2, 3)).toEqual([2, 3, 4]);
    expect(await read(6, 100)).toEqual([6, 7]);
    expect(await read(9, 100)).toEqual([]);
  });

  it.each([
    ['a minute and a little', { seconds: 60.9, size: 25 * 1024 * 1024 }, {}, undefined],
    ['a long one', { seconds: 61 }, {}, 'That video is too long. Choose one of at most 60 seconds.'],
    ['a large one', { size: 25 * 1024 * 1024 + 1 }, {}, 'Choose a shorter one, of at most 25 MB.'],
    ['five minutes of a product', { seconds: 300, size: 9e8 }, { productVideo: true }, undefined],
    ['six', { seconds: 360 }, { productVideo: true }, 'Choose one of at most 5 minutes.'],
  ])('%s: keeps no copy of a refused video', async (_, video, options, problem) => {
    answers.video = { uri: 'file:///copy.mp4', size: 8, ...video };
    if (problem) await expect(pickVideo(options)).rejects.toThrow(problem);
    else (await pickVideo(options))?.discard();
    expect(discardFile).toHaveBeenCalledWith('file:///copy.mp4');
  });

  it('takes the size from the file when the picker tells none', async () => {
    answers.video = { uri: 'file:///a' };
    expect(await pickVideo()).toMatchObject({ fileName: 'video.mp4', mediaType: 'video/mp4', size: 8 });
    expect(fileSize).toHaveBeenCalledWith('file:///a');
    for (const bytes of [new Uint8Array(), undefined]) {
      answers.fileBytes = bytes;
      await expect(pickVideo()).rejects.toThrow('Could not read that video.');
    }
    answers.video = null;
    expect(await pickVideo()).toBeNull();
  });
});
