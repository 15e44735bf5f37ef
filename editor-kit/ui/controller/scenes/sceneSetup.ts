import type { BlockId } from 'editor-kit/module'
import type { EngineFacade, PageFormat } from 'editor-kit/ui/editor-context'

const pageTitles = {
  'page/title/show': true,
  'page/title/showOnSinglePage': false,
  'page/title/showPageTitleTemplate': true,
  'page/title/appendPageName': true,
  'page/title/separator': '·',
}

/** What a new scene says of its pages: unit, resolution and size. */
export function applyPageFormat({ engine: { block, scene } }: EngineFacade, root: BlockId, format: PageFormat): void {
  const { width, height, unit, fixedOrientation } = format.preset
  block.setFloat(root, 'scene/dpi', unit === 'Pixel' ? 72 : 300)
  scene.setDesignUnit(unit)
  block.setFloat(root, 'scene/pixelScaleFactor', 1)
  if (format.id) block.setString(root, 'scene/pageFormatId', format.id)
  block.setFloat(root, 'scene/pageDimensions/width', width)
  block.setFloat(root, 'scene/pageDimensions/height', height)
  block.setBool(root, 'scene/aspectRatioLock', true)
  block.setMetadata(root, 'fixedOrientation', String(fixedOrientation))
}

/** Lets pages lie in a row or column with their titles. The space between them is in screen pixels. */
export function spacePages({ engine: { block, editor } }: EngineFacade, spacing: number): void {
  const [stack] = block.findByType('stack')
  if (stack !== undefined) {
    block.setFloat(stack, 'stack/spacing', spacing)
    block.setBool(stack, 'stack/spacingInScreenspace', true)
  }
  for (const [setting, value] of Object.entries(pageTitles)) editor.setSetting(setting, value)
}
