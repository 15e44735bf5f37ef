/*
 * Paints what belongs to the shown pages over the finished design: first the dimming around them,
 * then grid and margins page by page, then the titles. Page measures are turned into canvas pixels
 * by one matrix per page, made of the page's place in the scene and the current view. The title
 * that is being typed is left out of the ordinary titles and painted from its text field instead.
 */
import { gridOf, isPage, pageTitles, safePartOf, shownRoots, titleSize } from '../canvas'
import type { Block } from '../document'
import { type Painting, paintColor, paintLook, pictureBox } from '../drawing'
import type { Engine } from '../Engine'
import { type Box, cornersOf, flat, type Matrix, mapPoint, multiply } from '../geometry'
import type { Pen } from './Pen'

/** Lines that lie closer together than this many screen pixels would only darken the page. */
const closestGridLines = 4

/** What belongs to pages: grid, bleed and safety margin, titles, and what lies beside them faint. */
export function drawPages(engine: Engine, painting: Painting, pen: Pen): void {
  const { geometry, sceneToCanvas, settings } = engine
  const pages = shownRoots(engine).filter(isPage)
  // Has to come first: it weakens whatever is already painted beside the pages, and titles drawn
  // before it would fade as well.
  if (settings.get('page/dimOutOfPageAreas')) dimAround(engine, painting, pen, pages)
  for (const page of pages) {
    const toCanvas = multiply(sceneToCanvas, geometry.toScene(page))
    drawGrid(engine, pen, page, toCanvas)
    drawMargins(engine, pen, page, toCanvas)
  }
  for (const title of pageTitles(engine)) {
    if (title.page === engine.titleTyping.page) continue
    const line = engine.titleLines.of(title)
    const above = (titleSize.height * engine.viewpoint.pixelRatio - line.getHeight()) / 2
    painting.canvas.drawParagraph(line, Math.round(title.place.x), Math.round(title.place.y + above))
  }
  drawTypedTitle(engine, painting)
}

function drawTypedTitle(engine: Engine, painting: Painting): void {
  const { geometry, titleTyping, typing } = engine
  const { field } = titleTyping
  if (!field) return
  const { canvas } = painting
  canvas.save()
  canvas.concat(flat(typing.toCanvas(field)))
  paintLook(engine, painting, field, geometry.size(field))
  canvas.restore()
}

function drawGrid(engine: Engine, pen: Pen, page: Block, toCanvas: Matrix): void {
  const { isShown, spacing, color } = gridOf(engine, page)
  if (!isShown) return
  const { width, height } = engine.geometry.size(page)
  const ink = paintColor(engine.kit, engine.blocks, color)
  // Screen pixels per unit of the page, which makes the limit for close lines independent of the
  // pixel ratio.
  const scale = Math.hypot(toCanvas.a, toCanvas.b) / pen.pixelRatio
  const placesOn = (length: number, step: number): number[] => {
    // Written as a negation so that NaN is refused too. A step of 0 also ends here, before it
    // could be divided by.
    if (!(step * scale >= closestGridLines)) return []
    // Lines on the edges themselves are left out: a length of 100 with a step of 25 gives 25, 50
    // and 75, and a length of 110 gives 100 as well.
    return Array.from({ length: Math.ceil(length / step) - 1 }, (_, index) => (index + 1) * step)
  }
  const at = (x: number, y: number) => mapPoint(toCanvas, { x, y })
  pen.lines(
    [
      ...placesOn(width, spacing.x).map((x) => [at(x, 0), at(x, height)] as const),
      ...placesOn(height, spacing.y).map((y) => [at(0, y), at(width, y)] as const),
    ],
    ink,
  )
}

function drawMargins(engine: Engine, pen: Pen, page: Block, toCanvas: Matrix): void {
  const { blocks, geometry, hands, kit, settings } = engine
  const ink = (key: 'page/marginFillColor' | 'page/safetyFillColor' | 'page/safetyFrameColor') =>
    paintColor(kit, blocks, settings.get(key))
  const corners = (box: Box) => cornersOf(box).map((corner) => mapPoint(toCanvas, corner))
  const frame = { x: 0, y: 0, ...geometry.size(page) }
  if (page.values['page/marginEnabled'])
    pen.ring(corners(pictureBox(engine, page)), corners(frame), ink('page/marginFillColor'))

  const { action } = hands.feedback
  // A running gesture other than rotating can show the safety margin even on pages that have it
  // switched off.
  const isRevealed = settings.get('page/safetyRevealDuringTransform') && action !== undefined && action !== 'rotate'
  const safe = safePartOf(engine, page)
  if (!page.values['page/safetyEnabled'] && !isRevealed) return
  // A safe part as large as the page leaves no ring to fill.
  if (safe.width === frame.width && safe.height === frame.height) return
  pen.ring(corners(frame), corners(safe), ink('page/safetyFillColor'))
  pen.outline(corners(safe), ink('page/safetyFrameColor'), 1)
}

/** Takes most of the design away beside the pages, and lets the ground of the canvas through. */
function dimAround(engine: Engine, { canvas, kit, own }: Painting, pen: Pen, pages: readonly Block[]): void {
  const { blocks, geometry, sceneToCanvas, settings } = engine
  canvas.save()
  for (const page of pages) {
    const toCanvas = multiply(sceneToCanvas, geometry.toScene(page))
    const corners = cornersOf(pictureBox(engine, page)).map((corner) => mapPoint(toCanvas, corner))
    const hole = new kit.PathBuilder().addPolygon(
      pen.onPixels(corners).flatMap(({ x, y }) => [x, y]),
      true,
    )
    // Each clip takes one more page out of what is left, so in the end only the area outside all
    // pages can be painted. Without pages that is the whole canvas.
    canvas.clipPath(own(hole.detachAndDelete()), kit.ClipOp.Difference, true)
  }
  const paint = own(new kit.Paint())
  // Only the alpha counts for DstOut: 0.65 leaves 35 percent of what was painted there.
  paint.setColor([0, 0, 0, 0.65])
  paint.setBlendMode(kit.BlendMode.DstOut)
  canvas.drawPaint(paint)
  paint.setColor(paintColor(kit, blocks, settings.get('clearColor')))
  // DstOver paints beneath what is left. An opaque pixel now at 0.35 gets the remaining 0.65 from
  // an opaque clear colour, so the order of the two paints matters.
  paint.setBlendMode(kit.BlendMode.DstOver)
  canvas.drawPaint(paint)
  canvas.restore()
}
