import { randomUUID } from 'node:crypto'
import { composePages } from '../../design/composePages'
import { pageSvg } from '../../design/pageSvg'
import { sceneText } from '../../design/sceneText'
import { dataAddress } from '../../server/dataAddress'
import { designFile } from '../../snapshot/addresses'
import { withTab } from '../../store/changes'
import { newDesignUri } from '../../store/designUri'
import type { StepTable, Workshop } from '../performStep'
import { planOf, turnTab } from './pictureSteps'

type PageSteps = 'stagePages' | 'renderPage' | 'checkPages' | 'storeScene'

const tileSide = 480

export const pageSteps: StepTable<PageSteps> = {
  stagePages: ({ pages: count }, { design }) => {
    const staged = planOf(design).pages.slice(0, count)
    const known = design.pageStage?.pages ?? []
    const pages = staged.map(({ name, width, height }, id) => known[id] ?? { id, name, ratio: width / height })
    const touched = pages.flatMap(({ id, render }) => (render ? [] : [id]))
    return (latest) => ({
      ...latest,
      pageStage: { pages, touched },
      activity: [{ kind: 'build', id: randomUUID(), pages: touched, creates: false }],
    })
  },

  renderPage: async ({ page }, workshop) => {
    const file = await drawPage(workshop, page)
    const render = designFile(workshop.design.id, file)
    return (latest) =>
      latest.pageStage
        ? {
            ...latest,
            pageStage: {
              ...latest.pageStage,
              pages: latest.pageStage.pages.map((each) => (each.id === page ? { ...each, render } : each)),
            },
          }
        : latest
  },

  checkPages: () => (latest) => ({ ...latest, activity: [{ kind: 'check', id: randomUUID() }] }),

  storeScene: async ({ pages: count }, workshop) => {
    const { design, store } = workshop
    const plan = planOf(design)
    const shelf = { design: design.id }
    const text = sceneText(composePages(plan).slice(0, count), plan)
    const [scene, thumbnail] = await Promise.all([
      store.keepFile(shelf, text, 'scene'),
      drawPage(workshop, 0, tileSide),
    ])
    return (latest) => {
      const tab = turnTab(latest)
      const revision = tab.revision + 1
      const { headline } = plan.texts
      const stored = withTab(latest, tab.id, {
        scene,
        revision,
        thumbnail: { file: thumbnail, revision },
        documentName: tab.documentName ?? headline,
        designUri: tab.designUri ?? newDesignUri(),
        designTrashedAt: undefined,
      })
      // The brief's first words served as a title until the design had one of its own.
      return latest.isNamed || latest.tabs.some((each) => each.scene) ? stored : { ...stored, title: headline }
    }
  },
}

async function drawPage({ design, store }: Workshop, page: number, longerSide?: number): Promise<string> {
  const plan = planOf(design)
  const shelf = { design: design.id }
  const pictures = await Promise.all(
    plan.pictures.filter(Boolean).map((file) => dataAddress(store.filePath(shelf, file))),
  )
  return store.keepFile(shelf, pageSvg(composePages(plan)[page], pictures, longerSide), 'svg')
}
