import { randomUUID } from 'node:crypto'
import { dequal } from 'dequal'
import { composePages } from '../../design/composePages'
import { withMedia } from '../../design/film/withMedia'
import type { PageLayout } from '../../design/PageLayout'
import { pageSvg, readPagePicture } from '../../design/pageSvg'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { firstPage } from '../../design/plan/firstPage'
import { arrangeAnew, staysAlike } from '../../design/scene/arrangeAnew'
import { followPlan } from '../../design/scene/followPlan'
import { closeScene, openScene } from '../../design/scene/OpenScene'
import { planAsEdited } from '../../design/scene/planAsEdited'
import { prepareSceneFiles } from '../../design/scene/prepareSceneFiles'
import { writeScene } from '../../design/scene/writeScene'
import { designFile } from '../../snapshot/addresses'
import { withTab } from '../../store/changes'
import { newDesignUri } from '../../store/designUri'
import type { StepTable, Workshop } from '../performStep'
import { filesFor } from './filesFor'
import { planOfOpen } from './planNow'
import { planOf, turnTab } from './turnTab'

/** How a plan becomes pages: a sketch, their pictures for the stage, and the scene that the editor opens. */

type PageSteps = 'sketchPage' | 'stagePages' | 'renderPage' | 'checkPages' | 'storeScene'

const tileSide = 480

export const pageSteps: StepTable<PageSteps> = {
  sketchPage: async (_, workshop) => {
    const plan = planOf(workshop.design)
    const { name, width, height } = firstPage(plan)
    const render = designFile(workshop.design.id, await drawPage(workshop, { ...plan, pictures: [] }, 0))
    const page = { id: 0, name, ratio: width / height, render, stale: true }
    return (latest) => ({ ...latest, pageStage: { pages: [page], touched: [0] } })
  },

  stagePages: ({ pages: count }, { design }) => {
    const staged = planOf(design).pages.slice(0, count)
    const known = design.pageStage?.pages ?? []
    const pages = staged.map(({ name, width, height }, id) => known[id] ?? { id, name, ratio: width / height })
    const touched = pages.flatMap(({ id, render, stale }) => (render && !stale ? [] : [id]))
    return (latest) => ({
      ...latest,
      // From here on the agent looks at pages, not at the pictures made for them.
      generation: latest.generation && { ...latest.generation, phase: 'used' },
      pageStage: { pages, touched },
      activity: [{ kind: 'build', id: randomUUID(), pages: touched, creates: false }],
    })
  },

  renderPage: async ({ page }, workshop) => {
    const file = await drawPage(workshop, planOf(workshop.design), page)
    const render = designFile(workshop.design.id, file)
    return (latest) => {
      const { pages = [], touched = [] } = latest.pageStage ?? {}
      const drawn = pages.map((each) => (each.id === page ? { ...each, render, stale: undefined } : each))
      return { ...latest, pageStage: { pages: drawn, touched } }
    }
  },

  checkPages: () => (latest) => ({ ...latest, activity: [{ kind: 'check', id: randomUUID() }] }),

  storeScene: async ({ pages: count }, workshop) => {
    const { design, store } = workshop
    const plan = await withMedia(store, { design: design.id }, planOf(design))
    const isFirst = !turnTab(design).scene
    const [scene, picture] = await Promise.all([
      storedScene(workshop, plan, count),
      // Later the window sends its own, which shows what the person made of the page.
      isFirst ? drawPage(workshop, plan, 0, tileSide) : undefined,
    ])
    return (latest) => {
      const tab = turnTab(latest)
      const revision = tab.revision + 1
      const { headline } = plan.texts
      const stored = withTab(latest, tab.id, {
        scene,
        plan,
        scenePlan: plan,
        revision,
        thumbnail: picture ? { file: picture, revision } : tab.thumbnail,
        documentName: tab.documentName ?? headline,
        designUri: tab.designUri ?? newDesignUri(),
        designTrashedAt: undefined,
      })
      // The brief's first words served as a title until the design had one of its own.
      return latest.isNamed || latest.tabs.some((each) => each.scene) ? stored : { ...stored, title: headline }
    }
  },
}

/** The person's own scene with the pages and the changes that it doesn't have yet; a new one where there is none. */
async function storedScene(workshop: Workshop, plan: DesignPlan, count: number): Promise<string> {
  const { design, store } = workshop
  const shelf = { design: design.id }
  const { scene, scenePlan: made } = turnTab(design)
  if (!scene || !made) {
    const source = count < plan.pages.length ? undefined : await sourceScene(workshop, plan)
    const pages = composePages(plan).slice(0, count)
    const text = source ?? writeScene(pages, plan, await prepareSceneFiles(store, shelf, pages, plan))
    return store.keepFile(shelf, text, 'scene')
  }
  const open = openScene(store.sceneText(shelf, scene))
  const edited = planAsEdited(open, made)
  /** What the agent plans as before is now as the person made it. */
  const latest = <Value>(planned: Value, before: Value, byHand: Value) => (dequal(planned, before) ? byHand : planned)
  const next = {
    ...plan,
    texts: edited.texts,
    pages: [...edited.pages, ...plan.pages.slice(edited.pages.length, count)],
    palette: latest(plan.palette, made.palette, edited.palette),
    typefaces: latest(plan.typefaces, made.typefaces, edited.typefaces),
    pictures: plan.pictures.map((file, index) => latest(file, made.pictures[index], edited.pictures[index]) ?? file),
  }
  const change = { made, edited, next }
  followPlan(open, change, await filesFor(workshop, change))
  return store.keepFile(shelf, closeScene(open), 'scene')
}

/** The design that this one is another format of, as the person left it, arranged for the new one. */
async function sourceScene(workshop: Workshop, next: DesignPlan): Promise<string | undefined> {
  const { design, store } = workshop
  const source = design.tabs.find(({ id }) => id === turnTab(design).from?.tabId)
  if (!source?.scene || !source.scenePlan) return undefined
  const open = openScene(store.sceneText({ design: design.id }, source.scene))
  const edited = planOfOpen(open, source)
  if (!staysAlike(edited, next)) return undefined
  const change = { made: source.scenePlan, edited, next }
  arrangeAnew(open, change, await filesFor(workshop, change))
  return closeScene(open)
}

/** A page's picture as a file of the design. */
function drawPage(workshop: Workshop, plan: DesignPlan, page: number, longerSide?: number): Promise<string> {
  // biome-ignore lint/style/noNonNullAssertion: only pages of the plan are drawn
  const layout = composePages(plan)[page]!
  return drawLayout(workshop, layout, plan.pictures, longerSide)
}

/** Pictures are given by their places in the design, or named by the layout itself. */
export async function drawLayout(
  { design, store }: Workshop,
  layout: PageLayout,
  pictures: readonly string[] = [],
  longerSide?: number,
): Promise<string> {
  const shelf = { design: design.id }
  const read = (file: string) => readPagePicture(store.filePath(shelf, file))
  const named = new Map<string, Awaited<ReturnType<typeof read>>>()
  for (const block of layout.blocks)
    if (block.kind === 'picture' && block.file) {
      // One whose file is lost stays the gap that it is.
      const picture = await read(block.file).catch(() => undefined)
      if (picture) named.set(block.file, picture)
    }
  const shown = await Promise.all(pictures.filter(Boolean).map(read))
  return store.keepFile(shelf, pageSvg(layout, shown, longerSide, named), 'svg')
}
