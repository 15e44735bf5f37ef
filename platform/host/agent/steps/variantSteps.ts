import { randomUUID } from 'node:crypto'
import type { DesignVariant } from 'renderer/bridge'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { drawnPictures, otherDrawing } from '../../design/plan/look/drawings'
import { palettes } from '../../design/plan/look/palettes'
import { openScene, pagesIn } from '../../design/scene/OpenScene'
import { readPage } from '../../design/scene/readPage'
import { scenePages, variantsInScene } from '../../design/scene/scenePages'
import { turnAround } from '../../design/scene/turnAround'
import { designExport, designFile } from '../../snapshot/addresses'
import { withTab, withVariant } from '../../store/changes'
import type { StoredDesign } from '../../store/records'
import { speechIn } from '../answers/speech'
import type { StepTable, Workshop } from '../performStep'
import type { Step } from '../Turn'
import { next } from '../turns'
import { atOnce, turnTab, withPlan } from './designNow'
import { drawLayout } from './pageSteps'
import { Revision } from './Revision'

/** Variations of a design as it is, kept so that the editor can put each in place. */
export const variantSteps = {
  queueVariants: async (_, workshop) => {
    const { scene, plan } = Revision.of(workshop)
    const known = variantsOf(workshop.design)
    const batch = randomUUID()
    const itself = { id: `${batch}:original`, name: 'Original', status: 'ready', batch, original: true } as const
    const original: DesignVariant = { ...itself, ...(await designItself(workshop, scene)) }
    const { say } = speechIn(plan.texts.language)
    // They differ in colours, order and picture, so that one sees a difference.
    const others = palettes.filter(({ name }) => name !== plan.palette.name)
    const versions = [
      { name: say('Other colours', 'Andere Farben'), palette: others[plan.seed % others.length] },
      { name: say('Turned around', 'Umgedreht') },
      {
        name: say('New picture', 'Neues Bild'),
        palette: others[(plan.seed + 3) % others.length],
        hasNewPicture: true,
      },
    ]
    const queued = versions.map(({ name }, index): DesignVariant => {
      // An earlier one, which the person may have worked on, stays beside its namesake.
      const namesakes = known.filter((each) => `${each.name} `.startsWith(`${name} `)).length
      const named = namesakes > 0 ? `${name} ${namesakes + 1}` : name
      return { id: `${batch}:${index}`, name: named, status: 'queued', thumbs: [], batch }
    })
    const text = say(
      'Three variations lie beside the original. Pick one to put it in place; the original stays.',
      'Drei Varianten liegen neben dem Original. Wähl eine aus, und sie kommt an seine Stelle; das Original bleibt.',
    )
    return (latest) =>
      next(
        withTab(latest, turnTab(latest).id, { variants: [original, ...queued, ...variantsOf(latest)] }),
        { waitMs: 300, do: 'work', label: 'Building variations' },
        ...versions.map(({ name: _, ...change }, index) => {
          return { waitMs: 0, do: 'buildVariant', id: `${batch}:${index}`, ...change } as const
        }),
        { waitMs: 300, do: 'write', text },
      )
  },

  /** Makes it as a whole, and has its pages come one by one. */
  buildVariant: async ({ id, palette, hasNewPicture = false }, workshop) => {
    const work = Revision.of(workshop)
    await work.carryOut(
      palette
        ? {
            plan: (plan) => ({ ...(hasNewPicture ? otherDrawing(plan, 0) : plan), palette }),
            redraws: (plan) => [...drawnPictures(plan), ...(hasNewPicture && plan.pictures.length > 0 ? [0] : [])],
          }
        : { scene: turnAround },
    )
    const { clips } = work.plan
    const { thumbs, kept } = await shownAs(workshop, work.scene, clips)
    const show = (waitMs: number, change: Partial<DesignVariant>): Step => ({ waitMs, do: 'showVariant', id, change })
    const pages = pagesIn(openScene(work.scene)).map(({ values: { name } }, page, { length }) => {
      // "Slide 2 of 5", but "Front"
      const step = /\d$/.test(name) ? `${name} of ${length}` : name
      return show(700, { status: 'running', step, thumbs: thumbs.slice(0, page + 1) })
    })
    return (latest) => {
      const known = turnTab(latest).plan?.clips
      // Whoever puts a variation of a film in place goes on with its clips.
      const ready = known && clips ? withPlan(latest, { clips: { ...known, ...clips } }) : latest
      return next(ready, ...pages, show(300, { status: 'saving', step: null }), show(500, { status: 'ready', kept }))
    }
  },

  showVariant: atOnce((design, { id, change }) => withVariant(design, turnTab(design).id, id, change)),
} satisfies Partial<StepTable>

/** While a variation is in its place, the design stays as it was kept when that one came. */
async function designItself(workshop: Workshop, scene: string): Promise<Partial<DesignVariant>> {
  const { design } = workshop
  const { thumbnail, revision, plan } = turnTab(design)
  const originals = variantsOf(design).filter(({ original }) => original)
  const [former] = originals
  if (former && !variantsInScene(scene).every((shown) => originals.some(({ id }) => id === shown)))
    return { thumbs: former.thumbs, kept: former.kept }
  const { thumbs, kept } = await shownAs(workshop, scene, plan?.clips)
  // The window's own picture of the first page shows it to the dot.
  const seen = thumbnail?.revision === revision ? designFile(design.id, thumbnail.file) : undefined
  return { thumbs: seen ? thumbs.with(0, seen) : thumbs, kept }
}

const pictureSide = 720

/** A picture of each page, and the pages themselves for the editor. */
async function shownAs(workshop: Workshop, scene: string, clips: DesignPlan['clips']) {
  const { design, store } = workshop
  const open = openScene(scene)
  const files = await Promise.all(
    pagesIn(open).map((page) => drawLayout(workshop, readPage(open, page, clips), [], pictureSide)),
  )
  const pages = await store.keepExport({ design: design.id }, JSON.stringify(scenePages(scene)), 'pages.json')
  return { thumbs: files.map((file) => designFile(design.id, file)), kept: designExport(design.id, pages) }
}

const variantsOf = (design: StoredDesign): readonly DesignVariant[] => turnTab(design).variants ?? []
