/*
 * Tracks a design's pictures from the first drawing to their replacement under review. Steps that
 * draw do so first and then return a function that writes the file into the latest design. A
 * picture is known by its index, which is shared by the plan's pictures, the generation's items
 * and the review's items, so the helpers at the end update the same place in each of these lists.
 */
import type { Generation, GenerationItem, ReviewItem } from 'renderer/bridge'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { otherDrawing } from '../../design/plan/look/drawings'
import { designFile, workspaceFile } from '../../snapshot/addresses'
import { tabOf } from '../../snapshot/designViews'
import { withTab } from '../../store/changes'
import type { StoredDesign } from '../../store/records'
import type { StepTable } from '../performStep'
import { drawPicture, pictureRatios, picturesInBuild } from './drawPicture'

/** How a design's pictures are drawn, shown for review and drawn anew. */

type PictureSteps = 'startPictures' | 'drawPicture' | 'settlePictures' | 'regenerate' | 'redraw'

export const pictureSteps: StepTable<PictureSteps> = {
  startPictures: (_, { design }) => {
    const plan = planOf(design)
    // Pictures that the plan already has show up at once with their address; the others wait for
    // drawPicture to fill it in.
    const items = pictureRatios(plan)
      .slice(0, picturesInBuild(plan))
      .map((ratio, index): GenerationItem => {
        const file = plan.pictures[index]
        return { key: `${design.turn?.id}:${index}`, ratio, url: file && designFile(design.id, file) }
      })
    const generation: Generation = { phase: 'generating', startedAt: Date.now(), items }
    return (latest) => ({ ...latest, generation })
  },

  drawPicture: async ({ picture, fails }, workshop) => {
    // Marks the item alone; the plan keeps what it had at this place.
    if (fails) return (latest) => withItem(latest, picture, { failed: true })
    const file = await drawPicture(workshop, planOf(workshop.design), picture)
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

  // A picture that the person brought is used as it is and noted among their own; otherwise the
  // plan is first given another drawing for this place, and that is drawn.
  redraw: async ({ picture, brought }, workshop) => {
    const before = planOf(workshop.design)
    const plan = brought
      ? { ...before, ownPictures: [...(before.ownPictures ?? []), brought] }
      : otherDrawing(before, picture)
    const file = brought ?? (await drawPicture(workshop, plan, picture))
    return (latest) => {
      const replacement = { uri: workspaceFile(file), url: designFile(latest.id, file) }
      const shown = withReviewItem(latest, picture, { regenerating: undefined, replacement })
      // The plan has to be stored first, because withPicture reads it back from the tab and adds
      // the file. The other way round, the new file would be overwritten.
      return withPicture(withTab(shown, turnTab(shown).id, { plan }), picture, file)
    }
  },
}

/**
 * The turn's own tab goes before the working tab, so a step keeps to the tab that its turn is
 * about.
 */
export const turnTab = (design: StoredDesign) => tabOf(design, design.turn?.tabId ?? design.workingTabId)

/**
 * For steps that can't go on without a plan; withPicture instead returns the design unchanged.
 */
export function planOf(design: StoredDesign): DesignPlan {
  const { plan } = turnTab(design)
  if (!plan) throw new Error('This tab has no plan to build from.')
  return plan
}

function withPicture(design: StoredDesign, picture: number, file: string): StoredDesign {
  const { id, plan } = turnTab(design)
  if (!plan) return design
  // Copied, so that the plan in the earlier state of the design keeps its own list.
  const pictures = [...plan.pictures]
  pictures[picture] = file
  return withTab(design, id, { plan: { ...plan, pictures } })
}

/**
 * Does nothing before startPictures has set up a generation, or for an index without an item.
 */
function withItem(design: StoredDesign, picture: number, change: Partial<GenerationItem>): StoredDesign {
  const { generation } = design
  if (!generation) return design
  const items = generation.items.map((item, index) => (index === picture ? { ...item, ...change } : item))
  return { ...design, generation: { ...generation, items } }
}

/**
 * Unlike withItem, this writes a review even where there was none, with an empty list of items.
 */
function withReviewItem(design: StoredDesign, picture: number, change: Partial<ReviewItem>): StoredDesign {
  const { id, review } = turnTab(design)
  const items = (review?.items ?? []).map((item, index) => (index === picture ? { ...item, ...change } : item))
  return withTab(design, id, { review: { kind: 'images', items } })
}
