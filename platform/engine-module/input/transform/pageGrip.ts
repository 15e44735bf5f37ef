import { isPage, shownRoots, titledPageAt } from '../../canvas'
import type { Block } from '../../document'
import type { Engine } from '../../Engine'
import { invert, mapPoint } from '../../geometry'
import type { Pointer } from '../ModeInput'

/** A place that stands for a page as a whole: its border or its title. */
export interface PageGrip {
  readonly page: Block
  readonly isTitle: boolean
}

/** Screen pixels on both sides of the border. */
const borderReach = 5

export function pageGripAt(engine: Engine, { place, scene }: Pointer): PageGrip | undefined {
  const { geometry, viewpoint } = engine
  const reach = (borderReach * viewpoint.pixelRatio) / engine.zoomPerUnit
  const page = shownRoots(engine)
    .filter(isPage)
    .findLast((page) => {
      const toPage = invert(geometry.toScene(page))
      if (!toPage) return false
      const { x, y } = mapPoint(toPage, scene)
      const { width, height } = geometry.size(page)
      const inside = Math.min(x, y, width - x, height - y)
      return Math.abs(inside) <= reach && inside > -reach
    })
  if (page) return { page, isTitle: false }
  const titled = titledPageAt(engine, place)
  return titled && { page: titled, isTitle: true }
}
