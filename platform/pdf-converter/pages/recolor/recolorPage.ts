import type { PDFDict } from 'pdf-lib'
import type { InkTable } from '../../color/InkTable'
import type { Mixed } from '../../color/screenReader'
import { visitPage } from '../visitPage'
import { pictureInInks } from './pictureInInks'
import { recoloredSteps } from './recoloredSteps'
import { recolorResources } from './recolorResources'

/** Takes red, green and blue from 0 to 1, and gives the four inks. */
export type Mix = (rgb: readonly number[]) => number[]

/** Puts the colours of screens on a page into inks. What can't be, stays, and the rules find it. */
export function recolorPage(page: PDFDict, table: InkTable, mixed: Mixed): void {
  const inks: Mix = (rgb) => {
    const [r = 0, g = 0, b = 0] = rgb.map((part) => Math.min(1, Math.max(0, part)) * 255)
    const parts = [0, 0, 0, 0]
    table.write(r, g, b, parts, 0)
    return parts.map((ink) => Math.round((ink / 255) * 1e4) / 1e4)
  }
  // The steps need the spaces as they were.
  visitPage(page, { content: (bytes, resources) => recoloredSteps(bytes, resources, inks, mixed) })
  visitPage(page, {
    resources: (resources) => recolorResources(resources, inks, mixed),
    ...(mixed === 'all' && { picture: pictureInInks(table) }),
  })
}
