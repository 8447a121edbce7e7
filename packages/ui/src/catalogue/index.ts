// Category pictures, for the roots of the feature packages and their catalogue screens.
export { CategoryPicture } from './CategoryPicture';
export { CategoryPicturesProvider } from './CategoryPicturesProvider';
export { categoryPicturePlan } from './categoryPicturePlan';
