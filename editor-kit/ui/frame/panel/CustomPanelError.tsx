/*
 * Shows an icon and the failure's own text as a heading; for an error that is `null` or
 * `undefined`, a translated general message takes its place.
 */
import { Icon } from 'editor-kit/ui/design-system'
import { useTranslate } from 'editor-kit/ui/translations'
import { EditorHeading } from '../editor-config'
import styles from './CustomPanelError.module.css'

/** What a panel shows whose content failed. */
export function CustomPanelError({ error }: { readonly error: unknown }) {
  const t = useTranslate()
  return (
    <div className={styles.block}>
      <Icon icon="@zelvan/Error" />
      <EditorHeading level={2} className={styles.heading}>
        {(error ? String(error) : '') || t('error.generic')}
      </EditorHeading>
    </div>
  )
}
