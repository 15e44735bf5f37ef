import type { DesignVariant } from 'renderer/bridge'
import { composePages } from '../../design/composePages'
import { paintPicture } from '../../design/paintPicture'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { prepareSceneFiles } from '../../design/scene/prepareSceneFiles'
import { type ScenePage, scenePages, variantsInScene } from '../../design/scene/scenePages'
import { writeScene } from '../../design/scene/writeScene'
import { designExport, designFile } from '../../snapshot/addresses'
import { derived } from '../../snapshot/derived'
import { withTab, withVariant } from '../../store/changes'
import type { StoredDesign } from '../../store/records'
import type { StepChange, StepTable, Workshop } from '../performStep'
import { drawPage } from './pageSteps'
import { pictureRatios, planOf, turnTab } from './pictureSteps'

type VariantSteps = 'queueVariants' | 'growVariant' | 'saveVariant'

/** Variations of a design: each is a plan of its own, drawn page by page and kept so that the editor can put it in place. */
export const variantSteps: StepTable<VariantSteps> = {
  queueVariants: async ({ batch, variants }, workshop) => {
    const original: DesignVariant = {
      ...(await designItself(workshop)),
      id: `${batch}:original`,
      name: 'Original',
      status: 'ready',
      batch,
      original: true,
    }
    const taken = variantsOf(workshop.design).map(({ name }) => name)
    const queued = variants.map(
      ({ id, name }): DesignVariant => ({ id, name: newName(name, taken), status: 'queued', thumbs: [], batch }),
    )
    return (latest) => withTab(latest, turnTab(latest).id, { variants: [original, ...queued, ...variantsOf(latest)] })
  },

  growVariant: async ({ variant: { id, plan }, page }, workshop) => {
    const file = await drawPage(workshop, await illustrated(workshop, plan), page)
    const step = `Page ${page + 1} of ${plan.pages.length}`
    return changeVariant(id, ({ thumbs }) => ({
      status: 'running',
      step,
      thumbs: [...(thumbs ?? []), designFile(workshop.design.id, file)],
    }))
  },

  saveVariant: async ({ variant: { id, plan }, phase }, workshop) => {
    if (phase === 'saving') return changeVariant(id, () => ({ status: 'saving', step: undefined }))
    if (phase === 'failed')
      return changeVariant(id, () => ({ status: 'failed', step: undefined, error: 'the pages did not fit together' }))
    const drawn = await illustrated(workshop, plan)
    const pages = composePages(drawn)
    const files = await prepareSceneFiles(workshop.store, { design: workshop.design.id }, pages, drawn)
    const kept = await keepPages(workshop, scenePages(writeScene(pages, drawn, files)))
    return changeVariant(id, () => ({ status: 'ready', kept }))
  },
}

/** An earlier variation, which the person may have worked on, stays beside its namesake. */
function newName(name: string, taken: readonly string[]): string {
  const count = taken.filter((other) => other === name || other.startsWith(`${name} `)).length
  return count ? `${name} ${count + 1}` : name
}

/** While a variation is in its place, the design stays as it was kept when that one came. */
async function designItself(workshop: Workshop): Promise<Pick<DesignVariant, 'thumbs' | 'kept'>> {
  const { design, store } = workshop
  const text = store.sceneText({ design: design.id }, turnTab(design).scene!)
  const originals = variantsOf(design).filter(({ original }) => original)
  const isOriginal = (shown: string) => originals.some(({ id }) => id === shown)
  const [former] = originals
  if (former && !variantsInScene(text).every(isOriginal)) return { thumbs: former.thumbs, kept: former.kept }
  const plan = planOf(design)
  const pictures = await Promise.all(plan.pages.map((_, page) => drawPage(workshop, plan, page)))
  return {
    thumbs: pictures.map((file) => designFile(design.id, file)),
    kept: await keepPages(workshop, scenePages(text)),
  }
}

/** A variation's one picture is needed by several of its steps. */
const pictureOf = derived((plan: DesignPlan) => {
  const { motifs, palette, seed } = plan
  return paintPicture({ motif: motifs[0], palette, seed, ratio: pictureRatios(plan)[0] })
})

async function illustrated({ design, store }: Workshop, plan: DesignPlan): Promise<DesignPlan> {
  return { ...plan, pictures: [await store.keepFile({ design: design.id }, await pictureOf(plan), 'png')] }
}

async function keepPages({ design, store }: Workshop, pages: readonly ScenePage[]): Promise<string> {
  return designExport(design.id, await store.keepExport({ design: design.id }, JSON.stringify(pages), 'pages.json'))
}

const variantsOf = (design: StoredDesign): readonly DesignVariant[] => turnTab(design).variants ?? []

const changeVariant =
  (id: string, change: (variant: DesignVariant) => Partial<DesignVariant>): StepChange =>
  (design) => {
    const variant = variantsOf(design).find((each) => each.id === id)
    return variant ? withVariant(design, turnTab(design).id, id, change(variant)) : design
  }
