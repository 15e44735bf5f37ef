/*
 * Runs the page controller, the page tracker and the grid functions against a running engine. One
 * engine and one PageManager serve all the tests, while each test begins with a new vertical scene
 * in millimetres. What the manager itself remembers can therefore outlast a test, so tests that
 * change clipping, single page mode or print marks set them back.
 */
import { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import type { PrintMarkSettings } from 'editor-kit/ui/editor-context'
import { createTranslator } from 'editor-kit/ui/translations'
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { ActivePageTracker } from './ActivePageTracker'
import { getGridGuides, setGridGuides } from './gridGuides'
import { PageManager } from './PageManager'

let engine: TrelvoEngine
let pages: PageManager
/**
 * Filled by the scroll.toPage action registered below, which records page ids instead of
 * scrolling. Reading it with splice(0) also empties it.
 */
const scrolls: unknown[] = []

const all = (side: number) => ({ top: side, bottom: side, left: side, right: side })

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  engine = await TrelvoEngine.init()
  engine.actions.register('scroll.toPage', ({ pageId }) => void scrolls.push(pageId))
  pages = new PageManager(engine, await createTranslator(), { bleedMargin: 3, isBleedEnabled: false })
})
afterAll(() => engine.dispose())
beforeEach(() => {
  engine.scene.create('VerticalStack')
  engine.scene.setDesignUnit('Millimeter')
})

/**
 * Attaches the page to the stack before the manager hears of it, the same order as in the addPage
 * of the scenes folder.
 */
function addPage(): BlockId {
  const { block } = engine
  const page = block.create('page')
  block.appendChild(block.findByType('stack')[0]!, page)
  pages.add(page)
  return page
}

test('a new page takes what the others have', () => {
  const first = addPage()
  expect([pages.getBleedMargins(), pages.getBleedMarginEnabled()]).toEqual([all(3), false])
  pages.setBleedMargins(all(5))
  pages.setBleedMarginEnabled(true)
  pages.setSafetyEnabled(true, all(4))
  // Safety is already on here, so the 9 must not replace the 4 that the second page is expected to
  // take over.
  pages.setSafetyEnabled(true, all(9))
  pages.setClipContent(false)
  const second = addPage()
  expect(pages.getBleedMargins(first)).toEqual(all(5))
  expect([pages.getPageSafetyInsets(second), pages.getPageSafetyEnabled(second)]).toEqual([all(4), true])
  expect([engine.block.isClipped(second), engine.block.getString(second, 'page/titleTemplate')]).toEqual([
    false,
    'Page {{ozm.page_index}}',
  ])
  pages.setClipContent(true)
})

test('a bleed that is switched on has a width', () => {
  addPage()
  // A width of 0 that is switched on should give way to 3, the bleedMargin handed to the
  // constructor.
  pages.setBleedMargins(all(0))
  pages.setBleedMarginEnabled(true)
  expect(pages.getBleedMargins()).toEqual(all(3))
})

test('a person goes from page to page, round the ends, and sees one alone where that is chosen', () => {
  const { block, scene } = engine
  const [first, , last] = [addPage(), addPage(), addPage()]
  const shape = block.create('graphic')
  block.appendChild(last, shape)
  block.select(shape)
  // The selected shape lies on the last page, so the next page is the first again. Outside single
  // page mode the selection stays on the shape.
  pages.selectNextPage()
  expect(scrolls.splice(0)).toEqual([first])
  expect(block.findAllSelected()).toEqual([shape])

  const tracker = new ActivePageTracker(engine, () => pages.getShownOrCurrentPage())
  tracker.handleSelectionChange()
  expect(tracker.activePage).toBe(last)
  // Now the page itself has to be selected in place of the shape on it.
  pages.singlePageMode = true
  expect([scene.getCurrentPages(), block.findAllSelected()]).toEqual([[last], [last]])
  pages.selectPreviousPage()
  expect(scene.getCurrentPages()).toEqual([pages.getPage(1)])
  pages.singlePageMode = false
  // Once the tracked page is gone, the tracker must settle on one that still exists.
  block.destroy(last)
  tracker.handleBlockDestroyed()
  expect(pages.getPages()).toContain(tracker.activePage)
})

test('print marks keep their lengths when the unit of the design changes', () => {
  const exported = (changes: Partial<PrintMarkSettings>) => {
    pages.setPrintMarks(changes)
    const { printMarkOffset, cropMarkLength, printMarkWidth } = pages.printMarkExportOptions
    return [printMarkOffset?.toFixed(4), cropMarkLength?.toFixed(2), printMarkWidth]
  }
  expect(exported({})).toEqual([undefined, undefined, undefined])
  expect(exported({ enabled: true })).toEqual(['2.0000', '5.00', 0.25])
  // No length has been set so far, so there is no unit to remember. The 2 and 5 above are the
  // millimetre defaults.
  expect(pages.printMarks.unit).toBeUndefined()
  expect(exported({ offset: 3 })).toEqual(['3.0000', '5.00', 0.25])
  engine.scene.setDesignUnit('Inch')
  // The stored 3 mm become 3 / 25.4 = 0.1181 inches. The length was never set, so it takes the
  // inch default of 0.25 and not 5 mm converted, which would be 0.20.
  expect(exported({})).toEqual(['0.1181', '0.25', 0.25])
  // Setting a length in inches must also carry the stored offset over to inches, or its 3 would be
  // read as 3 inches.
  expect(exported({ length: 1 })).toEqual(['0.1181', '1.00', 0.25])
  pages.resetPrintMarks()
})

test('a page takes the grid of the document until it has its own', () => {
  const page = addPage()
  engine.editor.setSettingFloat('grid/spacingX', 12)
  const shown = getGridGuides(engine, page)
  // This call stores 12 on the page. The next one finds the page on 'Custom' and writes nothing,
  // so neither 99 nor the later 40 shows up.
  setGridGuides(engine, page, { ...shown, gridEnabled: true })
  setGridGuides(engine, page, { ...shown, gridSpacingX: 99 })
  engine.editor.setSettingFloat('grid/spacingX', 40)
  expect(getGridGuides(engine, page)).toMatchObject({ gridEnabled: true, gridSpacingX: 12 })
})
