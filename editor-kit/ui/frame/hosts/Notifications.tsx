/*
 * Shows the notices of the user interface store as items in one container, and beside them an item
 * for choosing how long notices stay. Two hooks feed that store while the component is mounted:
 * one opens the choice when a first notice has arrived, the other turns history reports from the
 * engine into notices. The component is an observer, so what the hooks and the click handlers
 * change in the store comes back as a new render. The chosen time is kept in the configuration
 * store and sets the timeout of both kinds of item.
 */
import { useStableCallback } from 'basics/react'
import type { EngineNotification } from 'editor-kit/engine'
import { Notification } from 'editor-kit/ui/design-system'
import { useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import {
  type NotificationDismissal,
  type NotificationSpec,
  useConfigurationStore,
  useUserInterfaceStore,
} from 'editor-kit/ui/stores'
import { type Translate, useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import { PartBoundary } from '../panel'
import { useFeature } from '../permissions'
import { splitHistoryLabel, undoNoticeText } from './undoNotice'

/**
 * Times are in milliseconds, and 'never' stands for no timeout. The order here is the order in
 * which the choices are listed.
 */
export const notificationDismissalOptions: readonly NotificationDismissal[] = [5000, 10_000, 20_000, 'never']

/** Who meets the choice for the first time has the time to read it. */
const introductionTime = 10_000

/** The design is drawn first, and whoever undoes several steps in a row is told once. */
const undoNoticeDelay = 300

/** The notices in the corner, and the choice of how long they stay. */
export const Notifications = observer(function Notifications() {
  const { notices } = useUserInterfaceStore()
  const configuration = useConfigurationStore()
  const isEnabled = useFeature('zv.zelvan.notifications')
  const t = useTranslate()
  useUndoNotices()

  const chosen = configuration.notificationDismissal
  // Both hooks stand before the early return, because React needs the same hooks in each render.
  // With the feature off the hint is not offered, while history notices still go to the store.
  useDismissalHint(isEnabled && chosen !== 'never')
  if (!isEnabled) return null

  const dismiss = (notice: NotificationSpec) => {
    // The timeout and a click both end here. The notice's own onDismiss runs only if the store
    // reports that this call dismissed it.
    if (notices.dismissNotification(notice)) notice.onDismiss?.()
  }
  const close = t('common.close')
  // A lower bound for the settings item, not its time. Introduced with 5000 chosen it stays
  // Math.max(10000, 5000) = 10000 ms, with 20000 chosen it stays 20000; opened by hand with 5000
  // chosen it stays 5000.
  const settingsTime = notices.notificationDismissalSettingsIntroducing ? introductionTime : 0
  return (
    <Notification.Container>
      {notices.shownNotifications.map((notice) => {
        const { id, type, message, duration, action } = notice
        // Errors and notices with an action wait for the person. Of the notice's own duration just
        // 'infinite' counts here; any other value gives way to the chosen time.
        const stays = type === 'error' || !!action || duration === 'infinite' || chosen === 'never'
        return (
          <PartBoundary key={id} part="A notice">
            <Notification.Item
              data-cy="notification"
              name={id}
              type={type === 'loading' ? 'info' : type}
              loading={type === 'loading'}
              timeoutDelay={stays ? undefined : chosen}
              timeoutAction={() => dismiss(notice)}
              retold={notice.retold}
              onClick={() => dismiss(notice)}
              ariaLabelCloseButton={close}
              action={
                action && {
                  label: t(action.label, { defaultValue: action.label }),
                  onClick: () => action.onClick({ id }),
                }
              }
              dismissalOpener={{
                label: t('notification.dismissal.open'),
                onClick: () => notices.openNotificationDismissalSettings(),
              }}
            >
              {t(message, { defaultValue: message })}
            </Notification.Item>
          </PartBoundary>
        )
      })}
      {notices.notificationDismissalSettingsOpen && (
        <Notification.Item
          key="zv.zelvan.notification.dismissalSettings"
          data-cy="notification-dismissal-settings"
          name="zv.zelvan.notification.dismissalSettings"
          timeoutDelay={chosen === 'never' ? undefined : Math.max(settingsTime, chosen)}
          timeoutAction={notices.closeNotificationDismissalSettings}
          onClick={notices.closeNotificationDismissalSettings}
          ariaLabelCloseButton={close}
          dismissalChoices={notificationDismissalOptions.map((choice) => ({
            ...dismissalChoiceLabel(choice, t),
            isActive: choice === chosen,
            onClick: () => configuration.setNotificationDismissal(choice),
          }))}
        >
          {t('notification.dismissal.label')}
        </Notification.Item>
      )}
    </Notification.Container>
  )
})

/**
 * Gives the label and the description of one choice, so that a list of choices elsewhere can use
 * the same words.
 */
export function dismissalChoiceLabel(choice: NotificationDismissal, t: Translate) {
  if (choice === 'never') {
    return { label: t('notification.dismissal.never'), description: t('notification.dismissal.never.description') }
  }
  // The texts take whole seconds as a parameter: 5000 becomes 5.
  const seconds = choice / 1000
  return {
    label: t('notification.dismissal.seconds', { seconds }),
    description: t('notification.dismissal.seconds.description', { seconds }),
  }
}

/** Opens the choice by itself with the first notice that a person sees. */
function useDismissalHint(isOffered: boolean): void {
  const { notices } = useUserInterfaceStore()
  // Read while the observer renders, so the first notice to arrive triggers a new render and makes
  // this true.
  const isDue = isOffered && !notices.hasSeenNotificationDismissalHint && notices.notifications.length > 0
  useEffect(() => {
    if (!isDue) return
    // Marking it seen makes isDue false, which keeps later notices from opening the choice again,
    // even if the person picked nothing.
    notices.markNotificationDismissalHintSeen()
    notices.openNotificationDismissalSettings({ introducing: true })
  }, [isDue, notices])
}

/** Says what was undone or done again, the latest only: whoever undoes much would have the canvas and its buttons covered. */
function useUndoNotices(): void {
  const { ui, feature } = useEditorSDK()
  const facade = useEngineFacade()
  const { notices } = useUserInterfaceStore()
  const t = useTranslate()
  // The id of the notice told last. It lives in a ref because changing it needs no render.
  const shown = useRef('')
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined)
  const tell = (message: string) => {
    // A notice that is still there gets the new text under its old id, and its item is signalled
    // through retold. Once it has been dismissed the search finds nothing, and a new notice is
    // shown.
    const former = notices.notifications.find(({ id }) => id === shown.current)
    if (former) {
      ui.updateNotification(former.id, { message })
      former.retold.emit()
    } else shown.current = ui.showNotification({ message, duration: 'short' })
  }
  // The same one throughout: plugins that bring their texts meanwhile keep nothing from being told.
  const hear = useStableCallback(({ i18n }: EngineNotification) => {
    // A label such as 'undo.x' is subject to the feature 'zv.zelvan.notifications.undo'. One
    // without an undo or redo prefix has no action and skips that check.
    const { action } = splitHistoryLabel(i18n)
    if (action && !feature.isEnabled(`zv.zelvan.notifications.${action}`)) return
    const message = undoNoticeText(i18n, t)
    if (!message) return
    // Each report replaces the one still waiting. Undoing at 0, 100 and 200 ms tells the third
    // text alone, at about 500 ms. A report without text has returned before this and leaves the
    // waiting one in place.
    clearTimeout(pause.current)
    pause.current = setTimeout(() => tell(message), undoNoticeDelay)
  })
  useEffect(() => {
    const stopListening = facade.addNotificationHandler(hear)
    // The timer is cleared too, or a report heard just before unmounting would still be told
    // afterwards.
    return () => {
      clearTimeout(pause.current)
      stopListening()
    }
  }, [facade, hear])
}
