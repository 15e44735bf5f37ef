// What the person has made so far: chats, saved designs, styles and packs, each as a screen of the main window. The window
// hands in the records and does what the callbacks ask for. The latest chats of its sidebar are in `renderer/library/recent`.

export { ChatsScreen } from './chats/ChatsScreen'
export type { DesignAction } from './chats/designAction'
export { DesignsScreen, type LibrarySelection } from './designs/DesignsScreen'
export { CreatePackSheet } from './packs/CreatePackSheet'
export type { PackStart } from './packs/packStart'
export { StylesScreen } from './styles/StylesScreen'
