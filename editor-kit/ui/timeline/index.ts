/** Everything about time and sound that a selected clip, sound or animated element offers to bars, menus and inspectors. */
export { TrimInspector } from './trim'
