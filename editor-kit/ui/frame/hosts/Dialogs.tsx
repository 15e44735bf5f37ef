/*
 * Draws the current dialog of the notices in an overlay and keeps the queue moving when one fails
 * to draw. CurrentDialog observes the notices and closes a dialog by its id, after which it draws
 * whichever is current then. An error thrown while drawing is logged and puts WithoutTheFailed in
 * its place, which closes that dialog and resets the boundary so that CurrentDialog gets another
 * try.
 */
import {
  Button,
  Dialog,
  ErrorBoundary,
  ErrorBoundaryContext,
  Heading,
  OverlayPortal,
} from 'editor-kit/ui/design-system'
import { useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import { type DialogSpec, useUserInterfaceStore } from 'editor-kit/ui/stores'
import { useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import { useContext, useEffect } from 'react'
import styles from './Dialogs.module.css'

/** Shows the dialogs that were asked for, one after the other. One that can't be shown keeps none of the others waiting. */
export function Dialogs() {
  const { log } = useEngineFacade()
  return (
    <ErrorBoundary onError={(error) => log(`A dialog failed: ${error}`, 'Error')} fallback={<WithoutTheFailed />}>
      <CurrentDialog />
    </ErrorBoundary>
  )
}

/**
 * Draws nothing; it stands in as the fallback only for its effect.
 */
function WithoutTheFailed() {
  const { notices } = useUserInterfaceStore()
  const { ui } = useEditorSDK()
  const { log } = useEngineFacade()
  const reset = useContext(ErrorBoundaryContext)?.resetBoundary
  // Closing and resetting change the state of other components, which must not happen while React
  // renders.
  useEffect(() => {
    // The failed dialog is still the current one, as nothing has closed it yet.
    const failed = notices.getCurrentDialog()
    if (!failed) return
    try {
      ui.closeDialog(failed.id)
    } catch (error) {
      // Caught so that the reset below is still reached.
      log(`A dialog failed as it closed: ${error}`, 'Error')
    }
    // Comes after closing: the other way round, the boundary would draw the same dialog and fail
    // again.
    reset?.()
  }, [notices, ui, log, reset])
  return null
}

const CurrentDialog = observer(function CurrentDialog() {
  const { notices } = useUserInterfaceStore()
  const { ui } = useEditorSDK()
  const t = useTranslate()
  const dialog = notices.getCurrentDialog()
  // A text may be a translation key or plain words: what has no translation is shown as it stands.
  // Empty text isn't looked up.
  const translated = (text: string | undefined) => (text ? t(text, { defaultValue: text }) : '')
  const { title, messages } = textsOf(dialog?.content)
  const shownTitle = translated(title)
  const shownMessages = messages.map(translated)
  // One action or a list of them: flat makes a list of either.
  const actions = dialog?.actions ? [dialog.actions].flat() : []
  const cancel = dialog?.cancel
  // Dialog is drawn even when there is none to show, with show set to false; hence the optional
  // reads of its fields.
  return (
    <OverlayPortal>
      <Dialog
        show={!!dialog}
        type={dialog?.type}
        size={dialog?.size}
        backdrop={dialog?.backdrop}
        progress={dialog?.progress}
        clickOutsideToClose={dialog?.clickOutsideToClose}
        aria-label={shownTitle || shownMessages.join(' ')}
        onClose={() => dialog && ui.closeDialog(dialog.id)}
        footer={
          dialog &&
          (cancel || actions.length > 0) && (
            <Dialog.Footer>
              {cancel && (
                <Button
                  name="dialog-close"
                  variant={cancel.variant}
                  color={cancel.color}
                  onClick={() => cancel.onClick({ id: dialog.id })}
                >
                  {translated(cancel.label)}
                </Button>
              )}
              <div className={styles.buttonWrapper}>
                {actions.map(({ label, variant, color, onClick }, index) => (
                  <Button
                    key={index}
                    name={`dialog-action-${index}`}
                    variant={variant}
                    color={color}
                    onClick={() => onClick({ id: dialog.id })}
                  >
                    {translated(label)}
                  </Button>
                ))}
              </div>
            </Dialog.Footer>
          )
        }
      >
        {shownTitle && (
          <Heading level={1} multiline>
            {shownTitle}
          </Heading>
        )}
        {shownMessages.map((message, index) => (
          <p key={index}>{message}</p>
        ))}
      </Dialog>
    </OverlayPortal>
  )
})

function textsOf(content: DialogSpec['content'] | undefined): { title?: string; messages: readonly string[] } {
  if (content === undefined) return { messages: [] }
  // A plain string is a message without a title.
  const { title, message } = typeof content === 'string' ? { title: undefined, message: content } : content
  // A single message, a list or none all become a list, without empty entries: 'Saved' gives
  // ['Saved'], ['Saved', ''] gives the same, and undefined gives [].
  return { title, messages: [message ?? []].flat().filter(Boolean) }
}
