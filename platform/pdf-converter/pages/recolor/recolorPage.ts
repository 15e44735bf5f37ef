import type { PDFDict } from 'pdf-lib'
import type { InkTable } from '../../color/InkTable'
import { visitPage } from '../visitPage'
import { pictureInInks } from './pictureInInks'
import { recoloredSteps } from './recoloredSteps'
import { recolorResources } from './recolorResources'

/** Takes red, green and blue from 0 to 1, and gives the four inks. */
export type Mix = (rgb: readonly number[]) => number[]

/** Puts all colours of screens on a page into inks. What can't be, stays, and the rules find it. */
export function recolorPage(page: PDFDict, table: InkTable): void {
  const inks: Mix = (rgb) => {
    const [r = 0, g = 0, b = 0] = rgb.map((part) => Math.min(1, Math.max(0, part)) * 255)
    const mixed = [0, 0, 0, 0]
    table.write(r, g, b, mixed, 0)
    return mixed.map((ink) => Math.round((ink / 255) * 1e4) / 1e4)
  }
  // The steps need the spaces as they were.
  visitPage(page, { content: (bytes, resources) => recoloredSteps(bytes, resources, inks) })
  visitPage(page, { resources: (resources) => recolorResources(resources, inks), picture: pictureInInks(table) })
}
