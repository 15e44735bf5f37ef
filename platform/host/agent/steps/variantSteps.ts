import type { DesignVariant } from 'renderer/bridge'
import { composePages } from '../../design/composePages'
import { withMedia } from '../../design/film/withMedia'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { drawnPictures, otherDrawing } from '../../design/plan/look/drawings'
import { followPlan } from '../../design/scene/followPlan'
import { closeScene, openScene, pagesIn } from '../../design/scene/OpenScene'
import { prepareSceneFiles } from '../../design/scene/prepareSceneFiles'
import { readPage } from '../../design/scene/readPage'
import { type ScenePage, scenePages, variantsInScene } from '../../design/scene/scenePages'
import { turnAround } from '../../design/scene/turnAround'
import { designExport, designFile } from '../../snapshot/addresses'
import { withTab, withVariant } from '../../store/changes'
import type { StoredDesign } from '../../store/records'
import type { StepChange, StepTable, Workshop } from '../performStep'
import type { VariantPlan } from '../Turn'
import { drawPicture } from './drawPicture'
import { drawLayout } from './pageSteps'
import { turnTab } from './pictureSteps'
import { planOfOpen, withSentPictures } from './planNow'

type VariantSteps = 'queueVariants' | 'growVariant' | 'saveVariant'

/** Variations of a design as it is, kept so that the editor can put each in place. */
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

  growVariant: async ({ variant, page }, workshop) => {
    const { scene, clips } = await made(variant, workshop)
    const count = pagesIn(openScene(scene)).length
    if (page >= count) return (latest) => latest
    const drawn = await pagePictures(workshop, scene, clips, page, page + 1)
    const step = `Page ${page + 1} of ${count}`
    const grown = changeVariant(variant.id, ({ thumbs }) => ({
      status: 'running',
      step,
      thumbs: [...(thumbs ?? []), ...drawn],
    }))
    return (design, draft) => knowingClips(grown(design, draft), clips)
  },

  saveVariant: async ({ variant, phase }, workshop) => {
    const { id } = variant
    if (phase === 'saving') return changeVariant(id, () => ({ status: 'saving', step: undefined }))
    if (phase === 'failed')
      return changeVariant(id, () => ({ status: 'failed', step: undefined, error: 'the pages did not fit together' }))
    const kept = await keepPages(workshop, scenePages((await made(variant, workshop)).scene))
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
  const { design } = workshop
  const { thumbnail, revision } = turnTab(design)
  const text = sceneNow(workshop)
  const originals = variantsOf(design).filter(({ original }) => original)
  const isOriginal = (shown: string) => originals.some(({ id }) => id === shown)
  const [former] = originals
  if (former && !variantsInScene(text).every(isOriginal)) return { thumbs: former.thumbs, kept: former.kept }
  const drawn = await pagePictures(workshop, text, turnTab(design).plan?.clips)
  // The window's own picture of the first page shows it to the dot.
  const seen = thumbnail?.revision === revision ? [designFile(design.id, thumbnail.file)] : drawn.slice(0, 1)
  return { thumbs: [...seen, ...drawn.slice(1)], kept: await keepPages(workshop, scenePages(text)) }
}

const sceneNow = ({ design, store }: Workshop) => store.sceneText({ design: design.id }, turnTab(design).scene!)

async function pagePictures(
  workshop: Workshop,
  scene: string,
  clips: DesignPlan['clips'],
  from = 0,
  to?: number,
): Promise<readonly string[]> {
  const open = openScene(scene)
  const pages = pagesIn(open).slice(from, to)
  const files = await Promise.all(
    pages.map((page) => drawLayout(workshop, readPage(open, page, clips), [], pictureSide)),
  )
  return files.map((file) => designFile(workshop.design.id, file))
}

const pictureSide = 720

/** A variation is made once, for all of its steps. */
const variants = new WeakMap<VariantPlan, Promise<MadeVariant>>()

interface MadeVariant extends Pick<DesignPlan, 'clips'> {
  readonly scene: string
}

function made(plan: VariantPlan, workshop: Workshop): Promise<MadeVariant> {
  const variant = variants.get(plan) ?? makeVariant(plan, workshop)
  variants.set(plan, variant)
  return variant
}

/** Whoever puts a variation of a film in place goes on with its clips. */
const knowingClips = (design: StoredDesign, clips: DesignPlan['clips']): StoredDesign => {
  const { id, plan } = turnTab(design)
  return plan?.clips && clips ? withTab(design, id, { plan: { ...plan, clips: { ...plan.clips, ...clips } } }) : design
}

async function makeVariant(
  { palette, hasNewPicture, isTurned }: VariantPlan,
  workshop: Workshop,
): Promise<MadeVariant> {
  const { design, store } = workshop
  const tab = turnTab(design)
  const open = openScene(sceneNow(workshop))
  if (isTurned) turnAround(open)
  if (!palette) return { scene: closeScene(open), clips: tab.plan?.clips }
  const edited = withSentPictures(planOfOpen(open, tab), design)
  const planned = { ...(hasNewPicture ? otherDrawing(edited, 0) : edited), palette }
  const pictures = [...planned.pictures]
  const drawn = new Set([...drawnPictures(planned), ...(hasNewPicture && pictures.length > 0 ? [0] : [])])
  for (const picture of drawn) pictures[picture] = await drawPicture(workshop, planned, picture)
  const next = await withMedia(store, { design: design.id }, { ...planned, pictures })
  const first = tab.scenePlan ?? edited
  const files = await prepareSceneFiles(store, { design: design.id }, [first, edited, next].flatMap(composePages), next)
  followPlan(open, { made: first, edited, next }, files)
  return { scene: closeScene(open), clips: next.clips }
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
