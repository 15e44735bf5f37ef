import type { Rectangle } from 'configurations/placements'
import { parsePagePurpose, placementsOfPurpose } from 'configurations/purposes'
import { largestClearRect, zonesOnPage } from 'configurations/safe-zones'
import type { PlanPage } from '../plan/DesignPlan'

/** Where words may stand on a page: within its margins, and clear of what apps lay over it or cut off. */
export function roomForWords(page: PlanPage, margin: number): Rectangle {
  const purpose = parsePagePurpose(page.purpose)
  const placements = purpose ? placementsOfPurpose(purpose, page) : []
  const zones = placements.flatMap((placement) => zonesOnPage(placement, page))
  const clear = largestClearRect(page, zones) ?? { x: 0, y: 0, width: page.width, height: page.height }
  // Letters that touch what lies over the page look cut off.
  const air = margin / 3
  const [left, top] = [Math.max(margin, clear.x + air), Math.max(margin, clear.y + air)]
  const right = Math.min(page.width - margin, clear.x + clear.width - air)
  const bottom = Math.min(page.height - margin, clear.y + clear.height - air)
  return { x: left, y: top, width: right - left, height: bottom - top }
}
