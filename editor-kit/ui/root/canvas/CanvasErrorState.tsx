import { Button, Heading } from 'editor-kit/ui/design-system'
import { localizeEngineError, useTranslate } from 'editor-kit/ui/translations'
import styles from './CanvasErrorState.module.css'

interface CanvasErrorStateProps {
  readonly error: unknown
  /** The editor was there, and can't go on. */
  readonly hasStarted: boolean
}

/** Says in the editor's place why there is none, with the one way on that always works. */
export function CanvasErrorState({ error, hasStarted }: CanvasErrorStateProps) {
  const t = useTranslate()
  const texts = localizeEngineError(error, t)
  return (
    <div role="alert" className={styles.block}>
      <Heading start={2} typographySize="large" multiline>
        {texts?.message ?? t(hasStarted ? 'error.generic.description' : 'component.canvas.state.error')}
      </Heading>
      <span>{texts ? texts.description : error instanceof Error ? error.message : String(error)}</span>
      <Button color="accent" name="role-dialog-button-cancel" onClick={() => location.reload()}>
        {t('common.reloadPage')}
      </Button>
    </div>
  )
}
