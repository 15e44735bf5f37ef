import { animationEasings, type KeyframeValue } from 'editor-kit/module'
import type { Block, Blocks } from '../document'

import { type BlockValues, type FieldName, fields, propertyPath } from '../schema'

/** Fields that have methods but no path, by the names under which they move. */
const placed = {
  position: ['x', 'y'],
  'position/x': ['x'],
  'position/y': ['y'],
  width: ['width'],
  height: ['height'],
  rotation: ['rotation'],
} as const satisfies Record<string, readonly FieldName[]>

const isPlaced = (name: string): name is keyof typeof placed => Object.hasOwn(placed, name)

/** What keyframes of a property move: fields of the block itself or of its colour fill. Nothing where they can't move any. */
export function movedBy(blocks: Blocks, block: Block, path: string): Moved | undefined {
  const { group, name: type, properties, supports } = block.type
  if (isPlaced(path)) {
    const isSized = path === 'width' || path === 'height'
    const isMovable = supports.has('TimeOffset') && supports.has('Opacity') && (!isSized || type === 'graphic')
    return isMovable ? { block, name: path, value: path === 'position' ? 'Vec2' : 'Float' } : undefined
  }
  const name = propertyPath(path)
  if (name === 'fill/solid/color' && !supports.has('BackgroundColor')) {
    const fill = group === 'fill' ? block : blocks.get(block.values.fill)
    return fill?.type.name === 'fill/color' ? { block: fill, name: 'fill/color/value', value: 'Color' } : undefined
  }
  const isSeen = supports.has('Opacity') || ['fill', 'shape', 'effect', 'blur'].includes(group)
  // Bleed and guides of a page are for print.
  if (!name || !isSeen || !properties.includes(name) || name.startsWith('page/')) return undefined
  const { type: kind } = fields[name]
  if (kind === 'Color') return { block, name, value: 'Color' }
  return kind === 'Float' || kind === 'Int' ? { block, name, value: 'Float' } : undefined
}

type Way = BlockValues['keyframes'][string]

interface Moved {
  readonly block: Block
  /** Under which the keyframes are kept. */
  readonly name: string
  readonly value: KeyframeValue['type']
}

export const movedFields = (name: string): readonly FieldName[] => (isPlaced(name) ? placed[name] : [name as FieldName])

/** The value of one field among those that move together. */
export function partFor(field: FieldName, { value }: KeyframeValue): BlockValues[FieldName] {
  const part = field === 'x' || field === 'y' ? ((value as { x?: number; y?: number })[field] ?? value) : value
  return (fields[field].type === 'Int' ? Math.round(part as number) : part) as BlockValues[FieldName]
}

/** Why keyframes can't move what they are for, as a sentence: whatever is taken has to be seen. */
export function problemOf({ mode, points }: Way, value: KeyframeValue['type']): string | undefined {
  if (mode !== 'Absolute') return `Keyframes are "Absolute". There is no mode "${mode}".`
  for (const point of points) {
    if (point.value.type !== value)
      return `The keyframes of this property have values of type ${value}, not ${point.value.type}.`
    const { easing } = point
    if (!easing) continue
    if (easing.type === 'Preset' && !(animationEasings as readonly string[]).includes(easing.preset))
      return `There is no easing "${easing.preset}".`
    if (!['Preset', 'Bezier', 'Linear', 'Hold'].includes(easing.type))
      return `There is no kind of easing "${(easing as { type: string }).type}".`
  }
  return undefined
}
