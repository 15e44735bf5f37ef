import type { PDFRef } from 'pdf-lib'
import type { Blocks } from '../../document'
import { formsOf } from '../../properties'
import { processInks } from '../../schema'
import type { PrintFile } from './PrintFile'

/** An ink of its own beside the four common ones, which mix its look on screens. */
export interface SpotInk {
  readonly name: string
  readonly cmyk: readonly [c: number, m: number, y: number, k: number]
}

export const spotInk = (blocks: Blocks, name: string): SpotInk => ({ name, cmyk: formsOf(blocks, name).cmyk })

/** On every plate that there is. */
export const allInks: SpotInk = { name: 'All', cmyk: [1, 1, 1, 1] }

/** PDF has bytes in its names, of which `#` marks those that must be written as numbers. */
const pdfName = (name: string): string => String.fromCharCode(...new TextEncoder().encode(name)).replaceAll('#', '#23')

/** A space of one ink alone, from none to all of it. */
export const inkSpace = ({ cmyk, name }: SpotInk) =>
  [
    'Separation',
    pdfName(name),
    'DeviceCMYK',
    { FunctionType: 2, Domain: [0, 1], C0: [0, 0, 0, 0], C1: [...cmyk], N: 1 },
  ] as const

/** The four common inks and others above them, in one picture. Where those are missing, the four show what all would look like. */
export function mixedInks(file: PrintFile, spots: readonly SpotInk[]): PDFRef {
  const { context } = file
  const count = processInks.length + spots.length
  // Each ink lets through what it doesn't take, so the corners of the mixture say all about it.
  const corners = Array.from({ length: 2 ** count }, (_, corner) =>
    processInks.map((_, ink) => {
      const isPrinted = (corner >> ink) & 1
      const light = spots.reduce(
        (left, { cmyk }, spot) => ((corner >> (processInks.length + spot)) & 1 ? left * (1 - cmyk[ink]!) : left),
        1 - isPrinted,
      )
      return Math.round((1 - light) * 255)
    }),
  )
  const look = context.stream(Uint8Array.from(corners.flat()), {
    FunctionType: 0,
    Domain: Array.from({ length: count * 2 }, (_, end) => end % 2),
    Range: [0, 1, 0, 1, 0, 1, 0, 1],
    Size: Array.from({ length: count }, () => 2),
    BitsPerSample: 8,
  })
  const names = [...processInks, ...spots.map(({ name }) => pdfName(name))]
  const own = { Colorants: Object.fromEntries(spots.map((spot) => [pdfName(spot.name), inkSpace(spot)])) }
  return file.add(['DeviceN', names, 'DeviceCMYK', context.register(look), own])
}
