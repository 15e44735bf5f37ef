import type { Letters } from '../../drawing'
import { boundsOf } from '../../drawing/pathSpace'
import { type Box, boxAround, type Matrix, mapBox } from '../../geometry'
import type { Shape, Writing } from './items'

/** From the first letter to the last, as high as the font. */
export function boxOfLetters({ forms, size }: Letters, map: Matrix): Box {
  const places = Array.from({ length: forms.length / 4 }, (_, at) => ({ x: forms[at * 4 + 2]!, y: forms[at * 4 + 3]! }))
  const { x, y, width, height } = boxAround(places)!
  return mapBox(map, { x, y: y - size, width, height: height + size })
}

/** Whether an item lies within the box around a shape. */
export function liesIn(item: Shape | Writing, { map, path }: Shape): boolean {
  const inner = item.type === 'shape' ? mapBox(item.map, boundsOf(item.path)) : boxOfLetters(item.letters, item.map)
  const outer = mapBox(map, boundsOf(path))
  return (
    inner.x >= outer.x &&
    inner.y >= outer.y &&
    inner.x + inner.width <= outer.x + outer.width &&
    inner.y + inner.height <= outer.y + outer.height
  )
}
