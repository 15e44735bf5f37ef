import type { Generation, GenerationItem } from 'renderer/bridge'
import { shotsOf, withClips } from '../../design/film/withClips'
import { clipAddress, clipOfRatio, clipSeconds } from '../../samples/clips'
import { designFile } from '../../snapshot/addresses'
import { withTab } from '../../store/changes'
import type { StoredDesign } from '../../store/records'
import type { StepTable } from '../performStep'
import { planOf, turnTab } from './pictureSteps'

const soundSeconds = { speech: 6, music: 20, sound: 2 } as const

/** Sounds are told by their wave only; whatever makes one hears this. */
const sound = './sounds/job-finished.wav'

export const clipSteps: StepTable<'startClip' | 'finishClip'> = {
  startClip: ({ media, picture }, { design }) => {
    const plan = planOf(design)
    const [{ width, height }] = plan.pages
    const startedAt = Date.now()
    const shot = shotsOf(plan).find((each) => each.picture === picture)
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
      const key = keyOf(latest, picture ?? before.items.length)
      const isListed = before.items.some((item) => item.key === key)
      const items = isListed
        ? before.items.map((item) => (item.key === key ? { ...item, ...clip } : item))
        : [...before.items, { key, ...clip }]
      return { ...latest, generation: { ...before, phase: 'generating', items } }
    }
  },

  finishClip: async ({ media, picture }, { design, store }) => {
    if (media !== 'video' || picture === undefined)
      return (latest) =>
        withItems(latest, (item) =>
          item.media === media && !item.url
            ? { ...item, url: media === 'video' ? clipAddress(clipOfRatio(item.ratio ?? 1)) : sound }
            : item,
        )
    const plan = await withClips(store, { design: design.id }, planOf(design), picture)
    const clip = plan.clips?.[plan.pictures[picture]]
    const url = designFile(design.id, clip?.file ?? plan.pictures[picture])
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

const keyOf = ({ turn }: StoredDesign, place: number) => `${turn?.id}:${place}`

const withItems = (design: StoredDesign, change: (item: GenerationItem) => GenerationItem): StoredDesign =>
  design.generation
    ? { ...design, generation: { ...design.generation, items: design.generation.items.map(change) } }
    : design
