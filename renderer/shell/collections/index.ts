export { Chats, Designs, Styles } from './Collections'
export { PackCreation } from './PackCreation'
