import type { Blocks } from '../../document'
import { formsOf } from '../../properties'

/** An ink of its own beside the four common ones, which mix its look on screens. */
export interface SpotInk {
  readonly name: string
  readonly cmyk: readonly [c: number, m: number, y: number, k: number]
}

export const spotInk = (blocks: Blocks, name: string): SpotInk => ({ name, cmyk: formsOf(blocks, name).cmyk })

/** On every plate that there is. */
export const allInks: SpotInk = { name: 'All', cmyk: [1, 1, 1, 1] }

/** PDF has bytes in its names, of which `#` marks those that must be written as numbers. */
export const pdfName = (name: string): string =>
  String.fromCharCode(...new TextEncoder().encode(name)).replaceAll('#', '#23')
