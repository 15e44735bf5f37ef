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
type EditorRule = (facade: EngineFacade & { readonly activePageTracker: ActivePageTracker }) => () => void

const cropByDoubleClick: EditorRule = (facade) =>
  autorun(() => {
    const { engine, trelvo } = facade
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

const titlePagesInTheChosenLanguage: EditorRule = (facade) => {
  const { i18n } = facade
  const update = () => facade.engine.scene.get() !== null && facade.getPageManager().updatePageTitles()
  i18n.on('languageChanged', update)
  return () => i18n.off('languageChanged', update)
}

const followScene: EditorRule = (facade) => facade.engine.scene.onActiveChanged(() => facade.refreshAfterSceneChange())

const clampCamera: EditorRule = ({ engine }) => {
  engine._camera.clampCamera = true
  return () => {}
}

const followSelection: EditorRule = (facade) =>
  facade.engine.block.onSelectionChanged(() => {
    const [selected] = facade.engine.block.findAllSelected()
    if (selected === undefined) return
    updateActiveGroup(facade, selected)
    facade.activePageTracker.handleSelectionChange()
  })

/** Asking each of a design's thousands of blocks would take longer than what a selection changes. */
const playable = ['page', 'audio', 'fill/video'] as const

/** What was played by itself, to listen to it, ends when the person turns to something else. */
const endSoloPlayback: EditorRule = ({ engine: { block } }) =>
  block.onSelectionChanged(() => {
    for (const id of playable.flatMap((type) => block.findByType(type))) {
      if (!block.isSoloPlaybackEnabled(id) || !block.isPlaying(id)) continue
      block.setPlaying(id, false)
      block.setSoloPlaybackEnabled(id, false)
      block.setPlaybackTime(id, 0)
    }
  })

const keepRoomAroundDesign: EditorRule = (facade) => {
  const { engine } = facade
  const { scene, _camera: camera } = engine
  return camera.settings.subscribe(({ width, height }) => {
    const root = scene.get()
    if (root === null) return
    const { paddingX: x, paddingY: y } = facade.trelvo?.utils.calculateViewportPadding(width, height) ?? noPadding
    camera.viewportPadding.update({ x, y })
    const page = scene.getCurrentPage()
    if (!facade.trelvo || page === null || scene.getLayout() === 'Free' || !scene.isZoomAutoFitEnabled(root)) return
    zoomToBlockWithPadding(engine, page, { x, y })
  })
}
const noPadding = { paddingX: 0, paddingY: 0 }

function tidyTracks({ engine, configuration }: EngineFacade): void {
  const legacyChecks = usesLegacySceneModeChecks(configuration.featureFlags)
  if (isVideoCapableMode(engine.scene.getMode(), legacyChecks)) removeEmptyTracks(engine)
}

const tidyAfterDeletions: EditorRule = (facade) => {
  const { engine, activePageTracker } = facade
  return engine.event.subscribe([], (events) => {
    if (!events.some(({ type }) => type === 'Destroyed') || engine.scene.get() === null) return
    facade.getPageManager().updatePageTitles()
    activePageTracker.handleBlockDestroyed()
    tidyTracks(facade)
  })
}

/** A track goes after the step that emptied it, so that undoing the next step brings it back. */
const tidyAfterUndo: EditorRule = (facade) =>
  facade.getHistoryStateEmitter().addGlobalListener(() => {
    if (facade.engine.scene.get() !== null) tidyTracks(facade)
  })

/** An undone change is shown, wherever it was made. */
const showWhatWasRestored: EditorRule = (facade) =>
  facade.getHistoryStateEmitter().addGlobalListener((events) => {
    const { block, scene } = facade.engine
    if (!events.some(({ event }) => event === 'undo' || event === 'redo')) return
    const selected: BlockId | undefined = block.findAllSelected()[0]
    if (selected === undefined || scene.getLayout() === 'Free') return
    const page = facade.getParentPageOfDesignElement(selected)
    if (page === null || page === scene.getCurrentPage() || shareInSight(facade.engine, page) === 1) return
    scrollToPage(facade, page)
  })

/** However a preview ends, undo takes back steps of the design again. */
const endPreviewHistory: EditorRule = (facade) =>
  reaction(
    () => facade.roles.previewRole,
    (role) => {
      if (role === null) facade.getUndoManager().deactivatePreviewUndoStack()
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
