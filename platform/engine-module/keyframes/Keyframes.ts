import type { Keyframe } from 'editor-kit/module'
import { type Block, type ChangeObserver, sameValue } from '../document'
import type { Engine } from '../Engine'
import { shownColor } from '../properties/shownColor'
import { type BlockValues, type FieldName, rgba } from '../schema'
import { valueAt } from './course'
import { movedBy, movedFields, partFor, problemOf } from './movable'

type Moving = readonly [block: Block, field: FieldName]

/**
 * Lets properties read as their keyframes say for the moment that is shown or drawn, by whoever reads them. Times count from where the
 * block begins.
 */
export class Keyframes implements ChangeObserver {
  private readonly moving = new Map<Block, readonly FieldName[]>()

  constructor(private readonly engine: Pick<Engine, 'blocks' | 'times'>) {
    engine.blocks.observe(this)
  }

  created(block: Block): void {
    if (block.written.keyframes !== block.type.initial.keyframes) this.follow(block)
  }

  removed(block: Block): void {
    this.moving.delete(block)
  }

  changed(block: Block, field: FieldName): void {
    if (field === 'keyframes') this.follow(block)
  }

  /** Tells whoever asks again and again which fields read otherwise than the last time, and on which block that is seen. */
  watch(): () => readonly Moving[] {
    let former: ReadonlyMap<Block, readonly unknown[]> = new Map()
    return () => {
      if (this.moving.size === 0) return []
      const present = new Map(
        [...this.moving].map(([block, fields]) => [block, fields.map((field) => block.values[field])]),
      )
      const news = [...this.moving].flatMap(([block, fields]) =>
        fields
          .filter((_, index) => !sameValue(former.get(block)?.[index], present.get(block)?.[index]))
          .map((field) => [block, field] as const),
      )
      former = present
      return news
    }
  }

  private follow(block: Block): void {
    const { blocks } = this.engine
    const readers = new Map<FieldName, () => BlockValues[FieldName]>()
    for (const [name, way] of Object.entries(block.written.keyframes)) {
      // Scenes from elsewhere may have others, which nobody can follow.
      const moved = movedBy(blocks, block, name)
      if (moved?.block !== block || problemOf(way, moved.value)) continue
      const inOrder = way.points.toSorted((one, other) => one.time - other.time)
      if (inOrder.length > 0)
        for (const field of movedFields(name)) readers.set(field, () => this.read(block, field, inOrder))
    }
    blocks.layOver(block, readers)
    if (readers.size > 0) this.moving.set(block, [...readers.keys()])
    else this.moving.delete(block)
  }

  /** Where there is no time, it is as it was written. */
  private read(block: Block, field: FieldName, points: readonly Keyframe[]): BlockValues[FieldName] {
    const { blocks, times } = this.engine
    const time = times.of(this.shownBy(block))
    if (time === undefined) return block.written[field]
    const mixable = (color: Parameters<typeof shownColor>[1]) => {
      const { r, g, b, a } = shownColor(blocks, color)
      return rgba(r, g, b, a)
    }
    return partFor(field, valueAt(points, time, mixable))
  }

  /** The block whose time it is: that of a fill is its host's. */
  private shownBy(block: Block): Block {
    const host = block.type.group === 'design' ? undefined : this.engine.blocks.get(block.written.host)
    return host ? this.shownBy(host) : block
  }
}
