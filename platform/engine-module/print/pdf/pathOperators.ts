import type { CanvasKit, Path } from 'canvaskit-wasm'
import type { Vec2 } from 'editor-kit/module'
import { segmentsOf } from '../../drawing'
import type { Matrix } from '../../geometry'

export const numbers = (...values: readonly number[]): string =>
  values.map((value) => `${Number(value.toFixed(4))}`).join(' ')

/**
 * Its small parts move what is far away, and need more digits than places. With yet more, `-4e-8` would stand there: PDF has no
 * exponents.
 */
export const matrixNumbers = ({ a, b, c, d, e, f }: Matrix): string =>
  `${[a, b, c, d].map((part) => Number(part.toFixed(6))).join(' ')} ${numbers(e, f)}`

/** Thousandths of a point are finer than any press, and paths have many. */
const place = ({ x, y }: Vec2) => `${Number(x.toFixed(3))} ${Number(y.toFixed(3))}`

/** A path as PDF writes it. */
export function pathOperators(kit: CanvasKit, path: Path): string {
  const operators: string[] = []
  let last = ''
  for (const segment of segmentsOf(kit, path)) {
    if (segment.type === 'close') {
      operators.push('h')
      continue
    }
    const end = place(segment.end)
    if (segment.type === 'curve') operators.push(`${place(segment.first)} ${place(segment.second)} ${end} c`)
    else if (segment.type === 'move') operators.push(`${end} m`)
    // A line to where it begins has no direction, and programs draw a notch where another one meets it.
    else if (end !== last) operators.push(`${end} l`)
    last = end
  }
  return operators.join('\n')
}
