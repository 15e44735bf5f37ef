import { legible, mixedColor, readableOn } from 'basics/colors'
import { type SetupId, setupFacts } from 'configurations'
import { derived } from '../snapshot/derived'
import { covers } from './compositions/covers'
import { overPicture } from './compositions/overPicture'
import { amountOf, type Page } from './compositions/Page'
import { composePlain } from './compositions/plain'
import { points } from './compositions/points'
import { composePrint } from './compositions/print'
import { composeReverse } from './compositions/reverse'
import { roomForWords } from './compositions/roomForWords'
import { composeScreenshot } from './compositions/screenshot'
import { withLogo } from './compositions/withLogo'
import { composeFilm } from './film/composeFilm'
import type { PageLayout } from './PageLayout'
import { pairIn } from './plan/brief/pairIn'
import type { DesignPlan, PlanPage } from './plan/DesignPlan'
import { appIcon } from './plan/format/briefRules'

/** Lays out every page of a plan: a cover, then a page for each further point. Each shape gets a layout of its own. */
export const composePages = derived((plan: DesignPlan): readonly PageLayout[] => {
  const isOneThing = plan.setup === 'multi-resolution'
  return plan.pages.map((page, place) => {
    const index = page.slot ?? place
    if (plan.setup === 'photo-editor') return picturePage(page, 'Photo')
    // At the size of a fingertip nobody reads.
    if (page.purpose === appIcon) return picturePage(page, 'Picture')
    const frame = { name: page.name, width: page.width, height: page.height }
    const slot = page.slot ?? plan.pages.slice(0, place).filter(({ device }) => device === page.device).length
    const own = ownCompositions[plan.setup]?.(pageOf(plan, page, slot), plan, slot, page.device === 'Tablet')
    if (own) return withLogo(withWords({ ...frame, ...own }), plan, index)
    if (setupFacts[plan.setup].kind === 'film')
      return withLogo({ ...frame, ...composeFilm(pageOf(plan, page, index), plan, index) }, plan, index)
    const isCover = index === 0 || isOneThing
    const content = pageOf(plan, page, index)
    if (isCover && plan.hasPictureGround) return withLogo(withWords({ ...frame, ...overPicture(content) }), plan, index)
    if (plan.isPlain && plan.pictures.length === 0)
      return withLogo(withWords({ ...frame, ...composePlain(content, isCover) }), plan, index)
    // Photo books live by their pictures.
    const isPictorial = plan.jobId === 'photo-book-landscape'
    const isTable = content.groups.some(({ heading, rows }) => heading || rows.filter((row) => pairIn(row)).length > 1)
    const isMuch = isTable || amountOf(content.groups) > mostBeside
    const fitting = (isCover ? covers : points).filter(
      ({ suits, isForFew }) => suits(page.width / page.height) && !(isForFew && (isMuch || (isPictorial && !isCover))),
    )
    const { compose } = fitting[(plan.seed + (isCover ? 0 : index)) % fitting.length]!
    return withLogo(withWords({ ...frame, ...compose(content) }), plan, index)
  })
})

/** Letters that fit beside a picture of any shape. */
const mostBeside = 125

/** Where nothing is to be said, no empty text waits for the person. */
const withWords = (page: PageLayout): PageLayout => ({
  ...page,
  blocks: page.blocks.filter((block) => block.kind !== 'text' || block.text.trim()),
})

/** Setups whose pages are more than a cover with points after it. */
const ownCompositions: Readonly<
  Partial<Record<SetupId, (...order: Parameters<typeof composeScreenshot>) => Composed | undefined>>
> = {
  'store-listing': composeScreenshot,
  'product-mockup': composePrint,
  'two-sides': (page) => (page.index === 1 && page.groups.length === 0 ? composeReverse(page) : undefined),
}

type Composed = ReturnType<typeof composeScreenshot>

const picturePage = ({ name, width, height }: PlanPage, picture: string): PageLayout => ({
  name,
  width,
  height,
  ground: '#ffffff',
  blocks: [{ kind: 'picture', name: picture, x: 0, y: 0, width, height, picture: 0, shape: 'box' }],
})

function pageOf(plan: DesignPlan, planned: PlanPage, index: number): Page {
  const { palette, typefaces, texts, wordSize = 1 } = plan
  const { width, height } = planned
  const unit = Math.sqrt(width * height) / 100
  return {
    width,
    height,
    unit,
    fine: wordSize * (planned.dpi ? Math.min(1.6, Math.max(1, (planned.dpi * smallestPrint) / (unit * 2.35))) : 1),
    wordSize,
    words: roomForWords(planned, unit * 6.5),
    index,
    palette: { ...palette, ink: legible(palette.ink, palette.ground) },
    headline: texts.headline,
    groups: texts.groups.flatMap((group, at) =>
      group.page === index || plan.setup === 'multi-resolution' ? [{ ...group, at }] : [],
    ),
    emphasis: legible(palette.accent, palette.ground),
    quiet: legible(mixedColor(palette.ink, palette.ground, 0.3), palette.ground),
    on: (ground) => legible(readableOn(ground, palette.ink, palette.ground, '#ffffff'), ground),
    display: {
      family: typefaces.display,
      weight: typefaces.displayWeight ?? displayWeights[typefaces.display] ?? 400,
      tracking: -0.02,
    },
    text: { family: typefaces.text, weight: 400 },
    strong: { family: typefaces.text, weight: 600 },
  }
}

/** Inches: seven points. */
const smallestPrint = 7 / 72

const displayWeights: Readonly<Record<string, number>> = { Fraunces: 600, 'Bricolage Grotesque': 700, 'DM Sans': 700 }
