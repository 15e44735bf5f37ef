import {
  type Block,
  blocksToText,
  childrenOf,
  destroy,
  insertChild,
  makeCopies,
  pageAround,
  readText,
  sameValue,
  slotGroups,
  subtree,
} from 'platform/engine-module/scene-form'
import { type Field, isAlike, ownFields } from './followPlan'
import type { OpenScene } from './OpenScene'
import { wordsOf } from './texts'

const slots = Object.keys(slotGroups) as readonly (keyof typeof slotGroups)[]

/** A block before a change, after it, and as it is by now. */
type Versions = readonly [before: Block, after: Block, now: Block]

/**
 * Takes a change back out of a scene that was worked on since: whatever is still as the change left it becomes as it was before.
 * Gives what was changed once more, which stays. With a page, only that one becomes as it was.
 */
export function withoutChange(now: OpenScene, before: OpenScene, after: OpenScene, only?: Block): readonly string[] {
  const [olds, changed] = [byUuid(before), byUuid(after)]
  const stays = new Set<string>()
  for (const block of [...(only ? subtree(now.blocks, only) : now.blocks.all())]) {
    const [old, made] = [olds.get(block.uuid), changed.get(block.uuid)]
    // Parts go with what they belong to.
    if (!made || now.blocks.get(block.values.host) || !now.blocks.has(block)) continue
    if (old) revert([old, made, block])
    else if (isListed(made) && isAsMade(made, block)) destroy(now.blocks, block)
    else if (isListed(made)) stays.add(nameOf(block))
  }
  for (const old of olds.values())
    if (!changed.has(old.uuid) && isListed(old) && (!only || pageAround(before.blocks, old)?.uuid === only.uuid))
      bringBack(old)
  return [...stays]

  function revert([old, made, block]: Versions): void {
    for (const field of differing(old, made)) {
      // The editor measures texts by itself.
      if (isAlike(field, block.values[field], made.values[field]) || field === 'height')
        now.blocks.write(block, field, old.values[field] as never)
      else stays.add(nameOf(block))
    }
    // Fills, shapes and effects are told by their places.
    for (const slot of slots) {
      const [olds, mades, parts] = [old, made, block].map((each) => [each.values[slot]].flat())
      for (const [place, id] of (mades ?? []).entries()) {
        const [was, is] = [before.blocks.get(olds?.[place] ?? 0), after.blocks.get(id)]
        const part = now.blocks.get(parts?.[place] ?? 0)
        if (!is || part?.type !== is.type) continue
        if (was?.type === is.type) revert([was, is, part])
        else if (!was) destroy(now.blocks, part)
      }
    }
  }

  /** With all that belongs to it and lies on it. */
  function isAsMade(made: Block | undefined, block: Block): boolean {
    const isSame = (field: Field) =>
      ownFields.has(field) || field === 'height' || isAlike(field, block.values[field], made?.values[field])
    const parts = slots.flatMap((slot) => {
      const mades = [made?.values[slot] ?? []].flat()
      return [block.values[slot]].flat().flatMap((id, place) => {
        const part = now.blocks.get(id)
        return part ? [[after.blocks.get(mades[place] ?? 0), part] as const] : []
      })
    })
    return (
      made !== undefined &&
      (Object.keys(made.written) as Field[]).every(isSame) &&
      parts.every(([is, part]) => isAsMade(is, part)) &&
      childrenOf(now.blocks, block).every((child) => isAsMade(changed.get(child.uuid), child))
    )
  }

  function bringBack(old: Block): void {
    const parent = before.blocks.get(old.values.parent)
    const holder = parent && [...now.blocks.all()].find(({ uuid }) => uuid === parent.uuid)
    // What stood in something that has gone comes back with that.
    if (!parent || !holder) return
    const [copy] = makeCopies(now.blocks, readText(blocksToText(before.blocks, [old])))
    if (copy)
      insertChild(
        now.blocks,
        holder,
        copy.block,
        Math.min(childrenOf(before.blocks, parent).indexOf(old), holder.values.children.length),
      )
  }
}

const byUuid = ({ blocks }: OpenScene): ReadonlyMap<string, Block> =>
  new Map([...blocks.all()].map((block) => [block.uuid, block]))

/** Stands on a page, or is one. */
const isListed = ({ type }: Block) => ['text', 'graphic', 'audio', 'group', 'track', 'page'].includes(type.name)

const nameOf = (block: Block): string => wordsOf(block) || block.values.name

const differing = (old: Block, made: Block): readonly Field[] => {
  const fields = new Set([...Object.keys(old.written), ...Object.keys(made.written)] as Field[])
  return [...fields].filter(
    (field) => !(field !== 'textRuns' && ownFields.has(field)) && !sameValue(old.values[field], made.values[field]),
  )
}
