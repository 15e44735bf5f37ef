import { randomUUID } from 'node:crypto'
import type { DesignVariant } from 'renderer/bridge'
import { withMedia } from '../../design/film/withMedia'
import type { DesignPlan, Translated } from '../../design/plan/DesignPlan'
import { drawnPictures, otherDrawing } from '../../design/plan/look/drawings'
import { palettes } from '../../design/plan/look/palettes'
import { followPlan } from '../../design/scene/followPlan'
import { closeScene, openScene, pagesIn } from '../../design/scene/OpenScene'
import { readPage } from '../../design/scene/readPage'
import { scenePages, variantsInScene } from '../../design/scene/scenePages'
import { turnAround } from '../../design/scene/turnAround'
import { designExport, designFile } from '../../snapshot/addresses'
import { withTab, withVariant } from '../../store/changes'
import type { StoredDesign } from '../../store/records'
import type { StepTable, Workshop } from '../performStep'
import type { Step, VariantPlan } from '../Turn'
import { next } from '../turns'
import { drawPicture } from './drawPicture'
import { filesFor } from './filesFor'
import { drawLayout } from './pageSteps'
import { planOfOpen, withSentPictures } from './planNow'
import { turnTab } from './turnTab'

/** Variations of a design as it is, kept so that the editor can put each in place. */
export const variantSteps: StepTable<'queueVariants' | 'buildVariant' | 'showVariant'> = {
  queueVariants: async ({ oneFails }, workshop) => {
    const { design } = workshop
    const batch = randomUUID()
    const itself = { id: `${batch}:original`, name: 'Original', status: 'ready', batch, original: true } as const
    const original: DesignVariant = { ...itself, ...(await designItself(workshop)) }
    const taken = variantsOf(design).map(({ name }) => name)
    const variants = otherVersions(planOfOpen(openScene(sceneNow(workshop)), turnTab(design)), batch)
    const queued = variants.map(
      ({ id, name }): DesignVariant => ({ id, name: newName(name, taken), status: 'queued', thumbs: [], batch }),
    )
    const builds = variants.map(
      (variant, index): Step => ({ waitMs: 0, do: 'buildVariant', variant, fails: oneFails && index === 1 }),
    )
    return (latest) => {
      const listed = withTab(latest, turnTab(latest).id, { variants: [original, ...queued, ...variantsOf(latest)] })
      return next(listed, { waitMs: 300, do: 'work', label: 'Building variations' }, ...builds)
    }
  },

  /** Makes it as a whole, and has its pages come one by one. */
  buildVariant: async ({ variant, fails }, workshop) => {
    const { scene, clips } = await made(variant, workshop)
    const thumbs = await pagePictures(workshop, scene, clips)
    const kept = await keepPages(workshop, scene)
    const show = (waitMs: number, change: Partial<DesignVariant>): Step => ({
      waitMs,
      do: 'showVariant',
      id: variant.id,
      change,
    })
    const pages = pagesIn(openScene(scene)).map(({ values: { name } }, page, { length }) => {
      // "Slide 2 of 5", but "Front"
      const step = /\d$/.test(name) ? `${name} of ${length}` : name
      return show(700, { status: 'running', step, thumbs: thumbs.slice(0, page + 1) })
    })
    const end: Partial<DesignVariant> = fails
      ? { status: 'failed', error: 'the pages did not fit together' }
      : { status: 'ready', kept }
    return (latest) => {
      const { id, plan } = turnTab(latest)
      // Whoever puts a variation of a film in place goes on with its clips.
      const known =
        plan?.clips && clips ? withTab(latest, id, { plan: { ...plan, clips: { ...plan.clips, ...clips } } }) : latest
      return next(known, ...pages, show(300, { status: 'saving', step: null }), show(500, end))
    }
  },

  showVariant:
    ({ id, change }) =>
    (design) =>
      withVariant(design, turnTab(design).id, id, change),
}

const names: Translated<readonly [colors: string, turned: string, picture: string]> = {
  en: ['Other colours', 'Turned around', 'New picture'],
  de: ['Andere Farben', 'Umgedreht', 'Neues Bild'],
}

