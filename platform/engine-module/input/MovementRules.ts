import { paired } from 'basics/lists'
import type { MovementScope, Vec2 } from 'editor-kit/module'
import { type Block, pageAround } from '../document'
import type { Engine } from '../Engine'
import { type Box, overlap } from '../geometry'
import { findBlockType } from '../schema'

/** How far a person may move blocks: out of their page, and into areas that are to stay clear. */
export class MovementRules {
  /** In parts of a block's own size; by block id or type name, and for all others. */
  private readonly overshoots = new Map<MovementScope | 'others', number>()
  private readonly engine: Engine

  constructor(engine: Engine) {
    this.engine = engine
  }

  set(scopes: readonly MovementScope[], overshoot: number): void {
    for (const key of keysOf(scopes)) this.overshoots.set(key, overshoot)
  }

  remove(scopes: readonly MovementScope[]): void {
    for (const key of keysOf(scopes)) this.overshoots.delete(key)
  }

  overshootOf({ id, type }: Block): number | undefined {
    return this.overshoots.get(id) ?? this.overshoots.get(type.name) ?? this.overshoots.get('others')
  }

  /** What is left of a way that blocks are to be moved, from where they stand. */
  allowed(moving: readonly Block[], way: Vec2): Vec2 {
    if (this.overshoots.size === 0 && this.closedAreas.length === 0) return way
    const boxes = moving.map((block) => this.engine.geometry.globalBox(block))
    const onPage = paired(moving, boxes).reduce((left, [block, box]) => this.keepOnPage(block, box, left), way)
    return boxes.reduce((left, box) => this.keepClear(box, left), onPage)
  }

  private get closedAreas(): readonly Block[] {
    return this.engine.order.ofType('exclusionArea').filter(({ values }) => values['exclusionArea/constrains'])
  }

  private keepOnPage(block: Block, box: Box, { x, y }: Vec2): Vec2 {
    const overshoot = this.overshootOf(block)
    const page = pageAround(this.engine.blocks, block)
    if (overshoot === undefined || !page) return { x, y }
    const around = this.engine.geometry.globalBox(page)
    const hold = (way: number, place: number, length: number, low: number, high: number) => {
      // A block that stands farther out already may only come nearer.
      const least = Math.min(0, low - overshoot * length - place)
      const most = Math.max(0, high + overshoot * length - place - length)
      return Math.min(most, Math.max(least, way))
    }
    return {
      x: hold(x, box.x, box.width, around.x, around.x + around.width),
      y: hold(y, box.y, box.height, around.y, around.y + around.height),
    }
  }

  /** Stops at the side of an area that is nearest to where the block was going. */
  private keepClear(box: Box, way: Vec2): Vec2 {
    const { geometry } = this.engine
    return this.closedAreas.reduce((left, area) => {
      const closed = geometry.globalBox(area)
      const there = { ...box, x: box.x + left.x, y: box.y + left.y }
      if (overlap(box, closed) || !overlap(there, closed)) return left
      const outs: readonly Vec2[] = [
        { x: closed.x - there.x - there.width, y: 0 },
        { x: closed.x + closed.width - there.x, y: 0 },
        { x: 0, y: closed.y - there.y - there.height },
        { x: 0, y: closed.y + closed.height - there.y },
      ]
      const out = outs.reduce((best, next) => (Math.hypot(next.x, next.y) < Math.hypot(best.x, best.y) ? next : best))
      return { x: left.x + out.x, y: left.y + out.y }
    }, way)
  }
}

/** No scope means all blocks without a rule of their own. */
const keysOf = (scopes: readonly MovementScope[]): readonly (MovementScope | 'others')[] =>
  scopes.length === 0
    ? ['others']
    : scopes.map((scope) => (typeof scope === 'string' ? (findBlockType(scope)?.name ?? scope) : scope))
