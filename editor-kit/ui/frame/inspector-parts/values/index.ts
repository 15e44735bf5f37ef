export { lengthField } from './lengthField'
export { type NumericProperty, numericProperty } from './numericProperty'
export { PropertyNumberInput, PropertySlider } from './PropertyFields'
export { useBlockEdit } from './useBlockEdit'
