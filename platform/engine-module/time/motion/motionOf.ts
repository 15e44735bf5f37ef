/*
 * Turns the time of a block into the pieces that `paintPieces` draws. A passage between two clips
 * goes first, and only when it has no answer do the block's own animations get their turn. Either
 * way the time becomes a part from 0 to 1, is eased, and goes to the function found under the
 * kind's name. Undefined means that nothing changes the block, whereas an empty list means that
 * nothing of it is drawn.
 */
import { clamp } from 'basics/numbers'
import type { Block, Blocks } from '../../document'
import { isText } from '../../document'
import type { Engine } from '../../Engine'
import { frameFields } from '../../schema'
import { ease } from '../ease'
import { passageAfter, passageBefore, startOf } from '../passages'
import { animations, loops } from './animations'
import type { Piece } from './Piece'
import { textAnimations } from './textAnimations'
import { textPlaces } from './textPlaces'
import { transitions } from './transitions'

/**
 * What follows the first slash: `animation/slide` gives `slide`. A name without a slash stays
 * whole, as -1 + 1 is 0.
 */
const kindOf = ({ type }: Block): string => type.name.slice(type.name.indexOf('/') + 1)
const lengthOf = ({ values }: Block): number => values['playback/duration']

/** The pieces in which a block is seen while it is on its way. Nothing while it stands still. */
export function motionOf(engine: Engine, block: Block): readonly Piece[] | undefined {
  const { settings, times } = engine
  if (!block.type.supports.has('Animation') || !settings.get('blockAnimations/enabled') || !times.isMoving(block))
    return undefined
  const time = times.of(block)
  if (time === undefined) return undefined
  // An empty list from `passing` is an answer too, and keeps `animated` from being asked.
  return (times.isByItself(block) ? undefined : passing(engine, block, time)) ?? animated(engine, block, time)
}

/** On the way from one clip to the next. */
function passing({ blocks }: Engine, clip: Block, time: number): readonly Piece[] | undefined {
  const before = passageBefore(blocks, clip)
  if (before && time < before.duration) return passage(blocks, before.clip, time / before.duration).to
  const after = passageAfter(blocks, clip)
  if (!after) return undefined
  // `time` counts from the clip's own start, the passage from that of the next clip. A clip that
  // starts at 2 s, 4.5 s into its time, with a next one at 6 s and a passage of 1 s: (4.5 + 2 - 6)
  // / 1 = 0.5.
  const part = (time + startOf(clip) - startOf(after.next)) / after.duration
  if (part < 0) return undefined
  // It may last longer than it is seen.
  if (part > 1) return []
  const { from = [{}] } = passage(blocks, clip, part)
  // What the next clip doesn't cover would vanish all at once.
  return covers(after.next, clip)
    ? from
    : from.map((piece) => ({ ...piece, opacity: (piece.opacity ?? 1) * (1 - part) }))
}

function passage(blocks: Blocks, clip: Block, part: number) {
  // Passages exist only where the clip's transition isn't `noBlock`, so there is an id to look up
  // here.
  const transition = blocks.need(clip.values.transition)
  const { values } = transition
  return transitions[kindOf(transition)]?.(ease(values.animationEasing, part), values) ?? {}
}

const covers = (next: Block, clip: Block): boolean =>
  next.values.opacity === 1 && frameFields.every((field) => next.values[field] === clip.values[field])

function animated(engine: Engine, block: Block, time: number): readonly Piece[] | undefined {
  const { blocks } = engine
  const { inAnimation, loopAnimation, outAnimation } = block.values
  const [enter, loop, leave] = [inAnimation, loopAnimation, outAnimation].map((id) => blocks.get(id))
  const entered = enter ? lengthOf(enter) : 0
  const left = lengthOf(block) - time
  // The way out is asked first and wins where both overlap. In a block of 3 s with 2 s for each,
  // at 1.5 s it is already leaving, with a part of 0.25.
  if (leave && left < lengthOf(leave)) return onItsWay(engine, block, leave, 1 - left / lengthOf(leave), true)
  if (enter && time < entered) return onItsWay(engine, block, enter, 1 - time / entered, false)
  // Rounds are counted from the end of the way in. After 1 s of it, a loop of 2 s stands at 0.75
  // when the time is 4.5 s: 3.5 / 2 = 1.75, less the whole round.
  const round = loop ? ((time - entered) / lengthOf(loop)) % 1 : 0
  const piece = loop && loops[kindOf(loop)]?.(ease(loop.values.animationEasing, round))
  return piece && [piece]
}

/**
 * `part` is the distance from rest before easing: it falls from 1 to 0 on the way in and rises
 * from 0 to 1 on the way out.
 */
function onItsWay(
  engine: Engine,
  block: Block,
  animation: Block,
  part: number,
  isOut: boolean,
): readonly Piece[] | undefined {
  const { values } = animation
  // The curve is that of the movement as it is seen, in both directions.
  const away = isOut ? ease(values.animationEasing, part) : 1 - ease(values.animationEasing, 1 - part)
  // A text animation on a block that isn't a text becomes a plain fade.
  const ofText = textAnimations[kindOf(animation)]
  if (ofText) {
    return isText(block) ? ofText(clamp(away, 0, 1), textPlaces(engine, block), isOut) : [{ opacity: 1 - away }]
  }
  const piece = animations[kindOf(animation)]?.({ away, isOut, options: values })
  return piece && [piece]
}
