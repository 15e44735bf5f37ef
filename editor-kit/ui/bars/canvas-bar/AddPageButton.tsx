import { Button } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { useRolePermission } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'

export const AddPageButton = observer(function AddPageButton() {
  const t = useTranslate()
  const { actions, feature } = useEditorSDK()
  const mayAdd = useRolePermission('editor/managePages')
  if (!mayAdd || !feature.isEnabled('zv.zelvan.page.add')) return null
  return (
    <Button
      name="canvasControlsAddPage"
      data-cy="canvasControlsAddPage"
      icon="@zelvan/Plus"
      onClick={() => void actions.run('page.add')}
    >
      {t('action.page.add')}
    </Button>
  )
})
