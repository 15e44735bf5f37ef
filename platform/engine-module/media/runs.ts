import { type Block, pageAround } from '../document'
import type { Engine } from '../Engine'
import { mediumTime, stretchOf } from '../time'

/** One way through the stretch that a clip plays of its medium. A clip that loops begins another one at each turn. */
export interface Run {
  /** The same as long as time goes on without a leap; two that follow each other have different ones. */
  readonly key: string
  /** Where the medium stands now, and where this run began, in its own seconds. */
  readonly time: number
  readonly start: number
  /** Whether the pictures after this one will be wanted soon. */
  readonly goesOn: boolean
}

/** What a clip plays of its medium at present. Nothing while it can't be seen. */
export function runAt({ times, media }: Engine, clip: Block, medium: Block): Run | undefined {
  const total = media.of(medium)?.duration
  const isAlone = times.playsAlone(medium)
  if (total === undefined || !(isAlone || times.isShown(clip))) return undefined
  const { looping, playbackTime, playing } = medium.values
  const played = isAlone ? playbackTime : Math.max(0, times.of(clip) ?? 0)
  const { length } = stretchOf(medium, total)
  const turn = looping && length > 0 ? Math.floor(played / length) : 0
  return {
    key: `${medium.id}/${turn % 2}`,
    time: mediumTime(medium, total, played),
    start: mediumTime(medium, total, looping ? turn * length : 0),
    goesOn: isAlone ? playing : times.isMoving(clip),
  }
}

/** Seconds that a video gets to be ready when its time comes. */
const preparation = 1

/** The run that follows the present one so soon that it should be made ready. */
export function runSoon(engine: Engine, clip: Block, medium: Block): Run | undefined {
  const { blocks, times } = engine
  const page = pageAround(blocks, clip)
  if (!page?.values.playing) return undefined
  const duration = page.values['playback/duration']
  const ahead = (times.of(page) ?? 0) + preparation
  const time = page.values.looping ? ahead % duration : Math.min(ahead, duration)
  const soon = times.at({ root: page, time, isMoving: true }, () => runAt(engine, clip, medium))
  return soon?.key === runAt(engine, clip, medium)?.key ? undefined : soon
}
