import type { BlockEvent, BlockId } from 'editor-kit/module'
import type { Block, Blocks, ChangeObserver } from '../document'
import type { FieldName } from '../schema'
import type { Channel } from './Channel'

/** A change as the internal event streams tell it. */
export interface LifecycleEvent {
  readonly kind: 'Added' | 'Removed' | 'Updated'
  readonly entity: BlockId
  readonly typeName: string
}

const frameFields: ReadonlySet<FieldName> = new Set([
  'x',
  'y',
  'xMode',
  'yMode',
  'width',
  'height',
  'widthMode',
  'heightMode',
  'rotation',
  'parent',
])

/** The names by which the editor tells the parts apart that it acts on; every other change has the last one. */
function partNames(field: FieldName): readonly string[] {
  if (field === 'parent') return ['ozm/scene/Parent', 'ozm/designblocks/DesignBlockFrame']
  if (field === 'selectionEnabled') return ['ozm/designblocks/DisableSelectionTag']
  return [frameFields.has(field) ? 'ozm/designblocks/DesignBlockFrame' : 'ozm/designblocks/DesignBlock']
}

/** Gathers which blocks came, went and changed between two updates. */
export class BlockChanges implements ChangeObserver {
  private readonly made = new Set<Block>()
  private readonly gone = new Set<Block>()
  private readonly touched = new Map<Block, Set<string>>()
  private readonly blocks: Blocks

  constructor(blocks: Blocks) {
    this.blocks = blocks
    blocks.observe(this)
  }

  created(block: Block): void {
    if (!this.gone.delete(block)) this.made.add(block)
  }

  removed(block: Block): void {
    this.touched.delete(block)
    if (!this.made.delete(block)) this.gone.add(block)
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
    for (const { id } of this.made) {
      lifecycle.announce({ kind: 'Added', entity: id, typeName: '' })
      events.announce({ type: 'Created', block: id })
    }
    for (const [{ id }, parts] of this.touched) {
      for (const typeName of parts) lifecycle.announce({ kind: 'Updated', entity: id, typeName })
      events.announce({ type: 'Updated', block: id })
    }
    for (const { id } of this.gone) {
      lifecycle.announce({ kind: 'Removed', entity: id, typeName: '' })
      events.announce({ type: 'Destroyed', block: id })
    }
    this.made.clear()
    this.touched.clear()
    this.gone.clear()
  }
}
