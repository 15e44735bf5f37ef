import { messageOf } from 'basics/words'
import { Button, Dialog } from 'editor-kit/ui/design-system'
import { EditorHeading } from 'editor-kit/ui/frame'
import { localizeEngineError, useTranslate } from 'editor-kit/ui/translations'

interface CanvasErrorStateProps {
  readonly error: unknown
  /** The editor was there, and can't go on. */
  readonly hasStarted: boolean
}

/** Says in the editor's place why there is none, with the one way on that always works. */
export function CanvasErrorState({ error, hasStarted }: CanvasErrorStateProps) {
  const t = useTranslate()
  const texts = localizeEngineError(error, t)
  const sentence = texts?.message ?? t(hasStarted ? 'error.generic.description' : 'component.canvas.state.error')
  const reason = texts ? texts.description : messageOf(error)
  return (
    <Dialog
      show
      type="error"
      backdrop="opaque"
      aria-label={sentence}
      footer={
        <Dialog.Footer>
          <Button color="accent" name="role-dialog-button-cancel" onClick={() => location.reload()}>
            {t('common.reloadPage')}
          </Button>
        </Dialog.Footer>
      }
    >
      <EditorHeading level={3}>{t('error.generic')}</EditorHeading>
      <p>{sentence}</p>
      {reason && <p>{reason}</p>}
    </Dialog>
  )
}
