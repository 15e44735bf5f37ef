import { type EditorConfig, setupFacts, type ThemeName } from 'configurations'
import type { BlockId } from 'editor-kit/module'
import { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import { EditorAi, offerBackgroundRemoval } from '../ai'
import { watchNewPages } from '../canvas/layout/watchNewPages'
import { warnOfView } from '../controller/CanvasView'
import { EditorController } from '../controller/EditorController'
import { watchClipSync } from '../docks/watchClipSync'
import { guardEmptyCanvasDraws } from '../resources/guardEmptyCanvasDraws'
import { inlineLocalEditorAssets } from '../resources/localEditorAssets'
import { workspaceResourcesPlugin } from '../resources/workspaceResources'
import { setupOf } from '../setups/setupOf'
import type { EditorSaveEnvelope } from '../surface/EditorSurfaceHandle'
import { applyKitTheme } from '../top-bar/applyKitTheme'
import { followTopBarSwitch } from '../top-bar/topBarSwitch'
import { offerVariants } from '../variants'
import { applyTheme } from './applyTheme'
import { furnishEditor } from './furnishEditor'
import { engineOptions, prepareEditor } from './prepareEditor'
import { shareUploads } from './shareUploads'

/** How services know this window. */
const userId = 'brisel-app'

interface CreationOptions {
  /** Of the stored scene, where it has an archive. */
  readonly archiveUrl?: string | null
  readonly firstPageOnly?: boolean
  readonly showOutsidePage?: boolean
  /** Without a stored scene, begin with something to try the editor out on. */
  readonly sample?: boolean
  readonly theme?: ThemeName
  /** Whose files the scene may use. */
  readonly designId?: string
  readonly tabId?: string | null
}

/**
 * Builds the editor of one design tab inside an element, with everything that its setup offers. Without a stored scene it
 * begins with an empty page.
 */
export async function createDesignEditor(
  host: HTMLElement,
  given: EditorConfig,
  saved?: Pick<EditorSaveEnvelope, 'config' | 'scene'>,
  {
    archiveUrl,
    firstPageOnly = false,
    showOutsidePage = false,
    sample = false,
    theme = 'light',
    designId,
    tabId,
  }: CreationOptions = {},
): Promise<EditorController> {
  const config = saved?.config ?? given
  guardEmptyCanvasDraws()
  prepareEditor()
  const samplePictures = inlineLocalEditorAssets(setupOf(config).sampleFiles)
  samplePictures.catch(() => {})
  const trelvo = await TrelvoEditorSDK.create(host, { ...engineOptions, userId })
  let controller: EditorController | undefined
  try {
    applyKitTheme(host)
    await samplePictures
    await furnishEditor(trelvo, config)
    // Before there is anything to draw, which would be drawn again.
    applyTheme(trelvo, theme)
    await trelvo.engine.addPlugin(workspaceResourcesPlugin(designId))
    controller = new EditorController(trelvo, config)
    controller.registerCleanup(shareUploads(trelvo.engine.asset))
    Object.assign(controller.display, { firstPageOnly, showOutsidePage })
    controller.startsWithSample = sample
    await controller.open({ scene: saved?.scene, archiveUrl })
    collapseTimeline(trelvo)
    for (const follow of [trelvo.engine.editor.onHistoryUpdated, trelvo.engine.block.onSelectionChanged])
      controller.registerCleanup(follow(controller.followPages))
    const shown = controller
    if (setupFacts[config.setup].kind === 'photo')
      controller.registerCleanup(offerBackgroundRemoval(trelvo, controller.underWay))
    else {
      // A photo has no pages that could be exchanged.
      controller.variants = offerVariants(controller, designId, tabId)
      controller.registerCleanup(controller.variants.dispose)
      controller.registerCleanup(followTopBarSwitch(trelvo))
    }
    const { generates: media } = controller.setup
    if (designId && !sample && media.length > 0) {
      controller.ai = new EditorAi(trelvo, controller.dock, controller.underWay, { id: designId, tabId, userId, media })
      controller.registerCleanup(() => shown.ai?.dispose())
    }
    controller.registerCleanup(watchClipSync(trelvo.engine, () => shown.reloading || shown.renderingThumbnail))
    const { pagesLieApart, placesPages } = controller.setup
    if (pagesLieApart || placesPages) {
      const lookAt = (pageId: BlockId) => trelvo.actions.run('scroll.toPage', { pageId }).catch(warnOfView)
      controller.registerCleanup(watchNewPages(trelvo.engine, controller.setup, () => shown.reloading, lookAt))
    }
    return controller
  } catch (error) {
    if (controller) controller.dispose()
    else trelvo.dispose()
    throw error
  }
}

/** A film is looked at first, and cut when the person opens its timeline. */
function collapseTimeline({ actions, engine, feature }: TrelvoEditorSDK): void {
  if (feature.isEnabled('zv.zelvan.video.timeline', { engine })) actions.run('timeline.collapse').catch(() => {})
}
