import type { GenerationItem } from 'renderer/bridge'
import { shotsOf, withClips } from '../../design/film/withClips'
import { recordingName, withSounds } from '../../design/film/withSounds'
import { firstPage } from '../../design/plan/firstPage'
import { designFile } from '../../snapshot/addresses'
import type { StoredDesign } from '../../store/records'
import type { StepTable } from '../performStep'
import { planOf, withPlan } from './designNow'
import { drawPicture, pictureRatios, picturesInBuild } from './drawPicture'

/** How the pictures of a new design are made, and the clips and sounds of a film: each in its place among those that the person sees come. */

type MediaSteps = 'startPictures' | 'drawPicture' | 'startClip' | 'finishClip' | 'settlePictures'

export const mediaSteps: StepTable<MediaSteps> = {
  startPictures: (_, { design }) => {
    const plan = planOf(design)
    const items = pictureRatios(plan)
      .slice(0, picturesInBuild(plan))
      .map((ratio, place): GenerationItem => {
        const file = plan.pictures[place]
        return { key: `${design.turn?.id}:${place}`, ratio, url: file && designFile(design.id, file) }
      })
    return (latest) => ({ ...latest, generation: { phase: 'generating', startedAt: Date.now(), items } })
  },

  drawPicture: async ({ picture, fails }, workshop) => {
    if (fails) return (latest) => withItem(latest, picture, { failed: true })
    const file = await drawPicture(workshop, planOf(workshop.design), picture)
    return (latest) => {
      const pictures = [...planOf(latest).pictures]
      pictures[picture] = file
      const url = designFile(latest.id, file)
      return withPlan(withItem(latest, picture, { url, failed: undefined }), { pictures })
    }
  },

  startClip: ({ item }, { design }) => {
    const plan = planOf(design)
    const { width, height } = firstPage(plan)
    const shot = shotsOf(plan)[item]
    const clip: Partial<GenerationItem> = shot
      ? { media: 'video', ratio: width / height, seconds: Math.ceil(shot.seconds) }
      : { media: soundAt(plan, item), ratio: 4 / 3, seconds: plan.seconds }
    return (latest) => withItem(latest, item, { ...clip, startedAt: Date.now(), url: undefined })
  },

  finishClip: async ({ item }, { design, store }) => {
    const plan = planOf(design)
    const shelf = { design: design.id }
    const sound = soundAt(plan, item)
    if (sound) {
      const { recordings } = await withSounds(store, shelf, plan)
      const file = recordings?.[recordingName(sound, 0)]?.file
      return (latest) => withPlan(withItem(latest, item, { url: file && designFile(design.id, file) }), { recordings })
    }
    const { clips } = await withClips(store, shelf, plan, item)
    const still = plan.pictures[item] ?? ''
    const clip = clips?.[still]
    // A picture that can't be moved stays one.
    const made = { url: designFile(design.id, clip?.file ?? still), ...(!clip && { media: undefined }) }
    return (latest) => withPlan(withItem(latest, item, made), { clips })
  },

  settlePictures:
    ({ phase }) =>
    (latest) =>
      latest.generation ? { ...latest, generation: { ...latest.generation, phase, settledAt: Date.now() } } : latest,
}

/** The sounds come after the pictures. */
const soundAt = (plan: ReturnType<typeof planOf>, item: number) => plan.sounds?.[item - shotsOf(plan).length]

function withItem(design: StoredDesign, place: number, change: Partial<GenerationItem>): StoredDesign {
  const { generation } = design
  if (!generation) return design
  const items = [...generation.items]
  items[place] = { key: `${design.turn?.id}:${place}`, ...items[place], ...change }
  return { ...design, generation: { ...generation, items } }
}
