export { loadAppFonts } from './loadAppFonts';
