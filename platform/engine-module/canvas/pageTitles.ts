import type { Vec2 } from 'editor-kit/module'
import type { Block } from '../document'
import { pictureBox } from '../drawing'
import type { Engine } from '../Engine'
import { mapBox, mapPoint } from '../geometry'
import { pagesOf } from '../scenes'
import { isPage, shownRoots } from './shownRoots'

export interface PageTitle {
  readonly page: Block
  readonly text: string
  /** The left end of its line, in device pixels. */
  readonly place: Vec2
  /** As much room as the page gives it, in device pixels. */
  readonly room: number
}

/** Screen pixels. */
export const titleSize = { font: 12, height: 20, abovePage: 6 } as const

/** The titles over pages, as far as they are shown. */
export function pageTitles(engine: Engine): readonly PageTitle[] {
  const { geometry, sceneToCanvas, settings, viewpoint } = engine
  const pages = shownRoots(engine).filter(isPage)
  if (!settings.get('page/title/show') || (pages.length === 1 && !settings.get('page/title/showOnSinglePage')))
    return []
  const { height, width } = viewpoint.size
  // Pages keep their numbers while others are hidden.
  const all = engine.scene ? pagesOf(engine, engine.scene) : []
  return pages.flatMap((page) => {
    const text = titleOf(engine, page, all.indexOf(page) + 1)
    // Above the bleed, and in line with the page itself.
    const { y } = mapBox(geometry.toScene(page), pictureBox(engine, page))
    const box = geometry.globalBox(page)
    const corner = mapPoint(sceneToCanvas, { x: box.x, y })
    const room = box.width * engine.zoomPerUnit
    const place = { x: corner.x, y: corner.y - (titleSize.height + titleSize.abovePage) * viewpoint.pixelRatio }
    const isInView = place.x < width && place.x + room > 0 && place.y < height && corner.y > 0
    return text && isInView ? [{ page, text, place, room }] : []
  })
}

/** The page's template and its name. A template that holds a name brings it along. */
function titleOf({ settings }: Engine, { values }: Block, number: number): string {
  const separator = settings.get('page/title/separator')
  const filled = values['page/titleTemplate']
    .replaceAll('{{ozm.page_index}}', String(number))
    .replaceAll('{{ozm.separator}}', separator)
    .replaceAll('{{ozm.name}}', values.name)
  const parts = [
    settings.get('page/title/showPageTitleTemplate') ? filled : '',
    settings.get('page/title/appendPageName') ? values.name : '',
  ]
  return parts.filter(Boolean).join(` ${separator} `)
}

/** The page whose title lies at a point in device pixels. */
export function titledPageAt(engine: Engine, { x, y }: Vec2): Block | undefined {
  const height = (titleSize.height + titleSize.abovePage) * engine.viewpoint.pixelRatio
  const title = pageTitles(engine).find(
    ({ place, room }) => x >= place.x && x <= place.x + room && y >= place.y && y <= place.y + height,
  )
  if (!title) return undefined
  const isOnText = x <= title.place.x + engine.titleLines.of(title).getLongestLine()
  return isOnText ? title.page : undefined
}
