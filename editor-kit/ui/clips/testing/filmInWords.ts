import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { endOf } from 'editor-kit/ui/design-system/timeline/elements'
import { pageTimelineTracks } from '../rows/readRows'
import { pageInTime } from './pageInTime'

export interface FilmInWords {
  readonly page: BlockId
  /** The clips by their names. */
  readonly clips: Record<string, BlockId>
  /** The rows as they are now. */
  read(): readonly string[]
}

const shown = (seconds: number) => +seconds.toFixed(3)

/**
 * A page whose rows are given from above to below, as in `A 0-2, B 3-5`: two clips with their names and the seconds from which to
 * which they are seen. Names of sounds are small letters.
 */
export function filmInWords(engine: TrelvoEngine, ...rows: readonly string[]): FilmInWords {
  const { page, addClip, addTrack } = pageInTime(engine)
  const clips: Record<string, BlockId> = {}
  for (const row of rows.toReversed()) {
    const [track] = addTrack()
    for (const [, name = '', from, to] of row.matchAll(/(\w) ([\d.]+)-([\d.]+)/g)) {
      const type = name === name.toLowerCase() ? 'audio' : 'graphic'
      clips[name] = addClip([Number(from), Number(to) - Number(from)], track, type)
    }
  }
  const nameOf = (id: BlockId) => Object.keys(clips).find((name) => clips[name] === id)
  const read = () =>
    pageTimelineTracks(engine, page).map(({ elements }) =>
      elements.map((each) => `${nameOf(each.id)} ${shown(each.start)}-${shown(endOf(each))}`).join(', '),
    )
  return { page, clips, read }
}
