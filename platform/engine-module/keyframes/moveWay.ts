import type { Keyframe } from 'editor-kit/module'
import type { Block, Blocks } from '../document'
import type { BlockValues, FieldName } from '../schema'
import { movedFields } from './movable'

type Ways = BlockValues['keyframes']

/** The keyframes of a block with each of their points changed. */
function changePoints(ways: Ways, change: (point: Keyframe, name: string) => Keyframe): Ways {
  const changed = Object.entries(ways).map(([name, way]) => {
    const points = way.points.map((point) => change(point, name))
    return [name, { ...way, points }]
  })
  return Object.fromEntries(changed)
}

/** Changes numbers of the fields that `isMeant` names. */
const changeNumbers = (ways: Ways, isMeant: (field: FieldName) => boolean, change: (value: number) => number): Ways =>
  changePoints(ways, (point, name) => {
    const fields = movedFields(name).filter(isMeant)
    const { value } = point
    if (value.type === 'Float' && fields.length > 0)
      return { ...point, value: { ...value, value: change(value.value) } }
    if (value.type !== 'Vec2') return point
    const { x, y } = value.value
    const moved = { x: fields.includes('x') ? change(x) : x, y: fields.includes('y') ? change(y) : y }
    return { ...point, value: { ...value, value: moved } }
  })

type Placed = 'x' | 'y' | 'width' | 'height' | 'rotation'

/** Lets a place or size be this one now. What moves goes on as before, from there. */
export function writeNow(blocks: Blocks, block: Block, field: Placed, value: number): void {
  const isMoving = block.values !== block.written && Object.hasOwn(block.values, field)
  if (!isMoving) {
    blocks.write(block, field, value)
    return
  }
  const way = value - block.values[field]
  if (way !== 0)
    blocks.write(
      block,
      'keyframes',
      changeNumbers(
        block.written.keyframes,
        (name) => name === field,
        (number) => number + way,
      ),
    )
}

export const scaleWays = (ways: Ways, isLength: (field: FieldName) => boolean, factor: number): Ways =>
  changeNumbers(ways, isLength, (length) => length * factor)

/** For what begins later by so many seconds and moves on as if it had been there. */
export const startWaysLater = (ways: Ways, seconds: number): Ways =>
  changePoints(ways, (point) => ({ ...point, time: point.time - seconds }))

/** How much larger a frame becomes than it is now, in its longer way. */
export function growthOf({ values, written }: Block): number {
  if (values === written) return 1
  const growths = (['width', 'height'] as const).flatMap((side) =>
    (written.keyframes[side]?.points ?? []).map(({ value }) => Number(value.value) / (values[side] || 1)),
  )
  return Math.max(1, ...growths)
}
