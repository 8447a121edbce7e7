// A multiple of 3, so that the pieces join without padding, and few enough to pass as arguments of one call.
const PIECE = 6144;

export function bytesToBase64(bytes: Uint8Array): string {
  let text = '';
  for (let start = 0; start < bytes.length; start += PIECE) {
    text += btoa(String.fromCharCode(...bytes.subarray(start, start + PIECE)));
  }
  return text;
}
