import { Dialog, Heading } from 'editor-kit/ui/design-system'
import { localizeEngineError, useTranslate } from 'editor-kit/ui/translations'

/** Stands where the canvas would be when the engine couldn't start. */
export function CanvasErrorState({ error }: { readonly error: unknown }) {
  const t = useTranslate()
  const texts = localizeEngineError(error, t)
  const message = texts?.message ?? t('component.canvas.state.error')
  return (
    <Dialog show type="error" aria-label={message}>
      <Heading level={1}>{message}</Heading>
      {texts?.description && <p>{texts.description}</p>}
    </Dialog>
  )
}
