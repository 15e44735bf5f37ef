import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { endOf } from 'editor-kit/ui/design-system/timeline/elements'
import { pageTimelineTracks } from '../rows/readRows'

export interface FilmInWords {
  readonly page: BlockId
  /** The clips by their names. */
  readonly clips: Readonly<Record<string, BlockId>>
  /** The rows as they are now. */
  read(): readonly string[]
}

const shown = (seconds: number) => +seconds.toFixed(3)

/**
 * A page whose rows are given from above to below, as in `A 0-2, B 3-5`: two clips with their names and the seconds from which to
 * which they are seen. Names of sounds are small letters.
 */
export function filmInWords(engine: TrelvoEngine, ...rows: readonly string[]): FilmInWords {
  const { block, scene } = engine
  const page = block.create('page')
  block.appendChild(scene.create(), page)
  const clips: Record<string, BlockId> = {}
  for (const row of rows.toReversed()) {
    const track = block.create('track')
    block.appendChild(page, track)
    block.setBool(track, 'track/automaticallyManageBlockOffsets', false)
    for (const [, name, from, to] of row.matchAll(/(\w) ([\d.]+)-([\d.]+)/g)) {
      const clip = block.create(name === name!.toLowerCase() ? 'audio' : 'graphic')
      block.appendChild(track, clip)
      block.setTimeOffset(clip, Number(from))
      block.setDuration(clip, Number(to) - Number(from))
      clips[name!] = clip
    }
  }
  const nameOf = (id: BlockId) => Object.keys(clips).find((name) => clips[name] === id)
  const read = () =>
    pageTimelineTracks(engine, page).map(({ elements }) =>
      elements.map((each) => `${nameOf(each.id)} ${shown(each.start)}-${shown(endOf(each))}`).join(', '),
    )
  return { page, clips, read }
}
