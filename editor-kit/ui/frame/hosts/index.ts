export { CustomPanels } from './CustomPanels'
export { Dialogs } from './Dialogs'
export { dismissalChoiceLabel, Notifications, notificationDismissalOptions } from './Notifications'
export { RegisteredPanels } from './RegisteredPanels'
