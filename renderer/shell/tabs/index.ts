export { ChatInterruption, ConflictNotices, WaitingTabNotices } from './ChatNotices'
export { TabBar } from './TabBar'
