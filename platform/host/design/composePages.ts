import { derived } from '../snapshot/derived'
import { contrast, mixedColour, readableOn } from './colours'
import { covers } from './compositions/covers'
import type { Page } from './compositions/Page'
import { points } from './compositions/points'
import type { PageLayout } from './PageLayout'
import type { DesignPlan, PlanPage } from './plan/DesignPlan'
import { appIcon } from './plan/setupRules'

/** Lays out every page of a plan: a cover, then a page for each further point. Each shape gets a layout of its own. */
export const composePages = derived((plan: DesignPlan): readonly PageLayout[] => {
  const isOneThing = plan.setup === 'multi-resolution'
  return plan.pages.map((page, index) => {
    if (plan.setup === 'photo-editor') return picturePage(page, 'Photo')
    // At the size of a fingertip nobody reads.
    if (page.purpose === appIcon) return picturePage(page, 'Picture')
    const isCover = index === 0 || isOneThing
    const compositions = isCover ? covers : points
    const fitting = compositions.filter(({ suits }) => suits(page.width / page.height))
    const { compose } = fitting[(plan.seed + (isCover ? 0 : index)) % fitting.length]
    return { name: page.name, width: page.width, height: page.height, ...compose(pageOf(plan, page, index)) }
  })
})

const picturePage = ({ name, width, height }: PlanPage, picture: string): PageLayout => ({
  name,
  width,
  height,
  ground: '#ffffff',
  blocks: [{ kind: 'picture', name: picture, x: 0, y: 0, width, height, picture: 0, shape: 'box' }],
})

function pageOf(plan: DesignPlan, { width, height }: PlanPage, index: number): Page {
  const { palette, typefaces, texts } = plan
  return {
    width,
    height,
    unit: Math.sqrt(width * height) / 100,
    index,
    palette,
    texts,
    point: texts.points[(index - 1 + texts.points.length) % texts.points.length],
    emphasis: contrast(palette.accent, palette.ground) >= 3 ? palette.accent : palette.ink,
    quiet: mixedColour(palette.ink, palette.ground, 0.3),
    on: (ground) => readableOn(ground, palette.ink, palette.ground, '#ffffff'),
    display: { family: typefaces.display, weight: displayWeights[typefaces.display] ?? 400, tracking: -0.02 },
    text: { family: typefaces.text, weight: 400 },
    strong: { family: typefaces.text, weight: 600 },
    label: { family: typefaces.text, weight: 600, tracking: 0.12 },
  }
}

const displayWeights: Readonly<Record<string, number>> = { Fraunces: 600, 'Bricolage Grotesque': 700, 'DM Sans': 700 }
