import type { GenerationItem } from 'renderer/bridge'
import { composePages } from '../../design/composePages'
import { shotsOf, withClips } from '../../design/film/withClips'
import { recordingName, withSounds } from '../../design/film/withSounds'
import { paintPicture } from '../../design/paintPicture'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { drawingOf } from '../../design/plan/look/drawings'
import { designFile } from '../../snapshot/addresses'
import type { StoredDesign } from '../../store/records'
import type { StepTable, Workshop } from '../performStep'
import { atOnce, planOf, withPlan } from './designNow'

/** How the pictures of a new design are made, or the clips and sounds of a film. The person sees as many come as the plan has. */
export const mediaSteps = {
  startPictures: atOnce((design) =>
    onStage({ ...design, generation: { phase: 'generating', startedAt: Date.now(), items: [] } }, planOf(design)),
  ),

  drawPicture: async ({ picture }, workshop) => {
    const { design, store } = workshop
    const plan = planOf(design)
    const pictures = [...plan.pictures]
    pictures[picture] ||= await drawPicture(workshop, plan, picture)
    const { clips } = await withClips(store, { design: design.id }, { ...plan, pictures }, picture)
    return (latest) => onStage(latest, { ...planOf(latest), pictures, clips })
  },

  settlePictures: async ({ phase }, { design, store }) => {
    const { recordings } = await withSounds(store, { design: design.id }, planOf(design))
    return (latest) => {
      const generation = latest.generation && { ...latest.generation, phase, settledAt: Date.now() }
      return onStage({ ...latest, generation }, { ...planOf(latest), recordings })
    }
  },
} satisfies Partial<StepTable>

/** What isn't there once the agent looks at the pictures has failed. */
function onStage(design: StoredDesign, plan: DesignPlan): StoredDesign {
  const { generation } = design
  const items = mediaOf(plan).map(({ file, ...item }, place): GenerationItem => {
    const key = `${design.turn?.id}:${place}`
    const startedAt = item.media && generation?.startedAt
    const url = file && designFile(design.id, file)
    return { ...item, key, url, startedAt, failed: !file && generation?.phase === 'inspecting' }
  })
  return withPlan({ ...design, generation: generation && { ...generation, items } }, plan)
}

/** Each picture of a design, or the clips and then the sounds of a film, with the files of those that are there. */
export function mediaOf(plan: DesignPlan): readonly (Omit<GenerationItem, 'key'> & { readonly file?: string })[] {
  const { pictures, clips, sounds = [], recordings, seconds } = plan
  const shots = shotsOf(plan)
  return [
    ...pictureRatios(plan).map((ratio, place) => {
      const [picture = '', shot] = [pictures[place], shots[place]]
      if (!shot) return { ratio, file: picture }
      return { ratio, media: 'video', seconds: Math.ceil(shot.seconds), file: clips?.[picture]?.file } as const
    }),
    ...sounds.map((media) => {
      return { ratio: 4 / 3, media, seconds, file: recordings?.[recordingName(media, 0)]?.file }
    }),
  ]
}

export const usualPictures = 3

/**
 * Three to choose from, or as many as the pages or the shots of a film show; none for letters alone, or beside a photo. Each has the
 * shape of the place that it will take; those without a place come as alternatives to the first.
 */
export function pictureRatios(plan: DesignPlan): readonly number[] {
  const places = placesIn(plan)
  const isGiven = plan.isPlain || plan.setup === 'photo-editor'
  const shown = shotsOf(plan).length || Math.max(usualPictures, ...places.map(({ picture }) => picture + 1))
  // Things are drawn in the middle and nearly as high as the picture, so that narrower places of it show them whole, too.
  const widest = (picture: number) =>
    Math.max(0, ...places.flatMap((place) => (place.picture === picture ? place.width / place.height : [])))
  return Array.from(
    { length: Math.max(isGiven ? 0 : shown, plan.pictures.length) },
    (_, picture) => widest(picture) || widest(0) || 1,
  )
}

const placesIn = (plan: DesignPlan) =>
  composePages(plan).flatMap(({ blocks }) =>
    blocks.flatMap((block) => (block.kind === 'picture' && !block.file ? block : [])),
  )

/** Fewer would be too few for whoever makes a small picture larger, more take too long to paint. */
const [fewestPixels, mostPixels] = [1200, 5400]

/** How long a picture's longer side is: a pixel for each of its place. Those that a film shows for a moment need no more than usual. */
export function pixelsFor(plan: DesignPlan, picture: number): number {
  const places = shotsOf(plan).length > 0 ? [] : placesIn(plan)
  const own = places.filter((place) => place.picture === picture)
  const sides = (own.length > 0 ? own : places).map(({ width, height }) => Math.ceil(Math.max(width, height)))
  return Math.min(mostPixels, Math.max(fewestPixels, ...sides))
}

/** Draws one of a design's pictures in its colours, and keeps it with the design. */
export async function drawPicture(
  { design, store, pictureSide }: Workshop,
  plan: DesignPlan,
  picture: number,
  ratio = pictureRatios(plan)[picture] ?? 1,
): Promise<string> {
  const longerSide = pictureSide ?? pixelsFor(plan, picture)
  const png = await paintPicture({ ...drawingOf(plan, picture), palette: plan.palette, ratio, longerSide })
  return store.keepFile({ design: design.id }, png, 'png')
}
