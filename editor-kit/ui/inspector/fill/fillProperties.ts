import type { Color, GradientColorStop } from 'editor-kit/api'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { type FillMode, type GradientControlPoints, isGradientFillType } from 'editor-kit/ui/design-rules'

type Blocks = TrelvoEngine['block']

const fillTypePrefix = '//zv.zelvan.ozm/fill/'
export const stopsPath = 'fill/gradient/colors'
const linear = 'fill/gradient/linear'

/** The short types of the fills that are colours, as the engine makes them. */
export const fillTypeOfMode = {
  Solid: 'color',
  Linear: 'gradient/linear',
  Radial: 'gradient/radial',
  Conical: 'gradient/conical',
} as const satisfies Record<FillMode, string>

export const transparentBlack: Color = { r: 0, g: 0, b: 0, a: 0 }

/** A block's fill with the end of its type, such as `image`. */
interface Fill {
  readonly id: BlockId
  readonly type: string
}

export function readFill(api: Blocks, block: BlockId): Fill | undefined {
  if (!api.isValid(block) || !api.supportsFill(block)) return undefined
  const id = api.getFill(block)
  return api.isValid(id) ? { id, type: api.getType(id).slice(fillTypePrefix.length) } : undefined
}

export const isMediaFill = (fill: Fill | undefined): boolean => fill?.type === 'image' || fill?.type === 'video'

export const modeOfFill = ({ type }: Fill): FillMode =>
  (Object.keys(fillTypeOfMode) as FillMode[]).find((mode) => fillTypeOfMode[mode] === type) ?? 'Solid'

const isStrokedLine = (api: Blocks, block: BlockId): boolean => api.isLineOrigin(block) && api.supportsStroke(block)

/** A line has no area to be coloured: what one sees of it is its stroke, unless it was given a gradient. */
export function fillEditsLineStroke(api: Blocks, block: BlockId): boolean {
  if (!isStrokedLine(api, block)) return false
  const fill = readFill(api, block)
  return !fill || fill.type === 'color' || !api.isFillEnabled(block)
}

export const fillColorScope = (api: Blocks, block: BlockId): string =>
  fillEditsLineStroke(api, block) ? 'stroke/change' : 'fill/change'

/** What switches all that one sees of a block's fill on and off. */
export function fillSwitch(api: Blocks, block: BlockId) {
  return isStrokedLine(api, block)
    ? {
        isEnabled: api.isStrokeEnabled(block),
        setEnabled: (isEnabled: boolean) => api.setStrokeEnabled(block, isEnabled),
        isDisabled: !api.isAllowedByScope(block, 'stroke/change'),
      }
    : {
        isEnabled: api.supportsFill(block) && api.isFillEnabled(block),
        setEnabled: (isEnabled: boolean) => api.setFillEnabled(block, isEnabled),
        isDisabled: !api.isAllowedByScope(block, 'fill/change'),
      }
}

/** A picture may still be moved within its frame where it can't be changed. */
export const isFillEditable = (api: Blocks, block: BlockId): boolean =>
  api.isAllowedByScope(block, fillColorScope(api, block)) ||
  (api.isAllowedByScope(block, 'layer/crop') && isMediaFill(readFill(api, block)))

interface FillColorProperties {
  readonly isPropertyEnabled: boolean
  readonly fill: BlockId | undefined
  readonly colorMode: FillMode
  readonly color: Color
  /** In the engine's order. */
  readonly gradientStops?: readonly GradientColorStop[]
  readonly gradientControlPoints?: GradientControlPoints
}

/** All that the colour controls of a fill show and change. */
export function fillColorProperties({ block: api }: Pick<TrelvoEngine, 'block'>, block: BlockId): FillColorProperties {
  const fill = readFill(api, block)
  if (fillEditsLineStroke(api, block)) {
    const color = api.getColor(block, 'stroke/color')
    return { isPropertyEnabled: true, fill: fill?.id, colorMode: 'Solid', color }
  }
  const isPropertyEnabled = api.supportsFill(block) && api.isFillEnabled(block)
  if (!fill) return { isPropertyEnabled, fill: undefined, colorMode: 'Solid', color: transparentBlack }
  const { id } = fill
  const colorMode = modeOfFill(fill)
  return {
    isPropertyEnabled,
    fill: id,
    colorMode,
    color: fill.type === 'color' ? api.getColor(id, 'fill/color/value') : transparentBlack,
    gradientStops: isGradientFillType(colorMode) ? api.getGradientColorStops(id, stopsPath) : undefined,
    gradientControlPoints: colorMode === 'Linear' ? readControlPoints(api, id) : undefined,
  }
}

const readControlPoints = (api: Blocks, fill: BlockId): GradientControlPoints => ({
  start: { x: api.getFloat(fill, `${linear}/startPointX`), y: api.getFloat(fill, `${linear}/startPointY`) },
  end: { x: api.getFloat(fill, `${linear}/endPointX`), y: api.getFloat(fill, `${linear}/endPointY`) },
})

export function writeControlPoints(api: Blocks, fill: BlockId, { start, end }: GradientControlPoints): void {
  api.setFloat(fill, `${linear}/startPointX`, start.x)
  api.setFloat(fill, `${linear}/startPointY`, start.y)
  api.setFloat(fill, `${linear}/endPointX`, end.x)
  api.setFloat(fill, `${linear}/endPointY`, end.y)
}
