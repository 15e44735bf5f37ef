import type { BlockEvent, BlockId } from 'editor-kit/module'
import { ancestors, type Block, type Blocks, type ChangeObserver } from '../document'
import { type FieldName, frameFields } from '../schema'
import type { Channel } from './Channel'

/** A change as the internal event streams tell it. */
export interface LifecycleEvent {
  readonly kind: 'Added' | 'Removed' | 'Updated'
  readonly entity: BlockId
  readonly typeName: string
}

const ofFrame: ReadonlySet<FieldName> = new Set(frameFields)
const frameChanged = 'ozm/designblocks/DesignBlockFrame'

/** The names by which the editor tells the parts apart that it acts on; every other change has the last one. */
function partNames(field: FieldName): readonly string[] {
  if (field === 'parent') return ['ozm/scene/Parent', frameChanged]
  if (field === 'selectionEnabled') return ['ozm/designblocks/DisableSelectionTag']
  return [ofFrame.has(field) ? frameChanged : 'ozm/designblocks/DesignBlock']
}

/** Gathers which blocks came, went and changed between two updates. */
export class BlockChanges implements ChangeObserver {
  private readonly made = new Set<BlockId>()
  private readonly gone = new Set<BlockId>()
  private readonly touched = new Map<Block, Set<string>>()
  private readonly blocks: Blocks

  constructor(blocks: Blocks) {
    this.blocks = blocks
    blocks.observe(this)
  }

  created(block: Block): void {
    if (!this.gone.delete(block.id)) this.made.add(block.id)
  }

  removed(block: Block): void {
    this.touched.delete(block)
    if (!this.made.delete(block.id)) this.gone.add(block.id)
  }

  changed(block: Block, field: FieldName): void {
    if (block === this.blocks.document) return
    const parts = this.touched.get(block) ?? new Set()
    this.touched.set(block, parts)
    for (const part of partNames(field)) parts.add(part)
  }

  /** A block that looks different without a value of its own having changed, such as one whose picture has loaded. */
  touch(block: Block): void {
    this.changed(block, 'state')
  }

  announce(lifecycle: Channel<LifecycleEvent>, events: Channel<BlockEvent>): void {
    for (const id of this.made) {
      lifecycle.announce({ kind: 'Added', entity: id, typeName: '' })
      events.announce({ type: 'Created', block: id })
    }
    for (const [{ id }, parts] of this.touched) {
      for (const typeName of parts) lifecycle.announce({ kind: 'Updated', entity: id, typeName })
      events.announce({ type: 'Updated', block: id })
    }
    for (const id of this.carriedAlong()) lifecycle.announce({ kind: 'Updated', entity: id, typeName: frameChanged })
    for (const id of this.gone) {
      lifecycle.announce({ kind: 'Removed', entity: id, typeName: '' })
      events.announce({ type: 'Destroyed', block: id })
    }
    this.made.clear()
    this.touched.clear()
    this.gone.clear()
  }

  /**
   * Whose frames have moved on the screen with something else: selected blocks with what they stand in, and the scene with
   * the camera. What the editor shows beside a selection follows these.
   */
  private carriedAlong(): BlockId[] {
    if (this.touched.size === 0) return []
    const moved = (block: Block) => this.touched.get(block)?.has(frameChanged) === true
    const selected = this.blocks.document.values.selection.flatMap((id) => this.blocks.get(id) ?? [])
    const carried = selected.filter((block) => !moved(block) && [...ancestors(this.blocks, block)].some(moved))
    const scenes = [...this.blocks.ofType('camera')].some((camera) => this.touched.has(camera))
      ? [...this.blocks.ofType('scene')]
      : []
    return [...carried, ...scenes].map(({ id }) => id)
  }
}
