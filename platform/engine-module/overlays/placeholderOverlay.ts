/*
 * Draws shade, dashed outline and button for placeholders by walking the whole subtree of each
 * shown root at every call, with no state kept between calls. Settings decide which of the three
 * marks are drawn at all, and values of the block can still refuse the shade and the button.
 * Visibility is judged here by the visible values and the place in a scene, without regard to
 * time.
 */
import { shownRoots } from '../canvas'
import { ancestors, type Block, subtree } from '../document'
import { paintColor } from '../drawing'
import type { Engine } from '../Engine'
import { mapPoint } from '../geometry'
import { cornersIn, frameOf, placeIn } from '../input'
import { faint, type Pen } from './Pen'

const replaceIcon = 'M-6 -4.5 H6 V4.5 H-6 Z M-6 2.5 L-2.5 -0.5 L0.5 2 L3 0 L6 2.5 M2.6 -2.2 V-2.1'

/** Shows which blocks are there to be filled. A click on the button is one on its block. */
export function drawPlaceholders(engine: Engine, pen: Pen): void {
  const { blocks, kit, sceneToCanvas, settings } = engine
  const isHighlighted = settings.get('alwaysHighlightPlaceholders')
  const hasOverlay = settings.get('placeholderControls/showOverlay')
  const hasButton = settings.get('placeholderControls/showButton')
  // Leaves before the walk, whose cost grows with the number of blocks.
  if (!isHighlighted && !hasOverlay && !hasButton) return
  const color = paintColor(kit, blocks, settings.get('placeholderHighlightColor'))
  for (const block of shownRoots(engine).flatMap((root) => [...subtree(blocks, root)])) {
    const { values } = block
    // The plain value is read first, so the ancestors are looked up for placeholders only.
    if (!values.placeholderEnabled || !isSeen(engine, block)) continue
    const frame = frameOf(engine, [block])
    if (!frame) continue
    const corners = cornersIn(frame, sceneToCanvas)
    if (hasOverlay && values.placeholderControlsOverlayEnabled) pen.shade(corners, faint(color, 0.12))
    if (isHighlighted) pen.outline(corners, color, 1, [4, 3])
    if (!hasButton || !values.placeholderControlsButtonEnabled) continue
    const center = mapPoint(sceneToCanvas, mapPoint(frame.toScene, placeIn(frame.size, { x: 0, y: 0 })))
    pen.knob(center, { width: 30, height: 30 }, color)
    pen.icon(center, replaceIcon, color)
  }
}

/** Stands in the scene, and neither it nor anything around it is hidden. */
export function isSeen({ blocks }: Engine, block: Block): boolean {
  // The outermost ancestor is read from the end of this list. A block without ancestors has none
  // there and therefore counts as not seen.
  const around = [...ancestors(blocks, block)]
  return around.at(-1)?.type.name === 'scene' && [block, ...around].every(({ values }) => values.visible)
}
