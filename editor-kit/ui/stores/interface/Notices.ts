import { createEmitter } from 'editor-kit/engine'
import { makeAutoObservable, observable, observableRef } from 'mobx'
import { storeDismissalIntroduced, wasDismissalIntroduced } from '../settings/notificationDismissal'

export interface NotificationSpec {
  readonly id: string
  /** A key of the translations, or the text itself. */
  readonly message: string
  readonly type?: 'info' | 'success' | 'warning' | 'error' | 'loading'
  readonly duration?: 'short' | 'medium' | 'long' | 'infinite'
  readonly action?: { readonly label: string; readonly onClick: (notice: { id: string }) => void }
  /** Called when the notice is dismissed by hand or by its time, not when it is taken away. */
  readonly onDismiss?: () => void
}

interface ShownNotification extends NotificationSpec {
  /** The same is said once more: the notice stays as long as a new one, and is read out again. */
  readonly retold: ReturnType<typeof createEmitter<void>>
}

export interface DialogAction {
  readonly label: string
  readonly onClick: (dialog: { id: string }) => void
  readonly variant?: 'regular' | 'plain'
  readonly color?: 'accent' | 'danger'
}

export interface DialogSpec {
  readonly type?: 'regular' | 'info' | 'success' | 'warning' | 'error' | 'loading'
  readonly content: string | { readonly title?: string; readonly message: string | readonly string[] }
  readonly actions?: DialogAction | readonly DialogAction[]
  /** Stands before the actions. */
  readonly cancel?: DialogAction
  readonly clickOutsideToClose?: boolean
  readonly onClose?: () => void
  readonly size?: 'regular' | 'large'
  readonly progress?: 'indeterminate' | number | { readonly value: number; readonly max: number }
  readonly backdrop?: 'transparent' | 'opaque'
}

type Changes<Spec> = Partial<Spec>

/** What the editor tells the person: notices, dialogs, and what a screen reader says. */
export class Notices {
  notifications: readonly ShownNotification[] = []
  hasSeenNotificationDismissalHint = wasDismissalIntroduced()
  notificationDismissalSettingsOpen = false
  notificationDismissalSettingsIntroducing = false
  /** An element of the host's, for all but the dialogs. */
  place: HTMLElement | undefined
  readonly dialogs = observable.map<string, DialogSpec>({}, { deep: false })
  announcement: { readonly message: string; readonly id: number } | undefined

  constructor() {
    makeAutoObservable(
      this,
      { notifications: observableRef, place: observableRef, announcement: observableRef, dialogs: false },
      { autoBind: true },
    )
  }

  /** Without those that only say what an earlier one says already. */
  get shownNotifications(): readonly ShownNotification[] {
    return this.notifications.filter((notification) => this.alike(notification)[0] === notification)
  }

  addNotification(notification: NotificationSpec): void {
    this.alike(notification)[0]?.retold.emit()
    this.notifications = [...this.notifications, { ...notification, retold: createEmitter() }]
  }

  /** The person has done with what it says. Answers whether it was still there. */
  dismissNotification(notification: NotificationSpec): boolean {
    for (const { id } of this.alike(notification)) this.removeNotification(id)
    return this.removeNotification(notification.id)
  }

  updateNotification(id: string, changes: Changes<NotificationSpec>): void {
    const index = this.notifications.findIndex((notification) => notification.id === id)
    const former = this.notifications[index]
    if (former) this.notifications = this.notifications.with(index, { ...former, ...changes })
  }

  removeNotification(id: string): boolean {
    const index = this.notifications.findIndex((notification) => notification.id === id)
    if (index >= 0) this.notifications = this.notifications.toSpliced(index, 1)
    return index >= 0
  }

  private alike(notification: NotificationSpec): readonly ShownNotification[] {
    return this.notifications.filter((each) => each.id === notification.id || saysTheSame(each, notification))
  }

  setPlace(element: HTMLElement | undefined): void {
    this.place = element
  }

  markNotificationDismissalHintSeen(): void {
    this.hasSeenNotificationDismissalHint = true
    storeDismissalIntroduced()
  }

  openNotificationDismissalSettings({ introducing = false } = {}): void {
    this.notificationDismissalSettingsOpen = true
    this.notificationDismissalSettingsIntroducing = introducing
  }

  closeNotificationDismissalSettings(): void {
    this.notificationDismissalSettingsOpen = false
    this.notificationDismissalSettingsIntroducing = false
  }

  addDialog(id: string, spec: DialogSpec): void {
    this.dialogs.set(id, spec)
  }

  updateDialog(id: string, changes: Changes<DialogSpec> | ((spec: DialogSpec) => Changes<DialogSpec>)): void {
    const spec = this.dialogs.get(id)
    if (spec) this.dialogs.set(id, { ...spec, ...(typeof changes === 'function' ? changes(spec) : changes) })
  }

  getDialog(id: string): (DialogSpec & { readonly id: string }) | undefined {
    const spec = this.dialogs.get(id)
    return spec && { ...spec, id }
  }

  /** The one dialog that is shown; the others wait for it. */
  getCurrentDialog(): (DialogSpec & { readonly id: string }) | undefined {
    const [first] = this.dialogs.keys()
    return first === undefined ? undefined : this.getDialog(first)
  }

  removeDialog(id: string): void {
    this.dialogs.delete(id)
  }

  /** Says a text to screen readers, also when it is the same as before. */
  announce(message: string): void {
    this.announcement = { message, id: (this.announcement?.id ?? 0) + 1 }
  }
}

/** A notice that leads somewhere, or belongs to work under way, stands for itself. */
const saysTheSame = (one: NotificationSpec, other: NotificationSpec) =>
  one.message === other.message &&
  one.type === other.type &&
  [one, other].every(({ type, action, onDismiss }) => type !== 'loading' && !action && !onDismiss)
