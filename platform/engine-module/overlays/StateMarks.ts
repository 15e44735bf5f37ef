import { ancestors, type Block, isText } from '../document'
import { paintColor } from '../drawing'
import type { Engine } from '../Engine'
import { cornersOf, mapPoint, multiply } from '../geometry'
import { blocksAt } from '../input'
import type { BlockState } from '../schema'
import { isSeen } from './isSeen'
import type { Pen } from './Pen'

/** Screen pixels: smaller blocks have no room for a mark. */
const smallest = 36

const markRadius = 14

const emptyFrame = [0.45, 0.5, 0.6, 0.16]

const warningIcon = 'M0 -5 V1.5 M0 4.6 V5'

/** Shows on blocks that their content is still on its way, and how far it is, or that it has failed. */
export class StateMarks {
  private readonly engine: Engine
  private readonly unready = new Set<Block>()

  constructor(engine: Engine) {
    this.engine = engine
    engine.blocks.observe({
      hearsOfHelpers: true,
      removed: (block) => void this.unready.delete(block),
      changed: (block, field) => {
        if (field !== 'state') return
        if (block.values.state.type === 'Ready') this.unready.delete(block)
        else this.unready.add(block)
      },
    })
  }

  draw(pen: Pen): void {
    const states = new Map<Block, BlockState>()
    for (const block of this.unready) {
      const shown = this.shownBy(block)
      if (shown) states.set(shown, block.values.state)
    }
    for (const [block, state] of states) this.mark(pen, block, state)
  }

  private mark(pen: Pen, block: Block, state: BlockState): void {
    const { blocks, geometry, kit, pictures, sceneToCanvas, settings } = this.engine
    const { width, height } = geometry.size(block)
    const toCanvas = multiply(sceneToCanvas, geometry.toScene(block))
    const pixels = Math.hypot(toCanvas.a, toCanvas.b) / pen.pixelRatio
    if (Math.min(width, height) * pixels < smallest || this.isCovered(block)) return
    // A text is read in another font meanwhile: its mark stands beside it.
    const across = isText(block) ? width + (markRadius + 4) / pixels : width / 2
    const center = mapPoint(toCanvas, { x: across, y: height / 2 })
    const ink = (key: 'progressColor' | 'errorStateColor') => paintColor(kit, blocks, settings.get(key))
    if (pictures.isMissing(block)) {
      const corners = cornersOf({ x: 0, y: 0, width, height }).map((corner) => mapPoint(toCanvas, corner))
      pen.shade(corners, emptyFrame)
    }
    pen.disc(center, markRadius, [0, 0, 0, 0.45])
    if (state.type === 'Pending') pen.arc(center, 9, Math.max(0.04, state.progress), ink('progressColor'))
    else pen.icon(center, warningIcon, ink('errorStateColor'))
  }

  /** Something else has come over its middle, and is there already. What stands in it covers nothing. */
  private isCovered(block: Block): boolean {
    const { blocks, geometry, pictures } = this.engine
    const { width, height } = geometry.size(block)
    const center = mapPoint(geometry.toScene(block), { x: width / 2, y: height / 2 })
    for (const front of blocksAt(this.engine, center, 0)) {
      if (front === block || [...ancestors(blocks, front)].includes(block)) return false
      if (!isText(front) && !pictures.isMissing(front)) return true
    }
    return false
  }

  /** The block in the scene whose part it is. A sound has a place there, too, where nothing is to be seen. */
  private shownBy(block: Block): Block | undefined {
    let shown: Block | undefined = block
    while (shown && shown.type.group !== 'design') shown = this.engine.blocks.get(shown.values.host)
    shown = shown && (this.engine.standIns.originalOf(shown) ?? shown)
    return shown && shown.type.name !== 'audio' && isSeen(this.engine, shown) ? shown : undefined
  }
}
