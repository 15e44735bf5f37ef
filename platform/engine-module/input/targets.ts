import type { Vec2 } from 'editor-kit/module'
import { enteredGroup, select, selectedBlocks } from '../blocks'
import { isPage } from '../canvas'
import { ancestors, type Block } from '../document'
import type { Engine } from '../Engine'
import type { Pointer } from './ModeInput'
import { blocksAt } from './pick'

/** Screen pixels around thin lines and tiny shapes that still meet them. */
const reachOfMouse = 4
const reachOfFinger = 12

/** The groups around a block that lie within its page, the innermost first. */
export const groupsAround = ({ blocks }: Engine, block: Block): Block[] =>
  [...ancestors(blocks, block)].filter(({ type }) => type.name === 'group')

/** What a click on a block selects: the outermost closed group around it that the person may select, else the block itself. */
function targetOf(engine: Engine, block: Block): Block {
  const entered = enteredGroup(engine.blocks)
  const open = new Set(entered ? [entered, ...groupsAround(engine, entered)] : [])
  const outermost = groupsAround(engine, block).reverse()
  return outermost.find((group) => !open.has(group) && engine.permissions.allows(group, 'editor/select')) ?? block
}

export const isSelectable = ({ permissions }: Engine, block: Block): boolean =>
  block.values.selectionEnabled && permissions.allows(block, 'editor/select')

export interface Met {
  /** What is selected by it. */
  readonly target: Block
  /** What was really met, be it deep within groups. */
  readonly block: Block
}

/** The front-most block that a person can select at a point of the scene, pages aside. */
export function targetAt(engine: Engine, point: Vec2, isTouch: boolean): Met | undefined {
  for (const block of blocksAt(engine, point, reachAt(engine, isTouch))) {
    if (isPage(block)) continue
    const target = targetOf(engine, block)
    if (isSelectable(engine, target)) return { target, block }
  }
  return undefined
}

export function pageAt(engine: Engine, point: Vec2): Block | undefined {
  for (const block of blocksAt(engine, point, 0)) if (isPage(block)) return block
  return undefined
}

const reachAt = ({ viewpoint, zoomPerUnit }: Engine, isTouch: boolean): number =>
  ((isTouch ? reachOfFinger : reachOfMouse) * viewpoint.pixelRatio) / zoomPerUnit

/** A menu is about what it was opened on: selects that, unless it is part of the selection. */
export function selectForMenu(engine: Engine, { scene, isTouch }: Pointer): void {
  const { blocks, modes } = engine
  if (modes.canvas !== 'Transform') return
  const target = targetAt(engine, scene, isTouch)?.target ?? pageAt(engine, scene)
  if (target && isSelectable(engine, target) && !selectedBlocks(blocks).includes(target)) select(blocks, [target])
}
