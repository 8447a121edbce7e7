import type { PickedImage } from '@marevo/ui';

/** The picture of an account, as its owner reads it. */
export interface ProfilePicture {
  /** Null if there is no picture. */
  url: string | null;
  /** Says who sees what. */
  shownAs: string;
}

interface Call {
  method: 'GET' | 'POST' | 'DELETE';
  body?: object;
}

type Request = (path: string, call: Call) => Promise<unknown>;

export type ProfilePictureApi = ReturnType<typeof makeProfilePictureApi>;

/** The calls for the picture below the base path of an account's kind. */
export function makeProfilePictureApi(request: Request, base: string) {
  const call = (options: Call) => request(`${base}/profile-picture`, options) as Promise<ProfilePicture>;
  return {
    get: () => call({ method: 'GET' }),
    upload: (body: object) => call({ method: 'POST', body }),
    remove: () => call({ method: 'DELETE' }),
  };
}

const EXTENSIONS: Record<string, string | undefined> = {
  'image/jpeg': 'jpg',
  'image/png': 'png',
  'image/webp': 'webp',
};

export const pictureUpload = ({ base64, mediaType }: PickedImage) => ({
  dataBase64: base64,
  filename: `profile.${EXTENSIONS[mediaType] ?? 'jpg'}`,
});
