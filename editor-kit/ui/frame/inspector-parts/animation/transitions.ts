import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { isTrackBlock } from 'editor-kit/ui/design-rules'
import type { EditorObject } from 'editor-kit/ui/editor-context'

type Blocks = Pick<TrelvoEngine, 'block'>

/** The asset source, the library entry and the feature of transitions alike. */
export const transitionsId = 'zv.zelvan.transitions'
export const emptyTransitionType = '//zv.zelvan.ozm/transition/none'
export const transitionPanelId = '//zv.zelvan.panel/inspector/transition'

/** Seconds by which neighbouring clips may miss each other, and by which times may differ that are the same. */
export const clipAdjacencyTolerance = 1e-3
export const sameTimeTolerance = 1e-9

export function getClipTrack(engine: Blocks, clip: BlockId): BlockId | undefined {
  const parent = engine.block.getParent(clip)
  return parent !== null && engine.block.isValid(parent) && isTrackBlock(engine, parent) ? parent : undefined
}

export function getNextClip(engine: Blocks, clip: BlockId): BlockId | undefined {
  const track = getClipTrack(engine, clip)
  if (track === undefined) return undefined
  const clips = engine.block.getChildren(track)
  return clips[clips.indexOf(clip) + 1]
}

/** The clips of a clip's track between which and the next one a transition can stand. */
export function getTransitionClips(engine: Blocks, clip: BlockId): BlockId[] {
  const track = getClipTrack(engine, clip)
  const clips = track === undefined ? [] : engine.block.getChildren(track)
  return clips.filter(
    (each, index) =>
      index < clips.length - 1 && [each, clips[index + 1]!].every((id) => engine.block.supportsTransition(id)),
  )
}

export function canHaveTransition(engine: Blocks, clip: BlockId): boolean {
  const { block } = engine
  if (!block.isValid(clip) || !block.supportsTransition(clip)) return false
  const next = getNextClip(engine, clip)
  return next !== undefined && block.supportsTransition(next)
}

export function hasTransition({ block }: Blocks, clip: BlockId): boolean {
  if (!block.isValid(clip)) return false
  const transition = block.getTransition(clip)
  return block.isValid(transition) && block.getType(transition) !== emptyTransitionType
}

export const isTransitionPanelOpenFor = ({ ui }: EditorObject, { block }: Blocks, clip: BlockId): boolean =>
  ui.isPanelOpen(transitionPanelId) && block.isSelected(clip)

/** Seconds during which a clip and the next one are seen together. */
export function getTransitionOverlap(engine: Blocks, clip: BlockId): number {
  const { block } = engine
  if (!hasTransition(engine, clip) || !canHaveTransition(engine, clip)) return 0
  const longest = Math.min(block.getDuration(clip), block.getDuration(getNextClip(engine, clip)!)) / 2
  return Math.max(0, Math.min(block.getDuration(block.getTransition(clip)), longest))
}

export interface TimedElement {
  readonly id: BlockId
  readonly start: number
  readonly duration: number
}

/** What transitions take from both ends of a clip, and its times without them. */
export interface TransitionHalves {
  readonly leadHalf: number
  readonly tailHalf: number
  readonly start: number
  readonly duration: number
}

export function transitionHalvesByElement(
  engine: Blocks,
  tracks: readonly (readonly TimedElement[])[],
): Map<BlockId, TransitionHalves> {
  const halves = new Map<BlockId, TransitionHalves>()
  const add = ({ id, start, duration }: TimedElement, lead: number, tail: number) => {
    const { leadHalf = 0, tailHalf = 0 } = halves.get(id) ?? {}
    halves.set(id, { leadHalf: leadHalf + lead, tailHalf: tailHalf + tail, start, duration })
  }
  for (const track of tracks)
    for (const [index, element] of track.entries()) {
      const next = track[index + 1]
      const half = next ? getTransitionOverlap(engine, element.id) / 2 : 0
      if (!next || half <= 0) continue
      add(element, 0, half)
      add(next, half, 0)
    }
  return halves
}

/** The clips as a timeline shows them: two that a transition joins meet in its middle. */
export const shrinkByTransitionHalves = <Element extends TimedElement>(
  tracks: readonly (readonly Element[])[],
  halves: ReadonlyMap<BlockId, TransitionHalves>,
): Element[][] =>
  tracks.map((track) =>
    track.map((element) => {
      const { leadHalf = 0, tailHalf = 0 } = halves.get(element.id) ?? {}
      if (leadHalf + tailHalf === 0) return element
      return { ...element, start: element.start + leadHalf, duration: element.duration - leadHalf - tailHalf }
    }),
  )
