import type { DialogSpec } from 'editor-kit/ui/stores'
import type { UserInterfaceAPI } from '../UserInterfaceAPI'

type Progress = DialogSpec['progress']
/** Keys of the translations, or the texts themselves. */
interface DialogTexts {
  readonly title?: string
  readonly message?: string | readonly string[]
}

export interface LoadingDialogOptions extends DialogTexts {
  readonly progress?: Progress
  readonly size?: DialogSpec['size']
  readonly cancelLabel?: string
  /** With either of these, the person is asked before anything is given up. */
  readonly abortTitle?: string
  readonly abortMessage?: string
  readonly abortLabel?: string
  readonly clickOutsideToClose?: boolean
  /** Without it, the person can only wait. */
  readonly onAbort?: () => void
  /** Called when the person has closed the good news. */
  readonly onDone?: () => void
}

export interface LoadingDialogHandle {
  readonly dialogId: string
  updateProgress(progress: Progress): void
  showSuccess(texts: DialogTexts): void
  showError(texts: DialogTexts): void
  close(): void
}

type Dialogs = Pick<UserInterfaceAPI, 'showDialog' | 'updateDialog' | 'closeDialog'>

const content = ({ title, message = '' }: DialogTexts) => (title === undefined ? { message } : { title, message })

/** One dialog that follows a piece of work from its beginning to its good or bad end. */
export function showLoadingDialog(ui: Dialogs, options: LoadingDialogOptions = {}): LoadingDialogHandle {
  const { progress = 0, size = 'large', cancelLabel = 'common.cancel', clickOutsideToClose = false } = options
  const { abortTitle, abortMessage, abortLabel = 'common.cancel', onAbort, onDone } = options
  const close = () => ui.closeDialog(dialogId)

  const askBeforeAborting = () =>
    ui.updateDialog(dialogId, {
      content: content({ title: abortTitle, message: abortMessage }),
      actions: {
        label: abortLabel,
        color: 'danger',
        onClick() {
          close()
          onAbort?.()
        },
      },
      cancel: { label: 'action.continue', onClick: () => ui.updateDialog(dialogId, loading) },
      clickOutsideToClose: false,
    })
  const loading: DialogSpec = {
    type: 'loading',
    size,
    content: content(options),
    cancel: undefined,
    clickOutsideToClose,
    actions: onAbort
      ? { label: cancelLabel, onClick: () => (abortTitle || abortMessage ? askBeforeAborting() : onAbort()) }
      : [],
  }
  const end = (type: 'success' | 'error', texts: DialogTexts): DialogSpec => ({
    type,
    content: content(texts),
    actions: { label: 'common.close', onClick: close },
    // The work may end while the person is asked whether to give it up.
    cancel: undefined,
    clickOutsideToClose: true,
  })

  const dialogId = ui.showDialog({ ...loading, progress })
  return {
    dialogId,
    updateProgress: (progress) => ui.updateDialog(dialogId, { progress }),
    showSuccess: (texts) => ui.updateDialog(dialogId, { ...end('success', texts), onClose: onDone }),
    showError: (texts) => ui.updateDialog(dialogId, end('error', texts)),
    close,
  }
}
