import type { BlockId } from 'editor-kit/module'
import { convertBlockColorsToColorMode } from 'editor-kit/ui/design-rules'
import type { EngineFacade } from 'editor-kit/ui/editor-context'
import { zoomToBlockWithPadding } from '../camera/zoomToBlockWithPadding'
import { scrollToPage } from './scrollToPage'

/** Puts a page into the scene, a new one by default, at the end or at an index, and goes there. */
export function addPage(editor: EngineFacade, given?: BlockId, index?: number): BlockId {
  const { engine, configurationStore, trelvo } = editor
  const { block, scene } = engine
  const root = editor.getScene()
  const formerPages = scene.getPages()
  const parent = findPageParent(editor, root)
  const page = given ?? block.create('page')
  if (index === undefined) block.appendChild(parent, page)
  else block.insertChild(parent, page, index)
  if (given === undefined) designLikeOthers(editor, page, formerPages)

  convertBlockColorsToColorMode(page, engine, configurationStore.colorPickerColorMode)
  editor.getPageManager().add(page)
  block.select(page)
  if (scene.isZoomAutoFitEnabled(root)) {
    const padding = trelvo?.utils.calculateViewportPadding()
    zoomToBlockWithPadding(engine, page, { x: padding?.paddingX ?? 0, y: padding?.paddingY ?? 0 })
  }
  scrollToPage(editor, page, true)
  editor.getUIEventEmitter().emit('action.page.add', { element: page })
  return page
}

/** The stack that lays the pages out, where they aren't placed by hand. */
function findPageParent({ engine: { block, scene } }: EngineFacade, root: BlockId): BlockId {
  if (scene.getLayout() === 'Free') return root
  return block.findByType('stack').findLast((stack) => block.getParent(stack) === root) ?? root
}

function designLikeOthers(editor: EngineFacade, page: BlockId, others: readonly BlockId[]): void {
  const { block } = editor.engine
  const last = others.at(-1)
  const takesLastSize = editor.configuration.featureFlags?.differentPageFormats && last !== undefined
  const { width, height } = takesLastSize
    ? { width: block.getFrameWidth(last), height: block.getFrameHeight(last) }
    : editor.getPageDimensions()
  block.setWidth(page, width)
  block.setHeight(page, height)
  if (last === undefined) return
  const [former, fill] = [block.getFill(last), block.getFill(page)]
  const isPlain = (id: BlockId) => block.isValid(id) && block.getType(id) === '//zv.zelvan.ozm/fill/color'
  if (isPlain(former) && isPlain(fill))
    block.setColor(fill, 'fill/color/value', block.getColor(former, 'fill/color/value'))
}
