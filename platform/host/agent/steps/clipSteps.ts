/*
 * Starts and finishes the clips and sounds of a design, and keeps the list of items in its
 * `generation` up to date. Both steps do their slow or fixed work first and return a change that
 * is applied to the latest design. Starting lists an item without a `url`; finishing fills that in
 * and, where media were really made for the plan, stores the new plan on the turn's tab.
 */
import type { Generation, GenerationItem } from 'renderer/bridge'
import { shotsOf, withClips } from '../../design/film/withClips'
import { recordingName, withSounds } from '../../design/film/withSounds'
import { clipAddress, clipOfRatio, clipSeconds } from '../../samples/clips'
import { designFile } from '../../snapshot/addresses'
import { withTab } from '../../store/changes'
import type { StoredDesign } from '../../store/records'
import type { StepTable } from '../performStep'
import { planOf, turnTab } from './pictureSteps'

/** How the clips and sounds of a film are made. */

const soundSeconds = { speech: 6, music: 20, sound: 2 } as const

/** Of a design that is no film, which only a check asks for. */
const sampleSound = './sounds/job-finished.wav'

export const clipSteps: StepTable<'startClip' | 'finishClip'> = {
  startClip: ({ media, picture }, { design }) => {
    const plan = planOf(design)
    const { width, height } = plan.pages[0]!
    const startedAt = Date.now()
    const shot = shotsOf(plan).find((each) => each.picture === picture)
    // A shot's length is rounded up, so 4.2 seconds become 5. The empty `url` marks the item as
    // unfinished, even if it was listed before.
    const clip = {
      media,
      startedAt,
      url: undefined,
      ...(media === 'video'
        ? { ratio: width / height, seconds: shot ? Math.ceil(shot.seconds) : clipSeconds }
        : { ratio: 4 / 3, seconds: plan.seconds ?? soundSeconds[media] }),
    }
    return (latest) => {
      const before: Generation = latest.generation ?? { phase: '', startedAt, items: [] }
      // Without a picture, the count of items serves as the number. A key that is already listed
      // has its entry updated in place, which keeps the order and adds no duplicate.
      const key = keyOf(latest, picture ?? before.items.length)
      const isListed = before.items.some((item) => item.key === key)
      const items = isListed
        ? before.items.map((item) => (item.key === key ? { ...item, ...clip } : item))
        : [...before.items, { key, ...clip }]
      return { ...latest, generation: { ...before, phase: 'generating', items } }
    }
  },

  finishClip: async ({ media, picture }, { design, store }) => {
    const before = planOf(design)
    const shelf = { design: design.id }
    if (media !== 'video') {
      const plan = await withSounds(store, shelf, before)
      const recording = plan.recordings?.[recordingName(media, 0)]
      const url = recording ? designFile(design.id, recording.file) : sampleSound
      return (latest) =>
        withTab(
          withItems(latest, (item) => (item.media === media ? { ...item, url } : item)),
          turnTab(latest).id,
          { plan },
        )
    }
    // Without a picture there is nothing to animate: waiting items get a sample clip near their
    // own ratio, square if none is known, and the plan stays untouched.
    if (picture === undefined)
      return (latest) =>
        withItems(latest, (item) =>
          item.media === media && !item.url ? { ...item, url: clipAddress(clipOfRatio(item.ratio ?? 1)) } : item,
        )
    const plan = await withClips(store, shelf, before, picture)
    const still = plan.pictures[picture] ?? ''
    // Clips are filed under the name of their still. If there is none, the still's own address is
    // used.
    const clip = plan.clips?.[still]
    const url = designFile(design.id, clip?.file ?? still)
    return (latest) => {
      const key = keyOf(latest, picture)
      // A picture that can't be moved stays one.
      const made = { url, ...(!clip && { media: undefined }) }
      const tab = turnTab(latest)
      return withTab(
        withItems(latest, (item) => (item.key === key ? { ...item, ...made } : item)),
        tab.id,
        { plan },
      )
    }
  },
}

/**
 * Starting and finishing must arrive at the same key, or the finished clip finds no item.
 */
const keyOf = ({ turn }: StoredDesign, place: number) => `${turn?.id}:${place}`

const withItems = (design: StoredDesign, change: (item: GenerationItem) => GenerationItem): StoredDesign =>
  design.generation
    ? { ...design, generation: { ...design.generation, items: design.generation.items.map(change) } }
    : design
