import type { TrelvoEngine } from 'editor-kit/engine'
import { Button, ButtonGroup, Tooltip, useContainerSize } from 'editor-kit/ui/design-system'
import { useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import { followsDesign } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'

/** From this width on, bars have room for words. */
export const wideBar = 480

export const HistoryControls = followsDesign(function HistoryControls({ engine }: { readonly engine: TrelvoEngine }) {
  const t = useTranslate()
  const { feature } = useEditorSDK()
  const undoManager = useEngineFacade().getUndoManager()
  const isWide = useContainerSize('embedViewport').width >= wideBar
  if (engine.scene.get() === null || !feature.isEnabled('zv.zelvan.navigation.undoRedo')) return null
  const [undo, redo] = [t('component.undo.undo'), t('component.undo.redo')]
  return (
    <div data-cy="undo-redo-buttons">
      <ButtonGroup>
        <Tooltip label={isWide ? undefined : undo}>
          <Button
            name="undo"
            icon="@zelvan/Undo"
            aria-label={undo}
            isDisabled={!engine.editor.canUndo()}
            onClick={() => undoManager.undo()}
          >
            {isWide && undo}
          </Button>
        </Tooltip>
        <Tooltip label={redo}>
          <Button
            name="redo"
            icon="@zelvan/Redo"
            aria-label={redo}
            isDisabled={!engine.editor.canRedo()}
            onClick={() => undoManager.redo()}
          />
        </Tooltip>
      </ButtonGroup>
    </div>
  )
})
