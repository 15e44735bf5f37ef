import { anyMotifs, type Motif } from '../../motifs'
import type { DesignPlan, Drawing } from '../DesignPlan'
import { coatIn } from './coatIn'

/** What one of a design's pictures shows. It's drawn the same in whatever colours the page has. */
export function drawingOf({ drawings, motifs, seed, texts }: DesignPlan, picture: number): Drawing {
  const { coat: _, ...drawing } = drawings?.[picture] ?? {
    motif: motifs[picture % motifs.length] ?? 'blocks',
    seed: seed + picture * 101,
  }
  const isAnimal = drawing.motif === 'cat' || drawing.motif === 'dog'
  const coat = isAnimal && coatIn([texts.headline, ...texts.groups.flatMap(({ rows }) => rows)].join('\n'))
  return coat ? { ...drawing, coat } : drawing
}

/** Pictures that the person brought stay as they are, whatever colours come. */
export const drawnPictures = ({ pictures, ownPictures = [] }: DesignPlan): readonly number[] =>
  pictures.flatMap((file, index) => (file && !ownPictures.includes(file) ? index : []))

/** Another one in the place of a picture: of this motif, else of one that the design doesn't have yet. */
export function otherDrawing(plan: DesignPlan, picture: number, motif?: Motif): DesignPlan {
  const count = Math.max(picture + 1, plan.pictures.length)
  const drawings = Array.from({ length: count }, (_, index) => drawingOf(plan, index))
  const now = drawingOf(plan, picture)
  const place = anyMotifs.indexOf(now.motif)
  const others = [...anyMotifs.slice(place + 1), ...anyMotifs.slice(0, place + 1)]
  const fresh = others.find((each) => drawings.every((drawing) => drawing.motif !== each)) ?? others[0] ?? now.motif
  return { ...plan, drawings: drawings.with(picture, { motif: motif ?? fresh, seed: now.seed + 7 }) }
}

/** The same design with a picture of its own for each of so many places, where some had to show one again. */
export function withOwnPictures(plan: DesignPlan, count: number): DesignPlan {
  const { pictures } = plan
  if (pictures.length === 0 || pictures.length >= count) return plan
  const places = Array.from({ length: count }, (_, index) => index % pictures.length)
  return {
    ...plan,
    pictures: places.map((place) => pictures[place] ?? ''),
    drawings: places.map((place) => drawingOf(plan, place)),
  }
}
