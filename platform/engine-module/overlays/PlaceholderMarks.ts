/*
 * Marks the blocks whose placeholderEnabled value is set with a shade, a dashed outline and a
 * button, each behind a setting of its own. A block observer keeps these blocks in a set as they
 * are created, changed and removed, and draw goes through that set instead of the whole document.
 * Whether a block can be seen and where it stands are worked out anew at each draw, so the set
 * needs no notice of moves or hiding.
 */
import { shownRoots } from '../canvas'
import { ancestors, type Block } from '../document'
import { paintColor } from '../drawing'
import type { Engine } from '../Engine'
import { mapPoint } from '../geometry'
import { cornersIn, frameOf, placeIn } from '../input'
import { isSeen } from './isSeen'
import { faint, type Pen } from './Pen'

const replaceIcon = 'M-6 -4.5 H6 V4.5 H-6 Z M-6 2.5 L-2.5 -0.5 L0.5 2 L3 0 L6 2.5 M2.6 -2.2 V-2.1'

/** Shows which blocks are there to be filled. A click on the button is one on its block. */
export class PlaceholderMarks {
  private readonly engine: Engine
  private readonly placeholders = new Set<Block>()

  constructor(engine: Engine) {
    this.engine = engine
    const sort = (block: Block) => {
      if (block.values.placeholderEnabled) this.placeholders.add(block)
      else this.placeholders.delete(block)
    }
    engine.blocks.observe({
      created: sort,
      removed: (block) => void this.placeholders.delete(block),
      changed: (block, field) => {
        if (field === 'placeholderEnabled') sort(block)
      },
    })
  }

  draw(pen: Pen): void {
    if (this.placeholders.size === 0) return
    const { engine } = this
    const { blocks, kit, sceneToCanvas, settings } = engine
    const isHighlighted = settings.get('alwaysHighlightPlaceholders')
    const hasOverlay = settings.get('placeholderControls/showOverlay')
    const hasButton = settings.get('placeholderControls/showButton')
    // With all three settings off nothing could be drawn, so the search for shown blocks is
    // spared.
    if (!isHighlighted && !hasOverlay && !hasButton) return
    const color = paintColor(kit, blocks, settings.get('placeholderHighlightColor'))
    for (const block of this.shown()) {
      const { values } = block
      const frame = frameOf(engine, [block])
      if (!frame) continue
      const corners = cornersIn(frame, sceneToCanvas)
      if (hasOverlay && values.placeholderControlsOverlayEnabled) pen.shade(corners, faint(color, 0.12))
      if (isHighlighted) pen.outline(corners, color, 1, [4, 3])
      // The button comes last, so leaving here skips nothing else of this block.
      if (!hasButton || !values.placeholderControlsButtonEnabled) continue
      const center = mapPoint(sceneToCanvas, mapPoint(frame.toScene, placeIn(frame.size, { x: 0, y: 0 })))
      pen.knob(center, { width: 30, height: 30 }, color)
      pen.icon(center, replaceIcon, color)
    }
  }

  private shown(): readonly Block[] {
    const { engine } = this
    const roots = new Set(shownRoots(engine))
    const isOnShownRoot = (block: Block) =>
      [block, ...ancestors(engine.blocks, block)].some((around) => roots.has(around))
    // Both tests are needed: isSeen knows the scene, time and hiding, but not which roots the
    // canvas shows at the moment.
    return [...this.placeholders].filter((block) => isSeen(engine, block) && isOnShownRoot(block))
  }
}
