/** What can be known of a font without the engine. */
export { letterHeight } from './letterHeight'
