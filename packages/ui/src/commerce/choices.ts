// The rules behind `CustomizationPicker`, for pickers that draw the same choices in another form.
export { chosenValues, extraPrice } from './customizationOption';
export { isChoiceFull, pressChoice } from './pressChoice';
