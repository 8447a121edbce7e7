export const keepPicture: typeof import('./keepPicture').keepPicture = async ({ base64, mimeType }) => {
  const content = await fetch(`data:${mimeType};base64,${base64}`);
  return URL.createObjectURL(await content.blob());
};
