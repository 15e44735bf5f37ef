import type { GenerationItem } from 'renderer/bridge'
import { composePages } from '../../design/composePages'
import { shotsOf, withClips } from '../../design/film/withClips'
import { recordingName, withSounds } from '../../design/film/withSounds'
import { paintPicture } from '../../design/paintPicture'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { firstPage } from '../../design/plan/firstPage'
import { drawingOf } from '../../design/plan/look/drawings'
import { designFile } from '../../snapshot/addresses'
import type { StoredDesign } from '../../store/records'
import type { StepTable, Workshop } from '../performStep'
import { working } from '../turns'
import { atOnce, planOf, withPlan } from './designNow'

/** How the pictures of a new design are made, and the clips and sounds of a film: each in its place among those that the person sees come. */
export const mediaSteps = {
  startPictures: atOnce((design) => {
    const plan = planOf(design)
    const items = pictureRatios(plan).map((ratio, place): GenerationItem => {
      const file = plan.pictures[place]
      return { key: `${design.turn?.id}:${place}`, ratio, url: file && designFile(design.id, file) }
    })
    return { ...design, generation: { phase: 'generating', startedAt: Date.now(), items } }
  }),

  drawPicture: async ({ picture }, workshop) => {
    const file = await drawPicture(workshop, planOf(workshop.design), picture)
    return (latest) => {
      const pictures = [...planOf(latest).pictures]
      pictures[picture] = file
      return withPlan(withItem(latest, picture, { url: designFile(latest.id, file) }), { pictures })
    }
  },

  startClip: atOnce((design, { clip }) => {
    const item = clipsOf(planOf(design))[clip]
    const begun = working(design, clipLabels[item?.media ?? 'video'])
    return withItem(begun, clip, { ...item, startedAt: Date.now(), url: undefined })
  }),

  finishClip: async ({ clip }, { design, store }) => {
    const shelf = { design: design.id }
    const plan = planOf(design)
    const sound = plan.sounds?.[clip - shotsOf(plan).length]
    const { clips, recordings } = sound
      ? await withSounds(store, shelf, plan)
      : await withClips(store, shelf, plan, clip)
    const made = sound ? recordings?.[recordingName(sound, 0)] : clips?.[plan.pictures[clip] ?? '']
    const url = made && designFile(design.id, made.file)
    return (latest) => withPlan(withItem(latest, clip, { url }), { clips, recordings })
  },

  settlePictures: atOnce((design, { phase }) => {
    const { generation } = design
    if (!generation) return design
    // What isn't there once the agent looks at it never comes.
    const items = generation.items.map((item) => ({ ...item, failed: phase === 'inspecting' && !item.url }))
    return { ...design, generation: { ...generation, phase, items, settledAt: Date.now() } }
  }),
} satisfies Partial<StepTable>

function withItem(design: StoredDesign, place: number, change: Partial<GenerationItem>): StoredDesign {
  const { generation } = design
  if (!generation) return design
  const items = [...generation.items]
  items[place] = { key: `${design.turn?.id}:${place}`, ...items[place], ...change }
  return { ...design, generation: { ...generation, items } }
}

const clipLabels = {
  video: 'Generating a video clip',
  speech: 'Generating speech',
  music: 'Generating music',
  sound: 'Generating a sound',
} as const

/** What a film needs besides pictures: a clip for each of them, then its sounds. */
export function clipsOf(plan: DesignPlan) {
  const { width, height } = firstPage(plan)
  return [
    ...shotsOf(plan).map((shot) => {
      return { media: 'video', ratio: width / height, seconds: Math.ceil(shot.seconds) } as const
    }),
    ...(plan.sounds ?? []).map((media) => ({ media, ratio: 4 / 3, seconds: plan.seconds })),
  ]
}

export const usualPictures = 3

/**
 * Three to choose from, or as many as the pages or the shots of a film show; none for letters alone, or beside a photo. Each has the
 * shape of the place that it will take; those without a place come as alternatives to the first.
 */
export function pictureRatios(plan: DesignPlan): readonly number[] {
  const places = composePages(plan).flatMap(({ blocks }) =>
    blocks.flatMap((block) => (block.kind === 'picture' && !block.file ? block : [])),
  )
  const isGiven = plan.isPlain || plan.setup === 'photo-editor'
  const shown = shotsOf(plan).length || Math.max(usualPictures, ...places.map(({ picture }) => picture + 1))
  return Array.from({ length: Math.max(isGiven ? 0 : shown, plan.pictures.length) }, (_, index) => {
    const place = places.find(({ picture }) => picture === index) ?? places[0]
    return place ? Math.min(2, Math.max(0.5, place.width / place.height)) : 1
  })
}

/** Draws one of a design's pictures in its colours, and keeps it with the design. */
export async function drawPicture(
  { design, store, pictureSide }: Workshop,
  plan: DesignPlan,
  picture: number,
): Promise<string> {
  const ratio = pictureRatios(plan)[picture] ?? 1
  const png = await paintPicture({ ...drawingOf(plan, picture), palette: plan.palette, ratio, longerSide: pictureSide })
  return store.keepFile({ design: design.id }, png, 'png')
}
