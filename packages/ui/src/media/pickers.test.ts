import { askMediaPermission, fileSize, pickPhoto, pickVideoFile } from '@marevo/device';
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
    expect(askMediaPermission).toHaveBeenCalledWith(source);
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

  it('opens nothing without permission', async () => {
    answers.mediaAllowed = false;
    await expect(pickImage({ source: 'camera' })).rejects.toThrow('Allow camera access to take a photo.');
    await expect(pickImage()).rejects.toThrow('Photo permission was denied.');
    await expect(pickVideo()).rejects.toThrow('Media permission was denied.');
    expect(pickPhoto).not.toHaveBeenCalled();
    expect(pickVideoFile).not.toHaveBeenCalled();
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

  it('asks for 60 seconds, or 300 for a product', async () => {
    await pickVideo();
    await pickVideo({ productVideo: true });
    expect(jest.mocked(pickVideoFile).mock.calls).toEqual([[{ maxSeconds: 60 }], [{ maxSeconds: 300 }]]);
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
