import { Button, Heading } from 'editor-kit/ui/design-system'
import { localizeEngineError, useTranslate } from 'editor-kit/ui/translations'
import styles from './EditorFailure.module.css'

/** Says in the editor's place why there is none, with the one way on that always works. */
export function EditorFailure({ error }: { error: unknown }) {
  const t = useTranslate()
  const texts = localizeEngineError(error, t)
  return (
    <div role="alert" className={styles.block}>
      <Heading start={2} typographySize="large" multiline>
        {texts?.message ?? t('component.canvas.state.error')}
      </Heading>
      <span>{texts ? texts.description : error instanceof Error ? error.message : String(error)}</span>
      <Button color="accent" onClick={() => location.reload()}>
        {t('common.reloadPage')}
      </Button>
    </div>
  )
}
