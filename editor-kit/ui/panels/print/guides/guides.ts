import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId, DesignUnit } from 'editor-kit/module'
import {
  type GridGuides,
  getGridGuides,
  readGridSettings,
  readPageGuidesSource,
  setGridGuides,
} from 'editor-kit/ui/controller'
import { isPageBlock } from 'editor-kit/ui/design-rules'
import type { PageManager, PageSides } from 'editor-kit/ui/editor-context'
import { sameOnAllSides, sideNames } from '../fields'

export const guidesPanelId = '//zv.zelvan.panel/inspector/gridsAndGuides'

/** The one page whose grid and margin are meant; nothing for those of the whole document. */
export type GuidesPage = BlockId | undefined

/** A single selected page, whatever else is selected. */
export function findGuidesPage(engine: Pick<TrelvoEngine, 'block'>): GuidesPage {
  const { block } = engine
  const pages = block.findAllSelected().filter((id) => block.isValid(id) && isPageBlock(engine, id))
  return pages.length === 1 ? pages[0] : undefined
}

const settings: Readonly<Record<keyof GridGuides, string>> = {
  gridEnabled: 'grid/enabled',
  gridSnapEnabled: 'grid/snapEnabled',
  gridSpacingX: 'grid/spacingX',
  gridSpacingY: 'grid/spacingY',
  gridColor: 'grid/color',
}

export const readGrid = (engine: TrelvoEngine, page: GuidesPage): GridGuides =>
  page === undefined ? readGridSettings(engine) : getGridGuides(engine, page)

/** A page that is changed gets a grid of its own. */
export function writeGrid(engine: TrelvoEngine, page: GuidesPage, changes: Partial<GridGuides>): void {
  const { block, editor } = engine
  if (page !== undefined) setGridGuides(engine, page, getGridGuides(engine, page))
  for (const [name, value] of Object.entries(changes)) {
    const path = `page/guides/${name}`
    if (page === undefined) editor.setSetting(settings[name as keyof GridGuides], value)
    else if (typeof value === 'boolean') block.setBool(page, path, value)
    else if (typeof value === 'number') block.setFloat(page, path, value)
    else block.setColor(page, path, value)
  }
}

const usualMargins: Readonly<Record<DesignUnit, number>> = { Millimeter: 10, Inch: 0.3937, Pixel: 38 }

const usualSafetyMargin = (unit: DesignUnit): PageSides => sameOnAllSides(usualMargins[unit])

interface SafetyMargin {
  readonly isEnabled: boolean
  readonly insets: PageSides
}

/** That of the document is the first page's. */
export const readSafetyMargin = (pages: PageManager, page: GuidesPage): SafetyMargin =>
  page === undefined
    ? { isEnabled: pages.getSafetyEnabled(), insets: pages.getSafetyInsets() }
    : { isEnabled: pages.getPageSafetyEnabled(page), insets: pages.getPageSafetyInsets(page) }

export function writeSafetyMargin(
  pages: PageManager,
  page: GuidesPage,
  { isEnabled, insets }: Partial<SafetyMargin>,
): void {
  for (const each of page === undefined ? pages.getPages() : [page]) {
    if (insets) pages.setPageSafetyInsets(each, insets)
    if (isEnabled !== undefined) pages.setPageSafetyEnabled(each, isEnabled)
  }
}

/** A margin that has no width yet gets the usual one as it is switched on. */
export function switchSafetyMargin(pages: PageManager, page: GuidesPage, isEnabled: boolean, unit: DesignUnit): void {
  const { insets } = readSafetyMargin(pages, page)
  const isFlat = sideNames.every((side) => insets[side] === 0)
  writeSafetyMargin(pages, page, { isEnabled, insets: isEnabled && isFlat ? usualSafetyMargin(unit) : undefined })
}

/** The engine keeps lengths in 32 bits. */
const sameSides = (a: PageSides, b: PageSides): boolean =>
  sideNames.every((side) => Math.fround(a[side]) === Math.fround(b[side]))

/** What "Reset" takes a margin back to: a page's to that of the document, the document's to the usual one. */
export function safetyMarginToRestore(
  pages: PageManager,
  page: GuidesPage,
  unit: DesignUnit,
): SafetyMargin | undefined {
  const present = readSafetyMargin(pages, page)
  const wanted =
    page === undefined ? { isEnabled: false, insets: usualSafetyMargin(unit) } : readSafetyMargin(pages, undefined)
  return present.isEnabled === wanted.isEnabled && sameSides(present.insets, wanted.insets) ? undefined : wanted
}

export const hasOwnGrid = (engine: TrelvoEngine, page: GuidesPage): page is BlockId =>
  page !== undefined && readPageGuidesSource(engine, page) === 'Custom'
