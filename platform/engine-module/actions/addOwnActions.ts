import { enteredGroup, enterGroup, select, selectedBlocks } from '../blocks'
import type { Block } from '../document'
import type { Engine } from '../Engine'
import type { Scope } from '../editor'
import { isAllowed } from '../input'
import { moveBy, moveTo, resizeTo } from '../placement'
import { ownAction } from './actionOperations'

interface Distance {
  readonly dx?: number
  readonly dy?: number
}

interface Growth {
  readonly dw?: number
  readonly dh?: number
  /** The left and upper sides move, and the right and lower ones stay. */
  readonly fromStart?: boolean
}

/** What the engine does by itself when it is asked by name. Locks and scopes hold, since a person stands behind it. */
export function addOwnActions(engine: Engine): void {
  const { actions, blocks, geometry, histories, permissions } = engine
  const free = (scope: Scope) =>
    selectedBlocks(blocks).filter((block) => !block.values.transformLocked && permissions.allows(block, scope))
  const change = (changed: readonly Block[], apply: (block: Block) => void) => {
    changed.forEach(apply)
    if (changed.length > 0) histories.addStep()
  }

  actions.set(
    'nudge',
    ownAction(({ dx = 0, dy = 0 }: Distance) => {
      const movable = selectedBlocks(blocks).filter((block) => isAllowed(engine, block, 'move'))
      // As a person sees it, however the groups around are turned.
      change(movable, (block) => moveBy(engine, block, { x: dx, y: dy }))
    }),
  )
  actions.set(
    'resize',
    ownAction(({ dw = 0, dh = 0, fromStart = false }: Growth) =>
      change(free('layer/resize'), (block) => {
        const { x, y, width, height } = geometry.frame(block)
        const size = { width: Math.max(1, width + dw), height: Math.max(1, height + dh) }
        resizeTo(engine, block, size)
        if (fromStart) moveTo(engine, block, { x: x + width - size.width, y: y + height - size.height })
      }),
    ),
  )
  actions.set(
    'group.enter',
    ownAction(() => {
      const entered = enteredGroup(blocks)
      const group = selectedBlocks(blocks).find(({ type }) => type.name === 'group')
      if (group) enterGroup(blocks, group)
      else if (entered) select(blocks, [entered])
    }),
  )
  const canDecode = () => engine.host.call('importHasWebCodecs') !== 0
  actions.set('video.decode.checkSupport', ownAction(canDecode))
  actions.set('video.encode.checkSupport', ownAction(canDecode))
}
