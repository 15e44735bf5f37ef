import type { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import { pageOf } from 'editor-kit/ui/design-rules'
import { isOtherTime, onlyLeadRetimed, retimeFollowers, type Span, type Spans } from './retimeFollowers'

const groupKey = 'brisel/sync'
const leadKey = 'brisel/sync-lead'

interface ClipGroup {
  readonly leads: BlockId[]
  readonly members: Map<BlockId, Span>
}

type Engine = Pick<TrelvoEngine, 'block' | 'editor'>

/**
 * Keeps clips that belong together in step: when the person changes the length of the one that leads, the others go with it,
 * and are undone with it. The returned function ends that.
 */
export function watchClipSync(engine: Engine, isSuspended: () => boolean): () => void {
  const { editor } = engine
  let known = clipGroups(engine)
  return editor.onHistoryUpdatedWithKind((kind) => {
    const before = known
    known = clipGroups(engine)
    if (kind !== 'Updated' || isSuspended() || editor.canRedo()) return
    let hasChanged = false
    for (const [key, { leads, members }] of known) {
      const [lead, another] = leads
      const former = before.get(key)?.members
      if (lead === undefined || another !== undefined || !former || !onlyLeadRetimed(lead, former, members)) continue
      if (placeClips(engine, retimeFollowers(lead, former, members))) hasChanged = true
    }
    if (!hasChanged) return
    known = clipGroups(engine)
    // The person's step takes in what followed from it.
    editor.removeUndoStep()
    editor.addUndoStep()
  })
}

/** By page and name: other pages may use the same names. */
function clipGroups(engine: Engine): ReadonlyMap<string, ClipGroup> {
  const { block } = engine
  const groups = new Map<string, ClipGroup>()
  const startOf = absoluteStarts(block)
  for (const clip of block.findAll()) {
    if (!block.hasMetadata(clip, groupKey) || !block.supportsTimeOffset(clip) || !block.supportsDuration(clip)) continue
    const key = JSON.stringify([pageOf(engine, clip), block.getMetadata(clip, groupKey)])
    const group: ClipGroup = groups.get(key) ?? { leads: [], members: new Map() }
    groups.set(key, group)
    group.members.set(clip, { start: startOf(clip), duration: block.getDuration(clip), follows: isPlaced(block, clip) })
    if (block.hasMetadata(clip, leadKey) && block.getMetadata(clip, leadKey) === 'true' && canLead(block, clip))
      group.leads.push(clip)
  }
  return groups
}

/** From the earliest on, since a clip may lie within another. True when the engine has taken any of it. */
function placeClips({ block }: Engine, spans: Spans): boolean {
  let hasChanged = false
  const change = (read: () => number, write: (value: number) => void, value: number) => {
    const former = read()
    if (!isOtherTime(former, value)) return
    write(value)
    if (isOtherTime(read(), former)) hasChanged = true
  }
  for (const [clip, { start, duration, follows }] of [...spans].sort(([, a], [, b]) => a.start - b.start)) {
    change(
      () => block.getDuration(clip),
      (value) => block.setDuration(clip, value),
      duration,
    )
    if (follows) continue
    const parent = block.getParent(clip)
    change(
      () => block.getTimeOffset(clip),
      (value) => block.setTimeOffset(clip, value),
      start - (parent === null ? 0 : absoluteStarts(block)(parent)),
    )
  }
  return hasChanged
}

/** Clips count their time from their parent's start. */
function absoluteStarts(block: Engine['block']): (id: BlockId) => number {
  const known = new Map<BlockId, number>()
  const startOf = (id: BlockId): number => {
    const start = known.get(id)
    if (start !== undefined) return start
    const parent = block.getParent(id)
    const own = block.supportsTimeOffset(id) ? block.getTimeOffset(id) + (parent === null ? 0 : startOf(parent)) : 0
    known.set(id, own)
    return own
  }
  return startOf
}

function isPlaced(block: Engine['block'], clip: BlockId): boolean {
  const parent = block.getParent(clip)
  if (parent === null || block.getType(parent) !== '//zv.zelvan.ozm/track') return false
  return block.getBool(parent, 'track/automaticallyManageBlockOffsets')
}

/** A video has a length of its own. */
function canLead(block: Engine['block'], clip: BlockId): boolean {
  const type = block.getType(clip)
  if (type !== '//zv.zelvan.ozm/graphic') return type === '//zv.zelvan.ozm/text'
  if (!block.supportsFill(clip)) return true
  const fill = block.getFill(clip)
  return !block.isValid(fill) || block.getType(fill) !== '//zv.zelvan.ozm/fill/video'
}
