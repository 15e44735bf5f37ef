import { inTurn } from 'basics/lists'
import type { BlockId } from 'editor-kit/module'
import {
  ancestors,
  appendChild,
  attach,
  type Block,
  childrenOf,
  destroy,
  detach,
  insertChild,
  pageAround,
  parentOf,
} from '../document'
import type { Engine } from '../Engine'
import { boxAround, cornersOf, inverted, mapPoint, multiply } from '../geometry'
import { Failure } from '../native/Failure'
import { moveInPlace, writeFrame } from '../placement'
import { startOf } from '../time'
import { newBlock } from './newBlock'

const neverGrouped = new Set(['page', 'scene', 'stack', 'camera', 'track', 'captionTrack', 'caption'])

/** Two or more free blocks of one parent, or of several parents on one page. */
export function isGroupable({ blocks }: Engine, members: readonly Block[]): boolean {
  const chosen = new Set(members)
  if (chosen.size < 2 || chosen.size < members.length) return false
  const parents = new Set<Block | undefined>()
  const pages = new Set<Block | undefined>()
  for (const member of members) {
    const { type, values } = member
    if (type.group !== 'design' || neverGrouped.has(type.name) || values.transformLocked) return false
    for (const above of ancestors(blocks, member)) if (chosen.has(above)) return false
    parents.add(parentOf(blocks, member))
    pages.add(pageAround(blocks, member))
  }
  return !parents.has(undefined) && (parents.size === 1 || (pages.size === 1 && !pages.has(undefined)))
}

/** Counted from the beginning of the page: what stands in a group begins with that. */
function startOnPage(engine: Engine, block: Block): number {
  const holder = parentOf(engine.blocks, block)
  return startOf(block) + (holder?.type.name === 'group' ? startOnPage(engine, holder) : 0)
}

/** What stands behind a block in its track, group or page. */
function nextOf({ blocks }: Engine, block: Block): Block | undefined {
  const { children } = blocks.need(block.values.parent).values
  const next = children[children.indexOf(block.id) + 1]
  return next === undefined ? undefined : blocks.get(next)
}

/**
 * Every block keeps its place on the page, and its time; the group stands where the front-most one stood, and lasts from the first to
 * the last.
 */
export function group(engine: Engine, members: readonly Block[]): Block {
  if (!isGroupable(engine, members)) throw new Failure('These blocks cannot be grouped.')
  const { blocks, geometry, order } = engine
  const ordered = order.sort(members)
  const front = inTurn(ordered, -1)
  const parent = blocks.need(front.values.parent)
  const toParent = inverted(geometry.toScene(parent))
  const corners = ordered.flatMap((member) => {
    const map = multiply(toParent, geometry.toScene(member))
    return cornersOf({ x: 0, y: 0, ...geometry.size(member) }).map((corner) => mapPoint(map, corner))
  })

  const clips = ordered.map((member) => ({ member, start: startOnPage(engine, member) }))
  const begin = Math.min(...clips.map(({ start }) => start))
  const end = Math.max(...clips.map(({ member, start }) => start + member.values['playback/duration']))

  // They lead to a clip that stays outside.
  const broken = ordered.filter((member, index) => member !== front && nextOf(engine, member) !== ordered[index + 1])
  for (const { values } of broken) removeTransition(engine, values.transition)

  const made = newBlock(engine, 'group')
  insertChild(blocks, parent, made, parent.values.children.indexOf(front.id) + 1)
  // biome-ignore lint/style/noNonNullAssertion: there are at least two members.
  writeFrame(engine, made, boxAround(corners)!)
  blocks.write(made, 'timeOffset', begin - (parent.type.name === 'group' ? startOnPage(engine, parent) : 0))
  blocks.write(made, 'playback/duration', end - begin)
  for (const { member, start } of clips) {
    moveInPlace(engine, member, () => appendChild(blocks, made, member))
    blocks.write(member, 'timeOffset', start - begin)
  }
  attach(blocks, made, 'transition', blocks.get(front.values.transition))
  return made
}

function removeTransition({ blocks }: Engine, id: BlockId): void {
  const transition = blocks.get(id)
  if (transition) destroy(blocks, transition)
}

/** The children take the group's place in its parent, and its time as well. The last one leads to what comes next. */
export function ungroup(engine: Engine, block: Block): readonly Block[] {
  if (block.type.name !== 'group') throw new Failure('Only a group can be ungrouped.')
  const { blocks } = engine
  const parent = parentOf(blocks, block)
  const children = childrenOf(blocks, block)
  const [last, transition] = [children.at(-1), blocks.get(block.values.transition)]
  if (last?.type.supports.has('Transition') && transition) attach(blocks, last, 'transition', transition)
  for (const child of children) {
    moveInPlace(engine, child, () => {
      if (parent) insertChild(blocks, parent, child, parent.values.children.indexOf(block.id))
      else detach(blocks, child)
    })
    blocks.write(child, 'timeOffset', child.values.timeOffset + block.values.timeOffset)
  }
  destroy(blocks, block)
  return children
}
