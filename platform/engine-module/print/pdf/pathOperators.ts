import type { CanvasKit, Path } from 'canvaskit-wasm'
import type { Vec2 } from 'editor-kit/module'
import { segmentsOf } from '../../drawing'
import type { Matrix } from '../../geometry'

export const numbers = (...values: readonly number[]): string =>
  values.map((value) => `${Number(value.toFixed(4))}`).join(' ')

/** Its small parts move what is far away, and need more digits than places. */
export const matrixNumbers = ({ a, b, c, d, e, f }: Matrix): string =>
  `${[a, b, c, d].map((part) => Number(part.toFixed(8))).join(' ')} ${numbers(e, f)}`

const places = (...points: readonly Vec2[]) => numbers(...points.flatMap(({ x, y }) => [x, y]))

/** A path as PDF writes it. */
export const pathOperators = (kit: CanvasKit, path: Path): string =>
  segmentsOf(kit, path)
    .map((segment) => {
      if (segment.type === 'close') return 'h'
      if (segment.type === 'curve') return `${places(segment.first, segment.second, segment.end)} c`
      return `${places(segment.end)} ${segment.type === 'move' ? 'm' : 'l'}`
    })
    .join('\n')
