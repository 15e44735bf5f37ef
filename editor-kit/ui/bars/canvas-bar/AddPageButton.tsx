/*
 * Draws the button that adds a page, and leaves the adding itself to the `page.add` command. It
 * shows only if the feature is on and the role may manage pages.
 */
import { Button } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { useFeature, useRolePermission } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'

const pageWithPlus = (
  <svg
    viewBox="0 0 24 24"
    width={24}
    height={24}
    fill="none"
    stroke="currentColor"
    strokeWidth={1.5}
    aria-hidden="true"
  >
    <path d="M14 3.75H7.5a.75.75 0 0 0-.75.75v15c0 .41.34.75.75.75h9a.75.75 0 0 0 .75-.75V7zM14 3.75V7h3.25M12 11v6M9 14h6" />
  </svg>
)

export const AddPageButton = observer(function AddPageButton() {
  const t = useTranslate()
  const { actions } = useEditorSDK()
  const isOffered = useFeature('zv.zelvan.page.add')
  const mayAdd = useRolePermission('editor/managePages')
  // Comes after all the hooks, since React needs the same hooks in the same order on each render,
  // even when nothing is shown.
  if (!mayAdd || !isOffered) return null
  return (
    <Button
      name="canvasControlsAddPage"
      data-cy="canvasControlsAddPage"
      icon={pageWithPlus}
      onClick={() => void actions.run('page.add')}
    >
      {t('action.page.add')}
    </Button>
  )
})
