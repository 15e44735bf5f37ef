import type { BlockId, SceneLayout, SceneMode } from 'editor-kit/module'
import { applyPageFormat, spacePages } from 'editor-kit/ui/controller'
import { isDesignCapableMode, isLegacyVideoMode, isVideoCapableMode } from 'editor-kit/ui/design-rules'
import type { EngineFacade } from 'editor-kit/ui/editor-context'
import { documentFocusId } from 'editor-kit/ui/stores'
import { type PageSpec, type ResolvedPageSpec, resolvePageSpec } from './pageSpec'

export interface SceneCreateOptions {
  readonly mode?: SceneMode
  readonly pages?: readonly PageSpec[]
  /** Instead of `pages`: this many that are all alike. */
  readonly page?: PageSpec
  readonly pageCount?: number
  readonly layout?: SceneLayout
}

/** Between pages, in screen pixels. */
const spacing = 35
const black = { r: 0, g: 0, b: 0, a: 1 }

/** Opens a new design with the pages that a caller describes, or with the editor's usual page. */
export async function createScene(
  controller: EngineFacade,
  legacyChecks: boolean,
  { mode, pages, page, pageCount = 1, layout }: SceneCreateOptions = {},
): Promise<BlockId> {
  const { engine } = controller
  const { block, scene } = engine
  const [first, ...others] = pages ?? (page ? Array<PageSpec>(pageCount).fill(page) : [])
  if (!first) {
    const root = await controller.initializeEmptyScene(mode ?? null)
    if (layout) scene.setLayout(layout)
    return root
  }

  const firstPage = await resolvePageSpec(controller, first)
  const root = scene.create(layout ?? 'VerticalStack')
  if (mode) scene.setMode(mode)
  applyPageFormat(controller, root, firstPage)
  if (isDesignCapableMode(mode, legacyChecks)) spacePages(controller, spacing)
  else engine.editor.setSetting('page/title/show', false)
  addDescribedPage(firstPage)
  for (const spec of others) addDescribedPage(await resolvePageSpec(controller, spec))

  controller.getUndoManager().reset()
  await engine.actions.run('zoom.toPage', { page: 'first', autoFit: true })
  controller.requestFocus(block.findAllSelected()[0] ?? documentFocusId)
  return root

  function addDescribedPage({ preset, color }: ResolvedPageSpec): void {
    const added = controller.addPage()
    block.setWidth(added, preset.width)
    block.setHeight(added, preset.height)
    const fillColor = color ?? (isLegacyVideoMode(mode, legacyChecks) ? black : undefined)
    if (fillColor) block.setColor(block.getFill(added), 'fill/color/value', fillColor)
    if (!isVideoCapableMode(mode, legacyChecks)) return
    block.setDuration(added, 0)
    if (!controller.configuration.featureFlags?.usePageAsClip) block.removePageDurationSource(added)
  }
}
