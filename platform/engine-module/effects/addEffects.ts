import type { Engine } from '../Engine'
import { blurs } from './blurs'
import { ColorTables } from './ColorTables'
import { colors } from './colors'
import { distortions } from './distortions'
import { lights } from './lights'
import { prints } from './prints'
import type { Shading } from './Shading'
import { shade } from './shade'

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
      filters.set(`${group}/${kind}`, (painting, part) =>
        shading.isIdle?.(part.values) ? undefined : (raster) => shade(engine, painting, part, shading, raster),
      )
  const tables = new ColorTables(engine)
  filters.set('effect/lut_filter', (painting, part) => tables.filter(painting, part))
}
