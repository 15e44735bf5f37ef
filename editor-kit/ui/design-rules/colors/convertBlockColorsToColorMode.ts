/*
 * Walks through the places where one block holds colours and rewrites those that are foreign to
 * the mode. Fill, stroke, shadow and effects are asked for in turn, each only where the block
 * supports it, and texts are then handled run by run. Single colours are written only when they
 * change; gradient stops are replaced as a whole list. Children of the block aren't visited, so a
 * caller has to pass each block itself.
 */
import { type BlockAPI, type Color, isSpotColor } from 'editor-kit/api'
import type { BlockId } from 'editor-kit/module'
import { fillOf } from '../fills'
import { type ColorMode, type Converter, colorModeToColorSpace, getColorSpace } from './colorSpaces'

interface Engine {
  readonly block: BlockAPI
  readonly editor: Converter
}

const writtenTypes = ['//zv.zelvan.ozm/text', '//zv.zelvan.ozm/caption']

const isGradientFillBlockType = (type: string): boolean =>
  /^\/\/zv\.zelvan\.ozm\/fill\/gradient\/(linear|radial|conical)$/.test(type)

/** Brings the colours of one block into the document's mode. Spot colours are inks of their own and stay, but in gradients. */
export function convertBlockColorsToColorMode(id: BlockId, { block, editor }: Engine, mode: ColorMode): void {
  if (mode === 'Any' || !block.isValid(id)) return
  const space = colorModeToColorSpace[mode]
  // Spot colours must be excluded by name, as their space never equals the target and they would
  // be converted too.
  const isForeign = (color: Color) => !isSpotColor(color) && getColorSpace(color) !== space
  const convert = (color: Color) => editor.convertColorToColorSpace(color, space)

  const convertProperty = (owner: BlockId, property: string) => {
    const color = block.getColor(owner, property)
    if (isForeign(color)) block.setColor(owner, property, convert(color))
  }
  const convertStops = (fill: BlockId, property: string) => {
    const stops = block.getGradientColorStops(fill, property)
    if (stops.length === 0) return
    // No `isForeign` here: spot colours are converted as well, and each stop keeps its position.
    const converted = stops.map(({ color, stop }) => ({ color: convert(color), stop }))
    block.setGradientColorStops(fill, property, converted)
  }

  const fill = fillOf({ block }, id)
  if (fill !== undefined) {
    const type = block.getType(fill)
    if (type === '//zv.zelvan.ozm/fill/color') convertProperty(fill, 'fill/color/value')
    if (isGradientFillBlockType(type)) convertStops(fill, 'fill/gradient/colors')
  }
  if (block.supportsStroke(id)) convertProperty(id, 'stroke/color')
  if (block.supportsDropShadow(id)) convertProperty(id, 'dropShadow/color')
  if (block.supportsEffects(id)) {
    for (const effect of block.getEffects(id)) {
      if (!block.isValid(effect)) continue
      for (const property of block.findAllProperties(effect)) {
        if (block.getPropertyType(property) === 'Color') convertProperty(effect, property)
      }
    }
  }
  if (writtenTypes.includes(block.getType(id))) {
    // Recolouring leaves the text's length alone, so the offsets of later runs still hold.
    for (const { from, to, color } of block.getTextRuns(id)) {
      if (isForeign(color)) block.setTextColor(id, convert(color), from, to)
    }
  }
}
