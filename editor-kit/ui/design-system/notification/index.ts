export { Notification, type NotificationItemProps } from './Notification'
export { useDismissTimer } from './useDismissTimer'
