/*
 * Paints the marks of the text being edited over the scene: tinted boxes for variable references
 * and the selection, a line under composed text, and the caret. A handler on the frame's work
 * event asks for new overlays when the caret changes between lit and dark; the painter then reads
 * the same clock to decide whether to draw it. Boxes come from the layout as straight rectangles
 * and are bent only when they are filled.
 */
import type { Paint } from 'canvaskit-wasm'
import { type Painting, paintColor } from '../../drawing'
import type { Engine } from '../../Engine'
import { type Box, flat } from '../../geometry'
import { referencesIn } from '../content/references'
import { type FramedText, placeInBlock } from '../textInFrame'

/** The caret is lit and dark in turn; after a move it stays lit for a moment. */
const blinkMilliseconds = 530
/**
 * With 530 ms a phase, 200 ms after a move gives 0 and is lit, 600 ms gives 1 and is dark, 1100 ms
 * gives 2 and is lit again.
 */
const isLit = (lastMove: number): boolean => Math.floor((performance.now() - lastMove) / blinkMilliseconds) % 2 === 0

/** Draws the selection, what an input method is working on, and the caret of the text that is edited. */
export function addTypingOverlay(engine: Engine): void {
  const { painters, frame, screen, typing, settings, blocks, texts } = engine
  let wasLit = true
  frame.on('work', () => {
    if (!typing.block || isLit(typing.lastMove) === wasLit) return
    wasLit = !wasLit
    screen.refreshOverlays()
  })

  painters.overlays.push((painting) => {
    const { block, caret, selection, composed } = typing
    if (!block || !caret || !settings.get('renderTextCursorAndSelectionInEngine')) return
    const { canvas, kit } = painting
    const framed = texts.inFrame(block)
    const { layout } = framed
    const [r = 0, g = 0, b = 0] = paintColor(kit, blocks, settings.get('highlightColor'))
    // The unit for thin marks: a ratio of 2 at a scale of 4 gives 0.5, hence a caret 1 wide. No
    // camera, or a ratio of 0, counts as 1.
    const pixel = (engine.camera?.values['camera/pixelRatio'] || 1) / painting.scale
    const paint = painting.own(new kit.Paint())
    paint.setAntiAlias(true)
    const mark = (boxes: readonly Box[], alpha: number) => {
      paint.setColor(kit.Color4f(r, g, b, alpha))
      for (const box of boxes) fillBox(painting, framed, box, paint)
    }
    canvas.save()
    canvas.concat(flat(typing.toCanvas(block)))
    const references = referencesIn(block.values['text/text'], blocks.document.values.variables)
    for (const { from, to } of references) mark(layout.boxesOf(from, to), 0.12)
    mark(layout.boxesOf(selection.from, selection.to), 0.28)
    const underlined = composed ? layout.boxesOf(composed.from, composed.to) : []
    mark(
      underlined.map((box) => ({ ...box, y: box.y + box.height - pixel, height: pixel })),
      1,
    )
    const { x, top, bottom } = layout.caretAt(caret)
    if (selection.from === selection.to && isLit(typing.lastMove))
      mark([{ x: x - pixel, y: top, width: 2 * pixel, height: bottom - top }], 1)
    canvas.restore()
  })
}

/** Along a path a box is bent with it. */
function fillBox(painting: Painting, framed: FramedText, { x, y, width, height }: Box, paint: Paint): void {
  const { canvas, kit } = painting
  // A box 100 wide and 20 high gets 20 steps. One without a width gives 0, and needs the 1 to keep
  // index / steps from dividing by zero.
  const steps = framed.bend ? Math.ceil((4 * width) / height) || 1 : 1
  const edge = (top: number) =>
    Array.from({ length: steps + 1 }, (_, index) => placeInBlock(framed, { x: x + (index / steps) * width, y: top }))
  // The lower edge runs backwards so that the outline does not cross itself; corners without a
  // place drop out.
  const corners = [...edge(y), ...edge(y + height).reverse()].flatMap((place) => (place ? [place.x, place.y] : []))
  if (corners.length > 0)
    canvas.drawPath(painting.own(new kit.PathBuilder().addPolygon(corners, true).detachAndDelete()), paint)
}
