import { fullOverlap, isLaidTogether, overlapOf } from 'editor-kit/transitions'
import { type Block, type Blocks, type ChangeObserver, childrenOf, isTrack, pageAround, parentOf } from '../document'
import type { FieldName } from '../schema'
import { startOf, timedClip } from './passages'

/** Changes of these move the clips of a track, or the end of its page. */
const moving: ReadonlySet<FieldName> = new Set([
  'children',
  'timeOffset',
  'playback/duration',
  'transition',
  'track/automaticallyManageBlockOffsets',
])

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
  /** Clips whose transition was set, changed or taken away since their track last settled. */
  private readonly rejoined = new Set<Block>()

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
    this.rejoined.delete(block)
  }

  changed(block: Block, field: FieldName): void {
    if (field === 'durationSource') this.pages.add(block)
    if (!moving.has(field)) return
    const clip = this.blocks.get(block.values.host) ?? block
    const isOfTransition = field === 'transition' || block.type.group === 'transition'
    // What comes back as it was has its times already.
    if (isOfTransition && !this.blocks.isRestoring) this.rejoined.add(clip)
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
      else this.rejoin(track)
      const page = pageAround(this.blocks, track)
      if (page) this.pages.add(page)
    }
    this.touched.clear()
    this.rejoined.clear()
    for (const page of this.pages) this.measure(page)
    this.pages.clear()
  }

  private order(track: Block): void {
    let start = 0
    this.eachPair(track, (clip, next) => {
      this.blocks.write(clip, 'timeOffset', start)
      if (next) start += clip.values['playback/duration'] - this.fullOverlap(clip, next)
    })
  }

  /**
   * Lays clips over each other as far as their new transition needs, or end to end. Those behind them that touch move along, and a gap
   * takes up what it can of that.
   */
  private rejoin(track: Block): void {
    let shift = 0
    this.eachPair(track, (clip, next) => {
      if (!next) return
      const [first, second] = [timedClip(this.blocks, clip), timedClip(this.blocks, next)]
      const former = { ...first, start: first.start - shift }
      const overlap = overlapOf(former, second)
      if (!isLaidTogether(former, second)) shift = Math.max(0, shift + Math.min(0, overlap))
      else if (this.rejoined.has(clip)) shift += overlap - this.fullOverlap(clip, next)
      if (shift !== 0) this.blocks.write(next, 'timeOffset', next.values.timeOffset + shift)
    })
  }

  private fullOverlap(clip: Block, next: Block): number {
    return fullOverlap(timedClip(this.blocks, clip, next), timedClip(this.blocks, next))
  }

  private eachPair(track: Block, visit: (clip: Block, next: Block | undefined) => void): void {
    const clips = childrenOf(this.blocks, track)
    clips.forEach((clip, index) => void visit(clip, clips[index + 1]))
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
