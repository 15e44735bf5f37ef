/*
 * Caches one ordered listing of the blocks and answers questions of order and type from it. The
 * listing is built at the first request and dropped, together with the lists by type, when a block
 * is created or removed or its 'children' or 'host' changes. Frame types bypass this cache and
 * come straight from the block store.
 */
import type { FieldName } from '../schema'
import { type Block, type Blocks, type ChangeObserver, isFrameType } from './Blocks'
import { withEverything } from './tree'

/** All blocks as callers list them: depth first from the scene, each with its parts behind it, then what stands alone. */
export class SceneOrder implements ChangeObserver {
  private listed: readonly Block[] | undefined
  /** Types are asked for after every frame. */
  private readonly byType = new Map<string, readonly Block[]>()
  private readonly blocks: Blocks

  constructor(blocks: Blocks) {
    this.blocks = blocks
    blocks.observe(this)
  }

  all(): readonly Block[] {
    this.listed ??= this.list()
    return this.listed
  }

  /** These blocks in the same order. */
  sort(blocks: readonly Block[]): readonly Block[] {
    const chosen = new Set(blocks)
    return this.all().filter((block) => chosen.has(block))
  }

  ofType(name: string): readonly Block[] {
    if (isFrameType(name)) return [...this.blocks.ofType(name)]
    const found = this.byType.get(name) ?? this.all().filter(({ type }) => type.name === name)
    this.byType.set(name, found)
    return found
  }

  created(): void {
    this.forget()
  }

  removed(): void {
    this.forget()
  }

  changed(_block: Block, field: FieldName): void {
    if (field === 'children' || field === 'host') this.forget()
  }

  private forget(): void {
    // Lists by type are only made through all(), so without a listing there are none to clear.
    if (!this.listed) return
    this.listed = undefined
    this.byType.clear()
  }

  private list(): readonly Block[] {
    const listed = new Set<Block>()
    const add = (root: Block) => {
      for (const block of withEverything(this.blocks, root)) listed.add(block)
    }
    for (const scene of this.blocks.ofType('scene')) add(scene)
    const stands = ({ values }: Block) => !this.blocks.get(values.parent) && !this.blocks.get(values.host)
    for (const block of this.blocks.all()) if (stands(block)) add(block)
    // Blocks that neither pass has reached come last; the set keeps the first place of those
    // already listed.
    for (const block of this.blocks.all()) listed.add(block)
    return [...listed]
  }
}
