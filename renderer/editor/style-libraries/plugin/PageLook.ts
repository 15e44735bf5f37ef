import type { TrelvoEngine } from 'editor-kit'
import type { BlockId, ResultAsset, Vec2 } from 'editor-kit/module'
import { isPageBlock, isTextBlock, pageOf } from 'editor-kit/ui/design-rules'
import type { RGB, SchemeColors, TextStylePreset } from '../assets/StyleLibraries'
import { presetFontSize } from './presetFontSize'

type Blocks = Pick<TrelvoEngine, 'asset' | 'block' | 'scene'>

const colorFill = '//zv.zelvan.ozm/fill/color'
const opaque = (color: RGB) => ({ ...color, a: 1 })

/** How far two colours lie apart, squared; endlessly far where one of them isn't known. */
const distanceOf = (one: RGB | null | undefined, other: RGB | null | undefined) =>
  one && other
    ? (['r', 'g', 'b'] as const).reduce((sum, channel) => sum + (one[channel] - other[channel]) ** 2, 0)
    : Number.POSITIVE_INFINITY

/** Colours nearer than this can't be told apart at a glance. */
const unseen = 0.005

/** The scheme that a page of this colour belongs to: the one whose ground is nearest. */
function schemeFor(schemes: readonly SchemeColors[], page: RGB | undefined): SchemeColors | undefined {
  const distance = ({ background }: SchemeColors) => distanceOf(page, background)
  return schemes.reduce<SchemeColors | undefined>(
    (best, scheme) => (best && distance(best) <= distance(scheme) ? best : scheme),
    undefined,
  )
}

/** Gives blocks the look that the style wants on the page where they stand. */
export class PageLook {
  constructor(
    private readonly engine: Blocks,
    private readonly schemes: readonly SchemeColors[],
  ) {}

  /** The words stay, whatever the preset would have them say. */
  async restyle(id: BlockId, preset: ResultAsset): Promise<void> {
    const { asset, block } = this.engine
    const words = block.getString(id, 'text/text')
    await asset.defaultApplyAssetToBlock(preset, id)
    if (block.getString(id, 'text/text') !== words) block.replaceText(id, words)
    this.sizeText(id, preset)
    this.colorText(id, preset)
  }

  /** A text that has just come from a preset. */
  suitNewText(id: BlockId, preset: ResultAsset): void {
    const { block } = this.engine
    block.setWidthMode(id, 'Auto')
    block.setHeightMode(id, 'Auto')
    this.sizeText(id, preset)
    this.colorText(id, preset)
  }

  /** A text of the kit's own, which no preset of the style speaks for. */
  colorPlainText(id: BlockId): void {
    const scheme = this.schemeOf(id)
    this.paintText(id, scheme?.roles.body ?? scheme?.text)
  }

  /** A page may have the very colour that the style gives to shapes: there they take that of its texts. */
  colorShapes(id: BlockId): void {
    const { block } = this.engine
    const scheme = this.schemeOf(id)
    const isUnseen = distanceOf(scheme?.shape, this.pageColorOf(id)) < unseen
    const color = (isUnseen && scheme?.text) || scheme?.shape
    if (!color) return
    const paint = (shape: BlockId) => {
      const isFilled = block.supportsFill(shape) && block.isFillEnabled(shape)
      const fill = isFilled ? block.getFill(shape) : null
      if (fill !== null && block.getType(fill) === colorFill) block.setColor(fill, 'fill/color/value', opaque(color))
      if (block.supportsStroke(shape) && block.isStrokeEnabled(shape)) block.setStrokeColor(shape, opaque(color))
      for (const child of block.getChildren(shape)) paint(child)
    }
    paint(id)
  }

  /** Only what lies on the page itself: groups and stacks have their own order. */
  center(id: BlockId, place: Vec2 | null | undefined): void {
    const { block } = this.engine
    const page = block.isValid(id) ? block.getParent(id) : null
    if (page === null || !isPageBlock(this.engine, page)) return
    const { x, y } = place ?? { x: block.getWidth(page) / 2, y: block.getHeight(page) / 2 }
    block.setPositionX(id, x - block.getFrameWidth(id) / 2)
    block.setPositionY(id, y - block.getFrameHeight(id) / 2)
  }

  private sizeText(id: BlockId, { meta = {}, payload }: ResultAsset): void {
    const { block, scene } = this.engine
    const page = this.pageOf(id)
    if (page === null) return
    const unit = scene.getDesignUnit()
    const ratio = Number(meta.sizeRatio ?? Number.NaN)
    const size = presetFontSize(block.getWidth(page), block.getHeight(page), unit, ratio)
    if (size === undefined) return
    block.setTextFontSize(id, size, { unit })
    const strokeWidth = Number(meta.strokeWidth ?? Number.NaN)
    if (Number.isFinite(strokeWidth)) block.setStrokeWidth(id, size * strokeWidth)
    if (!propertiesOf(payload)['backgroundColor/enabled']) return
    for (const [property, part] of Object.entries(groundParts))
      block.setFloat(id, `backgroundColor/${property}`, size * part)
  }

  private colorText(id: BlockId, { id: role, payload }: ResultAsset): void {
    if (propertiesOf(payload)['fill/enabled'] !== false) this.paintText(id, this.schemeOf(id)?.roles[role])
  }

  private paintText(id: BlockId, color: RGB | null | undefined): void {
    const { block } = this.engine
    if (!color) return
    if (block.isFillEnabled(id)) block.setTextColor(id, opaque(color))
    else if (block.isStrokeEnabled(id)) block.setStrokeColor(id, opaque(color))
  }

  private schemeOf(id: BlockId): SchemeColors | undefined {
    return schemeFor(this.schemes, this.pageColorOf(id))
  }

  /** The colour of a page that has a plain one. */
  private pageColorOf(id: BlockId): RGB | undefined {
    const { block } = this.engine
    const page = this.pageOf(id)
    const fill = page !== null && block.isFillEnabled(page) ? block.getFill(page) : null
    const isPlain = fill !== null && block.getType(fill) === colorFill
    return page !== null && isPlain ? block.getFillSolidColor(page) : undefined
  }

  private pageOf(id: BlockId): BlockId | null {
    return pageOf(this.engine, id) ?? this.engine.scene.getCurrentPage()
  }
}

/** Room around a text on a ground of its own, as parts of the font size. */
const groundParts = { paddingLeft: 0.3, paddingRight: 0.3, paddingTop: 0.08, paddingBottom: 0.08, cornerRadius: 0.12 }

const propertiesOf = (payload: ResultAsset['payload']) =>
  (payload?.stylePreset as TextStylePreset | undefined)?.properties ?? {}

/** The selected blocks, where all of them are texts. */
export function selectedTexts(engine: Blocks): readonly BlockId[] {
  const selected = engine.block.findAllSelected()
  return selected.every((id) => isTextBlock(engine, id)) ? selected : []
}
