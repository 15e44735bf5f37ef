import { composePages } from '../../design/composePages'
import { shotsOf } from '../../design/film/withClips'
import type { PictureBlock } from '../../design/PageLayout'
import { paintPicture } from '../../design/paintPicture'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { drawingOf } from '../../design/plan/look/drawings'
import type { Workshop } from '../performStep'

export const usualPictures = 3

/** Three to choose from, or as many as its pages or a film's shots show; none for letters alone. */
export function picturesInBuild(plan: DesignPlan): number {
  if (plan.isPlain) return 0
  return shotsOf(plan).length || Math.max(usualPictures, ...placesIn(plan).map(({ picture }) => picture + 1))
}

const placesIn = (plan: DesignPlan): readonly PictureBlock[] =>
  composePages(plan).flatMap(({ blocks }) =>
    blocks.flatMap((block) => (block.kind === 'picture' && !block.file ? [block] : [])),
  )

/** Each picture has the shape of the place that it will take; those without a place come as alternatives to the first. */
export function pictureRatios(plan: DesignPlan): number[] {
  const places = placesIn(plan)
  return Array.from({ length: Math.max(picturesInBuild(plan), plan.pictures.length) }, (_, index) => {
    const place = places.find(({ picture }) => picture === index) ?? places[0]
    return place ? Math.min(2, Math.max(0.5, place.width / place.height)) : 1
  })
}

/** Draws one of a design's pictures in its colours, and keeps it with the design. */
export async function drawPicture(
  { design, store, pictureSide }: Omit<Workshop, 'plan'>,
  plan: DesignPlan,
  picture: number,
): Promise<string> {
  const png = await paintPicture({
    ...drawingOf(plan, picture),
    palette: plan.palette,
    ratio: pictureRatios(plan)[picture] ?? 1,
    longerSide: pictureSide,
  })
  return store.keepFile({ design: design.id }, png, 'png')
}
