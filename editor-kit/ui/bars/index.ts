/** What the editor's bars and menus can hold, known by the ids that their orders name. */
export { suitsScene } from './dock/libraryEntry'
export { registerBars } from './registerBars'
