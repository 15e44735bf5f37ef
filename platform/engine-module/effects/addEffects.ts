/*
 * Fills `engine.painters.filters` with a drawing function for each effect and blur, under keys
 * such as 'effect/pixelize'. Most are programs that `shade` runs; three bring a filter of their
 * own.
 */
import type { Engine } from '../Engine'
import { blurs, uniformBlur } from './blurs'
import { ColorTables } from './ColorTables'
import { colors } from './colors'
import { distortions } from './distortions'
import { extrudeBlur } from './extrudeBlur'
import { lights } from './lights'
import { prints } from './prints'
import type { Shading } from './Shading'
import { shade } from './shade'

/**
 * A kind may appear only once within a group name: of two, the later would replace the earlier.
 */
const groups: readonly (readonly [group: string, shadings: Readonly<Record<string, Shading>>])[] = [
  ['effect', distortions],
  ['effect', prints],
  ['effect', lights],
  ['effect', colors],
  ['blur', blurs],
]

/** Enters every effect and blur by its type. */
export function addEffects(engine: Engine): void {
  const { filters } = engine.painters
  for (const [group, shadings] of groups)
    for (const [kind, shading] of Object.entries(shadings))
      filters.set(`${group}/${kind}`, (part) =>
        shading.isIdle?.(part.values)
          ? undefined
          : (painting, raster) => shade(engine, painting, part, shading, raster),
      )
  filters.set('effect/extrude_blur', extrudeBlur)
  filters.set('blur/uniform', uniformBlur)
  // Observes blocks from here on, so one per engine is enough.
  const tables = new ColorTables(engine)
  filters.set('effect/lut_filter', tables.filter)
}
