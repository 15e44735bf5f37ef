import { randomUUID } from 'node:crypto'
import { itemAt } from 'basics/lists'
import { mend } from '../../design/check/mend'
import { composePages } from '../../design/composePages'
import { withMedia } from '../../design/film/withMedia'
import type { PageLayout } from '../../design/PageLayout'
import { pageSvg, readPagePicture } from '../../design/pageSvg'
import type { DesignPlan, PlanPage } from '../../design/plan/DesignPlan'
import { arrangeAnew, staysAlike } from '../../design/scene/arrangeAnew'
import { closeScene } from '../../design/scene/OpenScene'
import { prepareSceneFiles } from '../../design/scene/prepareSceneFiles'
import { layOutScene } from '../../design/scene/writeScene'
import { designFile } from '../../snapshot/addresses'
import { withTab } from '../../store/changes'
import { newDesignUri } from '../../store/designUri'
import type { StepTable, Workshop } from '../performStep'
import { working } from '../turns'
import { atOnce, openedScene, planOf, turnTab } from './designNow'
import { filesFor, Revision } from './Revision'

/** How a plan becomes pages: a sketch, their pictures for the stage, and the scene that the editor opens. */

const tileSide = 480

export const pageSteps = {
  sketchPage: async (_, workshop) => {
    const plan = { ...planOf(workshop.design), pictures: [] }
    const render = designFile(workshop.design.id, await drawPage(workshop, plan, 0))
    const page = { ...staged(itemAt(plan.pages, 0), 0), render, stale: true }
    return (latest) => ({ ...latest, pageStage: { pages: [page], touched: [0] } })
  },

  stagePages: atOnce((design, { pages: count }) => {
    const known = design.pageStage?.pages ?? []
    const planned = planOf(design).pages.slice(0, count)
    const pages = planned.map((page, place) => known[place] ?? { ...staged(page, place), render: null, stale: false })
    const touched = pages.flatMap(({ id, render, stale }) => (render && !stale ? [] : [id]))
    return {
      ...working(design, 'Creating your design'),
      // From here on the agent looks at pages, not at the pictures made for them.
      generation: design.generation && { ...design.generation, phase: 'used' },
      pageStage: { pages, touched },
      activity: [{ kind: 'build', id: randomUUID(), pages: touched, creates: false }],
    }
  }),

  renderPage: async ({ page }, workshop) => {
    const file = await drawPage(workshop, planOf(workshop.design), page)
    const render = designFile(workshop.design.id, file)
    return (latest) => {
      const { pageStage } = latest
      const pages = pageStage?.pages.map((each) => (each.id === page ? { ...each, render, stale: undefined } : each))
      return pageStage && pages ? { ...latest, pageStage: { ...pageStage, pages } } : latest
    }
  },

  checkPages: atOnce((design) => ({
    ...working(design, 'Checking design quality'),
    activity: [{ kind: 'check', id: randomUUID() }],
  })),

  storeScene: async ({ pages: count }, workshop) => {
    const { design, store } = workshop
    const plan = await withMedia(store, { design: design.id }, planOf(design))
    const isFirst = !turnTab(design).scene
    const scene = await store.keepFile({ design: design.id }, await sceneWith(workshop, plan, count), 'scene')
    // Later the window sends its own, which shows what the person made of the page.
    const picture = isFirst ? await drawPage(workshop, plan, 0, tileSide) : undefined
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
} satisfies Partial<StepTable>

/** The scene as the person left it with the pages that it doesn't have yet; a new one where there is none. */
async function sceneWith(workshop: Workshop, plan: DesignPlan, count: number): Promise<string> {
  if (turnTab(workshop.design).scene) {
    const work = Revision.of(workshop)
    const more = ({ length }: DesignPlan['pages']) => plan.pages.slice(length, count)
    await work.carryOut({ plan: (now) => ({ ...now, pages: [...now.pages, ...more(now.pages)] }) })
    return work.scene
  }
  const source = count < plan.pages.length ? undefined : await sourceScene(workshop, plan)
  const pages = composePages(plan).slice(0, count)
  const shelf = { design: workshop.design.id }
  if (source) return source
  const open = layOutScene(pages, plan, await prepareSceneFiles(workshop.store, shelf, pages, plan))
  mend(open, plan.pages)
  return closeScene(open)
}

/** The design that this one is another format of, as the person left it, arranged for the new one. */
async function sourceScene(workshop: Workshop, next: DesignPlan): Promise<string | undefined> {
  const { design, store } = workshop
  const source = design.tabs.find(({ id }) => id === turnTab(design).from?.tabId)
  const opened = source && openedScene(store, design.id, source)
  if (!opened || !source.scenePlan || !staysAlike(opened.plan, next)) return undefined
  const change = { made: source.scenePlan, edited: opened.plan, next }
  arrangeAnew(opened.open, change, await filesFor(workshop, change))
  mend(opened.open, next.pages)
  return closeScene(opened.open)
}

const staged = ({ name, width, height }: PlanPage, id: number) => ({ id, name, ratio: width / height })

/** A page's picture as a file of the design. */
const drawPage = (workshop: Workshop, plan: DesignPlan, page: number, longerSide?: number): Promise<string> =>
  drawLayout(workshop, itemAt(composePages(plan), page), plan.pictures, longerSide)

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
