/*
 * Draws the undo and redo buttons for the open scene. The outer component decides whether the pair
 * appears and whether there is room for words; each button then watches the engine for whether its
 * step is possible, and on a click asks the facade for its undo manager and calls the method that
 * bears the button's name.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import { Button, ButtonGroup, Tooltip, useContainerSize, useEngineSelector } from 'editor-kit/ui/design-system'
import { useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import { followsDesign } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import styles from './HistoryControls.module.css'

/** From this width on, bars have room for words. */
export const wideBar = 480

export const HistoryControls = followsDesign(function HistoryControls({ engine }) {
  const { feature } = useEditorSDK()
  // A width of exactly 480 counts as wide. Only undo is told of it, so redo stays a bare icon in a
  // wide bar too.
  const isWide = useContainerSize('embedViewport').width >= wideBar
  if (engine.scene.get() === null || !feature.isEnabled('zv.zelvan.navigation.undoRedo')) return null
  return (
    <div data-cy="undo-redo-buttons">
      <ButtonGroup>
        <HistoryButton name="undo" icon="@zelvan/Undo" isPossible={({ editor }) => editor.canUndo()} isWide={isWide} />
        <HistoryButton name="redo" icon="@zelvan/Redo" isPossible={({ editor }) => editor.canRedo()} />
      </ButtonGroup>
    </div>
  )
})

interface HistoryButtonProps {
  /**
   * Also the method called on the undo manager and the end of the translation key, so it can't be
   * renamed here alone.
   */
  readonly name: 'undo' | 'redo'
  readonly icon: string
  readonly isPossible: (engine: TrelvoEngine) => boolean
  /** It shows its name beside the icon. */
  readonly isWide?: boolean
}

/** Most steps change one of the two only. */
function HistoryButton({ name, icon, isPossible, isWide = false }: HistoryButtonProps) {
  const t = useTranslate()
  const facade = useEngineFacade()
  // Read out in either case; the tooltip shows it only when the button doesn't spell it out.
  const label = t(`component.undo.${name}`)
  return (
    <Tooltip label={isWide ? undefined : label}>
      <Button
        name={name}
        icon={icon}
        aria-label={label}
        className={styles.button}
        isDisabled={!useEngineSelector(facade.engine, isPossible)}
        onClick={() => facade.getUndoManager()[name]()}
      >
        {isWide && label}
      </Button>
    </Tooltip>
  )
}
