import { paired } from 'basics/lists'
import { colorsOf } from '../../assets/provided/documentColors'
import { type Block, withEverything } from '../../document'
import type { Engine } from '../../Engine'
import { colorSpaces, type ProcessInk, processInks } from '../../schema'
import { type SpotInk, spotInk } from './SpotInk'

/** What a block is painted with beside colours of the screen. */
export interface PaintedInks {
  readonly spots: readonly SpotInk[]
  /** Of the four common inks, those of which a colour says how much it has. */
  readonly common: readonly ProcessInk[]
}

/** Old programs take eight inks at the most, with the four common ones. */
const mostSpots = 4

export function inksOf(engine: Engine, block: Block): PaintedInks {
  const spots = new Set<string>()
  const common = new Set<ProcessInk>()
  for (const part of withEverything(engine.blocks, block))
    for (const { colorSpace, components, spotColorName } of colorsOf(engine, part)) {
      if (colorSpace === colorSpaces.SpotColor) spots.add(spotColorName)
      if (colorSpace !== colorSpaces.CMYK) continue
      const { x, y, z, w } = components
      for (const [ink, amount] of paired(processInks, [x, y, z, w])) if (amount > 0) common.add(ink)
    }
  return {
    spots: [...spots].slice(0, mostSpots).map((name) => spotInk(engine.blocks, name)),
    common: [...common],
  }
}
