import type { onPhotoChosen as phone } from './onPhotoChosen';

/** Listens only for chosen files: a browser doesn't always tell when its file dialog was cancelled. */
export const onPhotoChosen: typeof phone = (listener) => {
  const look = ({ target }: Event) => {
    if (target instanceof HTMLInputElement && target.files?.length) listener();
  };
  document.addEventListener('change', look, true);
  return () => document.removeEventListener('change', look, true);
};
