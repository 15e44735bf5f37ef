import { type Block, type Blocks, type ChangeObserver, childrenOf, pageAround, parentOf } from '../document'
import type { FieldName } from '../schema'
import { startOf } from './Times'
import { transitionOverlap } from './transitionOverlap'

/** Changes of these move the clips of a track, or the end of its page. */
const moving: ReadonlySet<FieldName> = new Set([
  'children',
  'timeOffset',
  'playback/duration',
  'transition',
  'track/automaticallyManageBlockOffsets',
])

/** Seconds by which neighbours may miss each other and still belong together. */
const gapTolerance = 1e-3

const managesOffsets = ({ values }: Block) => values['track/automaticallyManageBlockOffsets']

const endOf = (clip: Block) => startOf(clip) + clip.values['playback/duration']

/**
 * Keeps clips one behind the other where their track says so, lets neighbours overlap while a transition leads from one to the
 * other, and makes pages as long as the track that sets their length. Like groups, tracks settle with the layout, or as soon as
 * somebody reads a time.
 */
export class TrackTimes implements ChangeObserver {
  /** With whether the track ordered its clips when they changed. */
  private readonly touched = new Map<Block, boolean>()
  private readonly pages = new Set<Block>()
  /** As the clips of a track without order were last placed for. */
  private readonly overlaps = new WeakMap<Block, number>()

  constructor(
    private readonly blocks: Blocks,
    /** Played seconds of a page's own video. */
    private readonly lengthOfFill: (page: Block) => number | undefined,
  ) {
    blocks.observe(this)
  }

  removed(block: Block): void {
    this.touched.delete(block)
    this.pages.delete(block)
  }

  changed(block: Block, field: FieldName, before: unknown): void {
    if (field === 'durationSource') this.pages.add(block)
    if (!moving.has(field)) return
    if (field === 'transition' && !this.overlaps.has(block) && !this.blocks.get(before as number))
      this.overlaps.set(block, 0)
    const clip = this.blocks.get(block.values.host) ?? block
    if (clip.type.name === 'page') this.pages.add(clip)
    const track = isTrack(clip) ? clip : parentOf(this.blocks, clip)
    if (track && isTrack(track)) this.touched.set(track, managesOffsets(track) || this.touched.get(track) === true)
  }

  /** A page whose own video has become known, or plays another part of it. */
  touchPage(page: Block): void {
    this.pages.add(page)
  }

  /** Whether a clip's place in time follows from its neighbours, so that nobody else can set it. */
  isPlaced(clip: Block): boolean {
    const track = parentOf(this.blocks, clip)
    return track !== undefined && isTrack(track) && managesOffsets(track)
  }

  settle(): void {
    for (const [track, isOrdered] of this.touched) {
      if (isOrdered) this.order(track)
      else this.keepTogether(track)
      const page = pageAround(this.blocks, track)
      if (page) this.pages.add(page)
    }
    this.touched.clear()
    for (const page of this.pages) this.measure(page)
    this.pages.clear()
  }

  private order(track: Block): void {
    let start = 0
    this.eachPair(track, (clip, next) => {
      this.blocks.write(clip, 'timeOffset', start)
      start += clip.values['playback/duration'] - this.rememberOverlap(clip, next)
    })
  }

  /** When a transition has changed, the clips behind it that follow without a gap move along. */
  private keepTogether(track: Block): void {
    let shift = 0
    this.eachPair(track, (clip, next) => {
      const end = endOf(clip) - shift
      const before = this.overlaps.get(clip)
      const overlap = this.rememberOverlap(clip, next)
      if (!next) return
      const isTogether = Math.abs(next.values.timeOffset - (end - (before ?? overlap))) <= gapTolerance
      shift = isTogether ? shift + (before ?? overlap) - overlap : 0
      if (shift !== 0) this.blocks.write(next, 'timeOffset', next.values.timeOffset + shift)
    })
  }

  private eachPair(track: Block, visit: (clip: Block, next: Block | undefined) => void): void {
    const clips = childrenOf(this.blocks, track)
    clips.forEach((clip, index) => void visit(clip, clips[index + 1]))
  }

  private rememberOverlap(clip: Block, next: Block | undefined): number {
    const overlap = transitionOverlap(this.blocks, clip, next)
    this.overlaps.set(clip, overlap)
    return overlap
  }

  private measure(page: Block): void {
    const source = this.blocks.get(page.values.durationSource)
    // A track that has gone to another page sets its length no more.
    if (!source || (source !== page && pageAround(this.blocks, source) !== page)) return
    const ends = childrenOf(this.blocks, source).map(endOf)
    const length = source === page ? this.lengthOfFill(page) : Math.max(0, ...ends)
    if (length !== undefined) this.blocks.write(page, 'playback/duration', length)
  }
}

export const isTrack = ({ type }: Block): boolean => type.name === 'track' || type.name === 'captionTrack'
