import { clamp } from 'basics/numbers'
import { type Block, pageAround, parentOf } from '../document'
import type { Engine } from '../Engine'
import { type Passage, passageAfter, passageBefore, startOf } from './passages'

/** Something that is drawn at a time of its own, whatever the canvas shows: a frame of an export, a thumbnail. */
export interface Moment {
  /** The page or clip that is drawn. */
  readonly root: Block
  /** Seconds from its start. */
  readonly time: number
  /** With animations and transitions under way. At rest they are left out, or a fade would begin with an empty picture. */
  readonly isMoving: boolean
}

/** Shorter than any frame. */
const instant = 1e-6

/** What time it is on each page and in each clip. */
export class Times {
  private moment: Moment | undefined
  /** Media that are being trimmed. */
  private readonly soloists = new Set<Block>()

  constructor(private readonly engine: Pick<Engine, 'blocks' | 'settings'>) {
    engine.blocks.observe({
      removed: (block) => void this.soloists.delete(block),
      changed: (block, field) => {
        if (field !== 'soloPlaybackEnabled') return
        if (block.values.soloPlaybackEnabled) this.soloists.add(block)
        else this.soloists.delete(block)
      },
    })
  }

  /** A page or clip as it stands now, seen by itself. A clip that isn't there at present shows its beginning or its end. */
  present(block: Block): Moment | undefined {
    if (!block.type.supports.has('Duration')) return undefined
    const last = Math.max(0, block.values['playback/duration'] - instant)
    return { root: block, time: clamp(this.of(block) ?? 0, 0, last), isMoving: false }
  }

  /** Draws as if it were another time. */
  at<Drawn>(moment: Moment | undefined, draw: () => Drawn): Drawn {
    const former = this.moment
    this.moment = moment
    try {
      return draw()
    } finally {
      this.moment = former
    }
  }

  /** Whether a block is drawn by itself, without what stands beside it. */
  isByItself(block: Block): boolean {
    return block === this.moment?.root
  }

  /** Whether what is drawn now moves. */
  isMoving(block: Block): boolean {
    if (this.moment) return this.moment.isMoving
    const page = this.pageOf(block)
    return page?.values.playing === true
  }

  /** Seconds since a page or clip began. Nothing where there is no time. */
  of(block: Block): number | undefined {
    if (block === this.moment?.root) return this.moment.time
    if (block.type.name === 'page') return timeOnPage(block)
    const clock = this.around(block)
    return clock === undefined ? undefined : clock - startOf(block)
  }

  /** The time by which a block begins and ends: that of its page, or of the group in which it stands. */
  around(block: Block): number | undefined {
    const holder = parentOf(this.engine.blocks, block)
    switch (holder?.type.name) {
      case 'track':
      case 'captionTrack':
        return this.around(holder)
      case 'group': {
        const time = this.of(holder)
        const speed = holder.values['group/composition'] ? holder.values.playbackSpeed : 1
        return time === undefined ? undefined : time * speed
      }
      case 'page':
        // Pages without a length show everything that they have.
        return holder.values['playback/duration'] > 0 ? this.of(holder) : undefined
      default:
        return undefined
    }
  }

  /** Whether a block's own time has come. What stands in a group needs the group's, too. */
  isNow(block: Block): boolean {
    if (!block.type.supports.has('TimeOffset') || block === this.moment?.root || this.isKeptInSight(block)) return true
    if (this.givesWay(block)) return false
    const clock = this.around(block)
    if (clock === undefined) return true
    const start = startOf(block)
    if (clock < start || clock >= start + block.values['playback/duration']) return false
    return this.isMoving(block) || this.isAlone(block, clock)
  }

  /** Whether a block can be seen, as far as time goes. */
  isShown(block: Block): boolean {
    if (!this.isNow(block)) return false
    const parent = parentOf(this.engine.blocks, block)
    return parent === undefined || block === this.moment?.root || this.isShown(parent)
  }

  /** A medium that is being trimmed has a time of its own, whatever that of its page. */
  playsAlone({ values }: Block): boolean {
    return !this.moment && values.soloPlaybackEnabled
  }

  /** While a person trims a clip, or wants to see everything, the canvas shows it whatever the time. */
  private isKeptInSight({ values }: Block): boolean {
    const { blocks, settings } = this.engine
    const fill = blocks.get(values.fill)
    return !this.moment && (settings.get('playback/showAllBlocks') || (fill !== undefined && this.playsAlone(fill)))
  }

  /** At rest, clips that go over into each other are seen one by one, each up to the middle. */
  private isAlone(block: Block, clock: number): boolean {
    const { blocks } = this.engine
    // Who asks for the moment when a clip comes, and has added up its times, sees it.
    const middleOf = ({ next, duration }: Passage) => startOf(next) + duration / 2 - instant
    const [before, after] = [passageBefore(blocks, block), passageAfter(blocks, block)]
    return (!before || clock >= middleOf(before)) && (!after || clock < middleOf(after))
  }

  /** What is trimmed is seen alone: without the other clips of its track, which lie in one place, and what is in front of it. */
  private givesWay(block: Block): boolean {
    if (this.moment || this.soloists.size === 0) return false
    const { blocks } = this.engine
    const track = parentOf(blocks, block)
    return [...this.soloists].some((medium) => {
      const clip = blocks.get(medium.values.host)
      if (track?.type.name === 'track' && parentOf(blocks, clip ?? medium) === track) return true
      return clip !== undefined && this.isInFrontOf(block, clip)
    })
  }

  private isInFrontOf(block: Block, other: Block): boolean {
    const { blocks } = this.engine
    const page = pageAround(blocks, other)
    const layerOf = (id: Block): number => {
      const parent = parentOf(blocks, id)
      return parent && parent !== page ? layerOf(parent) : (page?.values.children.indexOf(id.id) ?? -1)
    }
    return layerOf(block) > layerOf(other)
  }

  private pageOf(block: Block): Block | undefined {
    for (let above: Block | undefined = block; above; above = parentOf(this.engine.blocks, above))
      if (above.type.name === 'page') return above
    return undefined
  }
}

/** A page that has been played to its end goes on showing its last picture. */
function timeOnPage({ values }: Block): number {
  const duration = values['playback/duration']
  return clamp(values.playbackTime, 0, duration - instant)
}
