import { composePages } from '../../design/composePages'
import { shotsOf } from '../../design/film/withClips'
import { paintPicture } from '../../design/paintPicture'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { drawingOf } from '../../design/plan/look/drawings'
import type { Workshop } from '../performStep'

export const usualPictures = 3

/** Three to choose from, one for each screenshot of a listing, and one for each shot of a film; none for letters alone. */
export function picturesInBuild(plan: DesignPlan): number {
  if (plan.isPlain) return 0
  const screenshots = plan.setup === 'store-listing' ? plan.pages.filter(({ device }) => !device).length : 0
  return shotsOf(plan).length || Math.max(usualPictures, screenshots)
}

/** Each picture has the shape of the place that it will take; those without a place come as alternatives to the first. */
export function pictureRatios(plan: DesignPlan): number[] {
  const places = composePages(plan).flatMap(({ blocks }) =>
    blocks.filter((block) => block.kind === 'picture' && !block.file),
  )
  return Array.from({ length: Math.max(picturesInBuild(plan), plan.pictures.length) }, (_, index) => {
    const place = places.find((block) => block.kind === 'picture' && block.picture === index) ?? places[0]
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
