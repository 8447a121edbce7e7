import { Directory, File } from 'expo-file-system';
import { saveFile } from './saveFile';

const folder = new Directory('file:///mock/picked/directory');
const receipt = { name: 'receipt.pdf', mimeType: 'application/pdf', base64: 'JVBERi0=' };

beforeEach(() => folder.create({ intermediates: true, overwrite: true }));
afterEach(() => jest.restoreAllMocks());

const pickerFails = (code: string) =>
  jest.spyOn(Directory, 'pickDirectoryAsync').mockRejectedValue(Object.assign(new Error(code), { code }));

it('writes the bytes into the chosen folder', async () => {
  expect(await saveFile(receipt)).toBe('saved');
  expect(await new File(folder, 'receipt.pdf').text()).toBe('%PDF-');
});

it('takes a cancelled picker for an answer, and only that', async () => {
  pickerFails('ERR_PICKER_CANCELLED');
  expect(await saveFile(receipt)).toBe('cancelled');
  pickerFails('ERR_MISSING_ACTIVITY');
  await expect(saveFile(receipt)).rejects.toThrow('ERR_MISSING_ACTIVITY');
});

it('leaves nothing behind when the file is not wanted any more or can not be written', async () => {
  expect(await saveFile({ ...receipt, isStillWanted: () => false })).toBe('cancelled');
  expect(folder.list()).toEqual([]);
  jest.spyOn(File.prototype, 'write').mockImplementation(() => {
    throw new Error('The disk is full.');
  });
  await expect(saveFile(receipt)).rejects.toThrow('The disk is full.');
  expect(folder.list()).toEqual([]);
});
