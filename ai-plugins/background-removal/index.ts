/** Takes the ground away from pictures: a plugin for the editor, and the library that does the work. */
export * from './library'
export { type BackgroundRemovalOptions, BackgroundRemovalPlugin } from './plugin/BackgroundRemovalPlugin'
