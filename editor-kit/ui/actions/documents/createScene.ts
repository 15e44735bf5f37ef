/*
 * Builds a scene from page descriptions, or leaves it to the facade's empty scene when there are
 * none. The first description also sets the format of the whole scene, and the others are resolved
 * one by one as their pages are added. Once all pages stand, the undo history starts afresh, the
 * view goes to the first page and the focus is set.
 */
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
  facade: EngineFacade,
  legacyChecks: boolean,
  { mode, pages, page, pageCount = 1, layout }: SceneCreateOptions = {},
): Promise<BlockId> {
  const { engine } = facade
  const { block, scene } = engine
  // `pages` wins over `page`. A `page` with a `pageCount` of 3 gives the same description three
  // times; an empty list or a count of 0 leaves `first` undefined and leads to the empty scene.
  const [first, ...others] = pages ?? (page ? Array<PageSpec>(pageCount).fill(page) : [])
  if (!first) {
    const root = await facade.initializeEmptyScene(mode ?? null)
    if (layout) scene.setLayout(layout)
    return root
  }

  // Resolved before `scene.create`, so a first description that can't be used fails before there
  // is a new scene.
  const firstPage = await resolvePageSpec(facade, first)
  const root = scene.create(layout ?? 'VerticalStack')
  if (mode) scene.setMode(mode)
  applyPageFormat(facade, root, firstPage)
  if (isDesignCapableMode(mode, legacyChecks)) spacePages(facade, spacing)
  else engine.editor.setSetting('page/title/show', false)
  addDescribedPage(firstPage)
  for (const spec of others) addDescribedPage(await resolvePageSpec(facade, spec))

  facade.getUndoManager().reset()
  await engine.actions.run('zoom.toPage', { page: 'first', autoFit: true })
  facade.requestFocus(block.findAllSelected()[0] ?? documentFocusId)
  return root

  function addDescribedPage({ preset, color }: ResolvedPageSpec): void {
    const added = facade.addPage()
    block.setWidth(added, preset.width)
    block.setHeight(added, preset.height)
    // The caller's color comes first. Without one, a legacy video page turns black, and another
    // page keeps the fill it was added with.
    const fillColor = color ?? (isLegacyVideoMode(mode, legacyChecks) ? black : undefined)
    if (fillColor) block.setColor(block.getFill(added), 'fill/color/value', fillColor)
    if (!isVideoCapableMode(mode, legacyChecks)) return
    block.setDuration(added, 0)
    if (!facade.configuration.featureFlags?.usePageAsClip) block.removePageDurationSource(added)
  }
}
