// What the person has made so far: chats, saved designs, styles and packs, each as a screen of the main window, and the
// latest chats for its sidebar. The window hands in the records and does what the callbacks ask for.

export { ChatsScreen, type ChatsScreenProperties } from './chats/ChatsScreen'
export type { DesignAction } from './chats/designAction'
export { DesignsScreen, type DesignsScreenProperties, type LibrarySelection } from './designs/DesignsScreen'
export { CreatePackSheet, type CreatePackSheetProperties } from './packs/CreatePackSheet'
export type { PackStart } from './packs/packStart'
export { RecentChats, type RecentChatsProperties } from './recent/RecentChats'
export { StylesScreen, type StylesScreenProperties } from './styles/StylesScreen'
