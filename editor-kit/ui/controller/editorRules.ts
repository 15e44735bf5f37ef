import type { BlockId } from 'editor-kit/module'
import { isVideoCapableMode, removeEmptyTracks, usesLegacySceneModeChecks } from 'editor-kit/ui/design-rules'
import { generateThemeColorStyles, type ThemeColorKind } from 'editor-kit/ui/design-system'
import type { EngineFacade } from 'editor-kit/ui/editor-context'
import type { ConfigurationStore } from 'editor-kit/ui/stores'
import { autorun, reaction } from 'mobx'
import { assetRules } from './assets/assetRules'
import { shareInSight } from './camera/shareInSight'
import { zoomToBlockWithPadding } from './camera/zoomToBlockWithPadding'
import { updateActiveGroup } from './editing/groups'
import type { ActivePageTracker } from './pages/ActivePageTracker'
import { scrollToPage } from './scenes/scrollToPage'

/** Something that holds in every editor, whoever changes the design. Gives what ends it. */
type EditorRule = (editor: EngineFacade & { readonly activePageTracker: ActivePageTracker }) => () => void

const cropByDoubleClick: EditorRule = (editor) =>
  autorun(() => {
    const { engine, trelvo } = editor
    const isEnabled = trelvo?.feature.isEnabled('zv.zelvan.crop', { engine }) ?? true
    engine.editor.setSettingBool('doubleClickToCropEnabled', isEnabled)
  })

const speakTheChosenLanguage: EditorRule = ({ i18n, configurationStore }) =>
  autorun(() => void i18n.changeLanguage(configurationStore.locale))

const customColors = {
  background: 'customBackgroundColor',
  active: 'customActiveColor',
  accent: 'customAccentColor',
} as const satisfies Record<ThemeColorKind, keyof ConfigurationStore>

/** The page has these colours once, for all editors in it: one without colours of its own leaves them alone. */
const applyCustomColors: EditorRule = ({ configurationStore: store }) => {
  const endings = (Object.keys(customColors) as ThemeColorKind[]).map((kind) => {
    const read = () => store[customColors[kind]]
    const stop = reaction(read, (color) => generateThemeColorStyles(kind, color))
    return () => {
      stop()
      if (read()) generateThemeColorStyles(kind)
    }
  })
  return () => {
    for (const end of endings) end()
  }
}

const titlePagesInTheChosenLanguage: EditorRule = (editor) => {
  const { i18n } = editor
  const update = () => editor.engine.scene.get() !== null && editor.getPageManager().updatePageTitles()
  i18n.on('languageChanged', update)
  return () => i18n.off('languageChanged', update)
}

const followScene: EditorRule = (editor) => editor.engine.scene.onActiveChanged(() => editor.refreshAfterSceneChange())

const clampCamera: EditorRule = ({ engine }) => {
  engine._camera.clampCamera = true
  return () => {}
}

const followSelection: EditorRule = (editor) =>
  editor.engine.block.onSelectionChanged(() => {
    const [selected] = editor.engine.block.findAllSelected()
    if (selected === undefined) return
    updateActiveGroup(editor, selected)
    editor.activePageTracker.handleSelectionChange()
  })

/** What was played by itself, to listen to it, ends when the person turns to something else. */
const endSoloPlayback: EditorRule = ({ engine: { block } }) =>
  block.onSelectionChanged(() => {
    for (const id of block.findAll()) {
      if (!block.supportsPlaybackControl(id) || !block.isSoloPlaybackEnabled(id) || !block.isPlaying(id)) continue
      block.setPlaying(id, false)
      block.setSoloPlaybackEnabled(id, false)
      block.setPlaybackTime(id, 0)
    }
  })

const keepRoomAroundDesign: EditorRule = (editor) => {
  const { engine } = editor
  const { scene, _camera: camera } = engine
  return camera.settings.subscribe(({ width, height }) => {
    const root = scene.get()
    if (root === null) return
    const { paddingX: x, paddingY: y } = editor.trelvo?.utils.calculateViewportPadding(width, height) ?? noPadding
    camera.viewportPadding.update({ x, y })
    const page = scene.getCurrentPage()
    if (!editor.trelvo || page === null || scene.getLayout() === 'Free' || !scene.isZoomAutoFitEnabled(root)) return
    zoomToBlockWithPadding(engine, page, { x, y })
  })
}
const noPadding = { paddingX: 0, paddingY: 0 }

function tidyTracks({ engine, configuration }: EngineFacade): void {
  const legacyChecks = usesLegacySceneModeChecks(configuration.featureFlags)
  if (isVideoCapableMode(engine.scene.getMode(), legacyChecks)) removeEmptyTracks(engine)
}

const tidyAfterDeletions: EditorRule = (editor) => {
  const { engine, activePageTracker } = editor
  return engine.event.subscribe([], (events) => {
    if (!events.some(({ type }) => type === 'Destroyed') || engine.scene.get() === null) return
    editor.getPageManager().updatePageTitles()
    activePageTracker.handleBlockDestroyed()
    tidyTracks(editor)
  })
}

/** A track goes after the step that emptied it, so that undoing the next step brings it back. */
const tidyAfterUndo: EditorRule = (editor) =>
  editor.getHistoryStateEmitter().addGlobalListener(() => {
    if (editor.engine.scene.get() !== null) tidyTracks(editor)
  })

/** An undone change is shown, wherever it was made. */
const showWhatWasRestored: EditorRule = (editor) =>
  editor.getHistoryStateEmitter().addGlobalListener((events) => {
    const { block, scene } = editor.engine
    if (!events.some(({ event }) => event === 'undo' || event === 'redo')) return
    const selected: BlockId | undefined = block.findAllSelected()[0]
    if (selected === undefined || scene.getLayout() === 'Free') return
    const page = editor.getParentPageOfDesignElement(selected)
    if (page === null || page === scene.getCurrentPage() || shareInSight(editor.engine, page) === 1) return
    scrollToPage(editor, page)
  })

/** However a preview ends, undo takes back steps of the design again. */
const endPreviewHistory: EditorRule = (editor) =>
  reaction(
    () => editor.roles.previewRole,
    (role) => {
      if (role === null) editor.getUndoManager().deactivatePreviewUndoStack()
    },
  )

/** In the order in which they begin; they end the other way round. */
export const editorRules: readonly EditorRule[] = [
  followScene,
  cropByDoubleClick,
  speakTheChosenLanguage,
  applyCustomColors,
  titlePagesInTheChosenLanguage,
  clampCamera,
  followSelection,
  endSoloPlayback,
  keepRoomAroundDesign,
  tidyAfterDeletions,
  tidyAfterUndo,
  showWhatWasRestored,
  endPreviewHistory,
  assetRules,
]
