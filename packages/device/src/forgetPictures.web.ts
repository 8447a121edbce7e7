/** The browser keeps what it has shown by its own rules. */
export const forgetPictures: typeof import('./forgetPictures').forgetPictures = () => undefined;
