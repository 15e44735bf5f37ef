/*
 * Replaces a block's fill by one of another colour mode. It reads the colours of the old fill,
 * writes them into a new one, attaches that and destroys the old. Between gradients the stops are
 * kept as they are; to or from a solid fill a single colour is carried over.
 */
import { type Color, type GradientColorStop, isCMYKColor } from 'editor-kit/api'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { type Converter, type FillMode, isGradientFillType, toSRGBColors } from 'editor-kit/ui/design-rules'
import { fillTypeOfMode, modeOfFill, readFill, stopsPath, transparentBlack } from './fillProperties'

/** Turns a fill into one colour or a gradient, and keeps of its colours what the new kind can hold. */
export function switchFillColorMode(
  block: BlockId,
  { block: api, editor }: Pick<TrelvoEngine, 'block' | 'editor'>,
  mode: FillMode,
): void {
  const old = readFill(api, block)
  // Asking for the present mode keeps the fill with its id and colours.
  if (!old || old.type === fillTypeOfMode[mode]) return
  const stops = isGradientFillType(modeOfFill(old)) ? api.getGradientColorStops(old.id, stopsPath) : undefined
  // The last stop counts as the colour, since fadeTo puts it there: solid to radial and back gives
  // the same colour.
  const color = stops
    ? (stops.at(-1)?.color ?? transparentBlack)
    : old.type === 'color'
      ? api.getColor(old.id, 'fill/color/value')
      : transparentBlack

  const fill = api.createFill(fillTypeOfMode[mode])
  if (isGradientFillType(mode)) {
    api.setGradientColorStops(fill, stopsPath, stops ?? fadeTo(color, editor))
    setGradientCenterDefaults({ block: api }, fill, mode)
  } else {
    api.setColor(fill, 'fill/color/value', color)
  }
  // Attach first, destroy second, so the block doesn't point at a destroyed fill in between.
  api.setFill(block, fill)
  api.destroy(old.id)
}

/**
 * Linear has no entry because it is placed by start and end points, not by a centre.
 */
const middle = { centerPointX: 0.5, centerPointY: 0.5 }
const centers = { Solid: {}, Linear: {}, Radial: { ...middle, radius: 0.5 }, Conical: middle } as const

function setGradientCenterDefaults({ block }: Pick<TrelvoEngine, 'block'>, fill: BlockId, mode: FillMode): void {
  for (const [name, value] of Object.entries(centers[mode]))
    block.setFloat(fill, `fill/${fillTypeOfMode[mode]}/${name}`, value)
}

/** From black or white, whichever the colour stands out from. */
function fadeTo(color: Color, editor: Converter): GradientColorStop[] {
  const { r, g, b } = toSRGBColors(color, editor)
  // Weighted by how bright each channel looks: pure green gives 0.587 and gets black, pure red
  // gives 0.299 and gets white. Alpha plays no part.
  const isLight = 0.299 * r + 0.587 * g + 0.114 * b > 0.5
  const grey = isLight ? 0 : 1
  const contrast = isCMYKColor(color) ? { c: 0, m: 0, y: 0, k: 1 - grey, tint: 1 } : { r: grey, g: grey, b: grey, a: 1 }
  return [
    { color: contrast, stop: 0 },
    { color, stop: 1 },
  ]
}
