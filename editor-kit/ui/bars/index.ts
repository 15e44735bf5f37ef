/** What the editor's bars and menus can hold, known by the ids that their orders name. */
export { registerBars } from './registerBars'
