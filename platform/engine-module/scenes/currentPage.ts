import type { Block } from '../document'
import type { Engine } from '../Engine'
import { centerOf } from '../geometry'
import { pagesOf } from './newScene'

/** The pages that are shown and reached by pointer; nothing while that is every page. */
export function pagesShownAlone(engine: Engine): readonly Block[] | undefined {
  if (!engine.settings.get('features/singlePageModeEnabled')) return undefined
  const chosen = engine.currentPages.filter((page) => engine.blocks.has(page))
  return chosen.length > 0 || !engine.scene ? chosen : pagesOf(engine, engine.scene).slice(0, 1)
}

/** The one that is shown alone, else the one nearest to the middle of the view, but for hidden ones. */
export function currentPage(engine: Engine, scene: Block): Block | undefined {
  const [shown] = pagesShownAlone(engine) ?? []
  if (shown) return shown
  const all = pagesOf(engine, scene)
  const visible = all.filter(({ values }) => values.visible)
  const pages = visible.length > 0 ? visible : all
  const { camera, geometry } = engine
  if (!camera || pages.length < 2) return pages[0]
  const distance = (page: Block) => {
    const center = centerOf(geometry.globalBox(page))
    return Math.hypot(center.x - camera.values.x, center.y - camera.values.y)
  }
  return pages.reduce((nearest, page) => (distance(page) < distance(nearest) ? page : nearest))
}
