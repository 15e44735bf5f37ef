import type { Generation, GenerationItem, ReviewItem } from 'renderer/bridge'
import { composePages } from '../../design/composePages'
import { paintPicture } from '../../design/paintPicture'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { designFile, workspaceFile } from '../../snapshot/addresses'
import { tabOf } from '../../snapshot/designViews'
import { withTab } from '../../store/changes'
import type { StoredDesign } from '../../store/records'
import type { StepTable, Workshop } from '../performStep'

export const picturesInBuild = 3

type PictureSteps = 'startPictures' | 'drawPicture' | 'settlePictures' | 'regenerate' | 'redraw'

export const pictureSteps: StepTable<PictureSteps> = {
  startPictures: (_, { design }) => {
    const plan = planOf(design)
    const items = pictureRatios(plan).map((ratio, index): GenerationItem => {
      const file = plan.pictures[index]
      return { key: `${design.turn?.id}:${index}`, ratio, url: file && designFile(design.id, file) }
    })
    const generation: Generation = { phase: 'generating', startedAt: Date.now(), items }
    return (latest) => ({ ...latest, generation })
  },

  drawPicture: async ({ picture, fails }, workshop) => {
    if (fails) return (latest) => withItem(latest, picture, { failed: true })
    const file = await draw(workshop, picture)
    return (latest) =>
      withPicture(withItem(latest, picture, { url: designFile(latest.id, file), failed: undefined }), picture, file)
  },

  settlePictures:
    ({ phase }) =>
    (latest) =>
      latest.generation ? { ...latest, generation: { ...latest.generation, phase, settledAt: Date.now() } } : latest,

  regenerate:
    ({ picture }) =>
    (latest) =>
      withReviewItem(latest, picture, { regenerating: true, failed: undefined }),

  redraw: async ({ picture }, workshop) => {
    const file = await draw(workshop, picture, 1 + (reviewItemsOf(workshop.design)[picture]?.replacement ? 1 : 0))
    return (latest) => {
      const replacement = { uri: workspaceFile(file), url: designFile(latest.id, file) }
      return withPicture(withReviewItem(latest, picture, { regenerating: undefined, replacement }), picture, file)
    }
  },
}

export const turnTab = (design: StoredDesign) => tabOf(design, design.turn?.tabId ?? design.workingTabId)

export function planOf(design: StoredDesign): DesignPlan {
  const { plan } = turnTab(design)
  if (!plan) throw new Error('This tab has no plan to build from.')
  return plan
}

/** Each picture has the shape of the place that it will take; those without a place come as alternatives to the first. */
export function pictureRatios(plan: DesignPlan): number[] {
  const places = composePages(plan).flatMap(({ blocks }) => blocks.filter((block) => block.kind === 'picture'))
  return Array.from({ length: picturesInBuild }, (_, index) => {
    const place = places.find(({ picture }) => picture === index) ?? places[0]
    return place ? Math.min(2, Math.max(0.5, place.width / place.height)) : 1
  })
}

async function draw({ design, store, pictureSide }: Workshop, picture: number, attempt = 0): Promise<string> {
  const plan = planOf(design)
  const { motifs, palette, seed } = plan
  const png = await paintPicture({
    motif: motifs[(picture + attempt) % motifs.length],
    palette,
    seed: seed + picture * 101 + attempt * 7,
    ratio: pictureRatios(plan)[picture],
    longerSide: pictureSide,
  })
  return store.keepFile({ design: design.id }, png, 'png')
}

function withPicture(design: StoredDesign, picture: number, file: string): StoredDesign {
  const { id, plan } = turnTab(design)
  if (!plan) return design
  const pictures = [...plan.pictures]
  pictures[picture] = file
  return withTab(design, id, { plan: { ...plan, pictures } })
}

function withItem(design: StoredDesign, picture: number, change: Partial<GenerationItem>): StoredDesign {
  const { generation } = design
  if (!generation) return design
  const items = generation.items.map((item, index) => (index === picture ? { ...item, ...change } : item))
  return { ...design, generation: { ...generation, items } }
}

function reviewItemsOf(design: StoredDesign): readonly ReviewItem[] {
  return turnTab(design).review?.items ?? []
}

function withReviewItem(design: StoredDesign, picture: number, change: Partial<ReviewItem>): StoredDesign {
  const items = reviewItemsOf(design).map((item, index) => (index === picture ? { ...item, ...change } : item))
  return withTab(design, turnTab(design).id, { review: { kind: 'images', items } })
}
