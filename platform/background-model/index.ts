/** Tells a thing from a plain or softly changing ground, by colour alone. It stands for a trained model. */
export { findForeground } from './findForeground'
