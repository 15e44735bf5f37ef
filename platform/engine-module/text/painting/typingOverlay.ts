import type { Block } from '../../document'
import { type Overlay, type Painting, paintColor } from '../../drawing'
import type { Engine } from '../../Engine'
import { type Box, flat } from '../../geometry'
import { referencesIn } from '../content/references'

/** The caret is lit and dark in turn; after a move it stays lit for a moment. */
const blinkMilliseconds = 530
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

  const overlay: Overlay = (painting) => {
    const { block, caret, selection, composed } = typing
    if (!block || !caret || !settings.get('renderTextCursorAndSelectionInEngine')) return
    const { canvas, kit } = painting
    const color = paintColor(kit, blocks, settings.get('highlightColor'))
    const paint = painting.own(new kit.Paint())
    paint.setAntiAlias(true)
    canvas.save()
    canvas.concat(flat(typing.toCanvas(block)))

    paint.setColor(withAlpha(color, 0.12))
    for (const reference of referencesIn(block.values['text/text'], blocks.document.values.variables))
      fill(painting, boxesIn(block, reference), paint)
    paint.setColor(withAlpha(color, 0.28))
    fill(painting, boxesIn(block, selection), paint)

    paint.setColor(color)
    const pixel = (engine.camera?.values['camera/pixelRatio'] || 1) / painting.scale
    if (composed)
      fill(
        painting,
        boxesIn(block, composed).map((box) => ({ ...box, y: box.y + box.height - pixel, height: pixel })),
        paint,
      )
    if (selection.from === selection.to && isLit(typing.lastMove))
      fill(painting, [{ x: caret.x - pixel, y: caret.top, width: 2 * pixel, height: caret.bottom - caret.top }], paint)
    canvas.restore()
  }
  painters.overlays.push(overlay)

  function boxesIn(block: Block, { from, to }: { from: number; to: number }): readonly Box[] {
    const { layout, origin } = texts.inFrame(block)
    return layout.boxesOf(from, to).map((box) => ({ ...box, x: box.x + origin.x, y: box.y + origin.y }))
  }
}

function fill({ canvas, kit }: Painting, boxes: readonly Box[], paint: Parameters<Painting['canvas']['drawRect']>[1]) {
  for (const { x, y, width, height } of boxes) canvas.drawRect(kit.XYWHRect(x, y, width, height), paint)
}

const withAlpha = (color: Float32Array, alpha: number): Float32Array =>
  Float32Array.from([...color.subarray(0, 3), alpha])
