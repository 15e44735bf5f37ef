export { RecentChats } from './RecentChats'
