/*
 * Puts a page into the scene and makes it the current one: the block is attached, a new one takes
 * its looks from the last page, then it is registered, selected and scrolled to. A block that is
 * passed in skips the step that copies size and fill.
 */
import type { BlockId } from 'editor-kit/module'
import { convertBlockColorsToColorMode } from 'editor-kit/ui/design-rules'
import type { EngineFacade } from 'editor-kit/ui/editor-context'
import { zoomToBlockWithPadding } from '../camera/zoomToBlockWithPadding'
import { scrollToPage } from './scrollToPage'

/** Puts a page into the scene, a new one by default, at the end or at an index, and goes there. */
export function addPage(facade: EngineFacade, given?: BlockId, index?: number): BlockId {
  const { engine, configurationStore, trelvo } = facade
  const { block, scene } = engine
  const root = facade.getScene()
  // Read before the page is attached, since afterwards the last page could be the new one, which
  // would then copy itself.
  const formerPages = scene.getPages()
  const parent = findPageParent(facade, root)
  const page = given ?? block.create('page')
  if (index === undefined) block.appendChild(parent, page)
  else block.insertChild(parent, page, index)
  if (given === undefined) designLikeOthers(facade, page, formerPages)

  // Follows the copying of the fill, so a colour taken from the last page is converted too.
  convertBlockColorsToColorMode(page, engine, configurationStore.colorPickerColorMode)
  facade.getPageManager().add(page)
  block.select(page)
  if (scene.isZoomAutoFitEnabled(root)) {
    const padding = trelvo?.utils.calculateViewportPadding()
    zoomToBlockWithPadding(engine, page, { x: padding?.paddingX ?? 0, y: padding?.paddingY ?? 0 })
  }
  scrollToPage(facade, page, true)
  facade.getUIEventEmitter().emit('action.page.add', { element: page })
  return page
}

/** The stack that lays the pages out, where they aren't placed by hand. */
function findPageParent({ engine: { block, scene } }: EngineFacade, root: BlockId): BlockId {
  if (scene.getLayout() === 'Free') return root
  // Only stacks directly below the scene count, and the last of them wins. Without one, the page
  // goes below the scene itself.
  return block.findByType('stack').findLast((stack) => block.getParent(stack) === root) ?? root
}

function designLikeOthers(facade: EngineFacade, page: BlockId, others: readonly BlockId[]): void {
  const { block } = facade.engine
  const last = others.at(-1)
  const takesLastSize = facade.configuration.featureFlags?.differentPageFormats && last !== undefined
  const { width, height } = takesLastSize
    ? { width: block.getFrameWidth(last), height: block.getFrameHeight(last) }
    : facade.getPageDimensions()
  block.setWidth(page, width)
  block.setHeight(page, height)
  if (last === undefined) return
  const [former, fill] = [block.getFill(last), block.getFill(page)]
  // A colour is copied only from one solid fill to another. After a page with any other fill, the
  // new page keeps the fill it was created with.
  const isPlain = (id: BlockId) => block.isValid(id) && block.getType(id) === '//zv.zelvan.ozm/fill/color'
  if (isPlain(former) && isPlain(fill))
    block.setColor(fill, 'fill/color/value', block.getColor(former, 'fill/color/value'))
}