/** Three other ways to show the same design: they differ in colours, order and picture, so that one sees a difference. */
function otherVersions({ palette, seed, texts: { language } }: DesignPlan, batch: string): readonly VariantPlan[] {
  const [colors, turned, picture] = names[language]
  const others = palettes.filter(({ name }) => name !== palette.name)
  return [
    { id: `${batch}:1`, name: colors, palette: others[seed % others.length] },
    { id: `${batch}:2`, name: turned },
    { id: `${batch}:3`, name: picture, palette: others[(seed + 3) % others.length], hasNewPicture: true },
  ]
}

/** An earlier variation, which the person may have worked on, stays beside its namesake. */
function newName(name: string, taken: readonly string[]): string {
  const count = taken.filter((other) => other === name || other.startsWith(`${name} `)).length
  return count ? `${name} ${count + 1}` : name
}

/** While a variation is in its place, the design stays as it was kept when that one came. */
async function designItself(workshop: Workshop): Promise<Pick<DesignVariant, 'thumbs' | 'kept'>> {
  const { design } = workshop
  const { thumbnail, revision, plan } = turnTab(design)
  const scene = sceneNow(workshop)
  const originals = variantsOf(design).filter(({ original }) => original)
  const [former] = originals
  if (former && !variantsInScene(scene).every((shown) => originals.some(({ id }) => id === shown)))
    return { thumbs: former.thumbs, kept: former.kept }
  const drawn = await pagePictures(workshop, scene, plan?.clips)
  // The window's own picture of the first page shows it to the dot.
  const seen = thumbnail?.revision === revision ? [designFile(design.id, thumbnail.file)] : drawn.slice(0, 1)
  return { thumbs: [...seen, ...drawn.slice(1)], kept: await keepPages(workshop, scene) }
}

// biome-ignore lint/style/noNonNullAssertion: variants are made of a design
const sceneNow = ({ design, store }: Workshop) => store.sceneText({ design: design.id }, turnTab(design).scene!)

const pictureSide = 720

async function pagePictures(workshop: Workshop, scene: string, clips: DesignPlan['clips']): Promise<readonly string[]> {
  const open = openScene(scene)
  const files = await Promise.all(
    pagesIn(open).map((page) => drawLayout(workshop, readPage(open, page, clips), [], pictureSide)),
  )
  return files.map((file) => designFile(workshop.design.id, file))
}

async function keepPages({ design, store }: Workshop, scene: string): Promise<string> {
  const pages = JSON.stringify(scenePages(scene))
  return designExport(design.id, await store.keepExport({ design: design.id }, pages, 'pages.json'))
}

/** In other colours, and with another picture where it is to have one; else with its parts in another order. */
async function made(
  { palette, hasNewPicture }: VariantPlan,
  workshop: Workshop,
): Promise<{ readonly scene: string; readonly clips: DesignPlan['clips'] }> {
  const { design, store } = workshop
  const tab = turnTab(design)
  const open = openScene(sceneNow(workshop))
  if (!palette) {
    turnAround(open)
    return { scene: closeScene(open), clips: tab.plan?.clips }
  }
  const edited = withSentPictures(planOfOpen(open, tab), design)
  const planned = { ...(hasNewPicture ? otherDrawing(edited, 0) : edited), palette }
  const pictures = [...planned.pictures]
  const drawn = new Set([...drawnPictures(planned), ...(hasNewPicture && pictures.length > 0 ? [0] : [])])
  for (const picture of drawn) pictures[picture] = await drawPicture(workshop, planned, picture)
  const next = await withMedia(store, { design: design.id }, { ...planned, pictures })
  const change = { made: tab.scenePlan ?? edited, edited, next }
  followPlan(open, change, await filesFor(workshop, change))
  return { scene: closeScene(open), clips: next.clips }
}

const variantsOf = (design: StoredDesign): readonly DesignVariant[] => turnTab(design).variants ?? []
