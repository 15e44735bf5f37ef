export { RecentChats, type RecentChatsProperties } from './RecentChats'
