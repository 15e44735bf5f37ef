/*
 * Shows a warning for as long as there is a refusal to explain. It keeps no state: the owner
 * passes the refusal in, and both the close button and the dialog's own closing call
 * `dismissError`, which has to clear it.
 */
import { Button, Dialog, OverlayPortal } from 'editor-kit/ui/design-system'
import { EditorHeading } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import type { CombineRefusal } from './useBooleanOperations'

interface BooleanOperationsErrorDialogProps {
  readonly error: CombineRefusal | undefined
  readonly dismissError: () => void
}

/** Says why shapes could not be combined, and what helps. */
export function BooleanOperationsErrorDialog({ error, dismissError }: BooleanOperationsErrorDialogProps) {
  const t = useTranslate()
  // The refusal is itself part of the translation keys, so each one needs a title and a
  // `.description`. Without a refusal no key is built.
  const title = error && t(`error.booleanOperation.${error}`)
  return (
    <OverlayPortal>
      <Dialog
        show={error !== undefined}
        type="warning"
        aria-label={title}
        onClose={dismissError}
        footer={
          <Dialog.Footer>
            <Button name="boolean-operations-error-close" variant="regular" onClick={dismissError}>
              {t('common.close')}
            </Button>
          </Dialog.Footer>
        }
      >
        <EditorHeading level={1}>{title}</EditorHeading>
        <p>{error && t(`error.booleanOperation.${error}.description`)}</p>
      </Dialog>
    </OverlayPortal>
  )
}
