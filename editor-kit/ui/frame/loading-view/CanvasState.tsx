/*
 * Draws what the store lists for the time of loading: a spinner, and below it the translated
 * heading and paragraphs. The entries are told apart by their ids, and the texts keep the order of
 * the list.
 */
import { Icon } from 'editor-kit/ui/design-system'
import { type OrderComponent, useUserInterfaceStore } from 'editor-kit/ui/stores'
import { useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import { EditorHeading } from '../editor-config'
import styles from './CanvasState.module.css'

const spinner = 'zv.zelvan.loading.spinner'

/** Lies over the canvas until there is a design to show. */
export const CanvasState = observer(function CanvasState() {
  const { components, hash } = useUserInterfaceStore().getLoadingComponents()
  // What the filter drops tells whether there is a spinner: of three entries with one spinner two
  // remain, and 3 > 2 shows the icon.
  const texts = components.filter(({ id }) => id !== spinner)
  return (
    <div className={styles.block}>
      <div className={styles.content} data-cy="loading-engine">
        {components.length > texts.length && <Icon icon="@zelvan/EditorProgress" width={192} height={192} />}
        {texts.length > 0 && (
          <div className={styles.info}>
            {texts.map((entry) => (
              <LoadingText key={`${hash}-${entry.key ?? entry.id}`} {...entry} />
            ))}
          </div>
        )}
      </div>
    </div>
  )
})

function LoadingText({ id, content }: OrderComponent) {
  const t = useTranslate()
  const text = t(String(content ?? ''))
  if (id === 'zv.zelvan.loading.text') return <p className={styles.text}>{text}</p>
  // Of the entries left, only the two known ids are drawn.
  if (id !== 'zv.zelvan.loading.heading') return null
  return (
    <EditorHeading level={2} start={1} typographySize="large" multiline>
      {text}
    </EditorHeading>
  )
}
