import { setupFacts } from 'configurations'
import { derived } from '../snapshot/derived'
import { layoutsFor, letterhead, lettersAlone, overPicture, pictureAlone, reverse } from './compositions/layouts'
import { type Layout, type Page, pageOf } from './compositions/Page'
import { composePrint } from './compositions/print'
import { composeScreenshot } from './compositions/screenshot'
import { calendar, envelope } from './compositions/stationery'
import { withLogo } from './compositions/withLogo'
import { composeFilm } from './film/composeFilm'
import type { PageLayout } from './PageLayout'
import type { DesignPlan, PlanPage } from './plan/DesignPlan'
import { appIcon, calendarRule, envelopeJob, letterheadJob, photoBookJob } from './plan/format/briefRules'
import { writtenPlan } from './writtenPlan'

/** Lays out every page of a plan: a cover, then a page for each further point. */
export const composePages = derived((given: DesignPlan): readonly PageLayout[] => {
  const plan = writtenPlan(given)
  return plan.pages.map((planned, place) => {
    const before = plan.pages.slice(0, place).filter(({ device }) => device === planned.device)
    const page = pageOf(plan, planned, planned.slot ?? before.length)
    const { name, width, height } = planned
    const { blocks, ...layout } = compose(plan, planned, page)
    // Where nothing is to be said, no empty text waits for the person.
    const seen = blocks.filter((block) => block.kind !== 'text' || block.text.trim())
    return withLogo({ name, width, height, ...layout, blocks: seen }, plan, page.index)
  })
})

function compose(plan: DesignPlan, { purpose, device }: PlanPage, page: Page): Layout {
  const { setup, texts, seed } = plan
  // At the size of a fingertip nobody reads.
  if (plan.jobId === letterheadJob) return letterhead(page)
  if (plan.jobId === envelopeJob) return envelope(page)
  if (plan.jobId === calendarRule.jobId && page.isCover) return calendar(page)
  if (setup === 'photo-editor' || purpose === appIcon) return pictureAlone(page)
  if (setup === 'store-listing') return composeScreenshot(page, plan, device === 'Tablet')
  if (setup === 'product-mockup') return composePrint(page, plan)
  if (setupFacts[setup].kind === 'film') return composeFilm(page, plan)
  if (plan.isWordless && texts.isUntitled && texts.groups.length === 0) return pictureAlone(page)
  if (setup === 'two-sides' && page.index === 1 && !page.lead) return reverse(page)
  if (page.isCover && plan.hasPictureGround) return overPicture(page)
  if (page.isPlain) return lettersAlone(page)
  if (!page.lead) return pictureAlone(page)
  const [quiet, colored] = layoutsFor(page)
  // Photo books live by their pictures, and who brings one for a page wants to see it there.
  const livesByPicture =
    plan.jobId === photoBookJob || plan.ownPictures?.slice(1).includes(plan.pictures[page.index] ?? '')
  const isColored = page.isCover ? plan.isColored : !livesByPicture && (seed + page.index) % 3 === 0
  return isColored ? colored(page) : quiet(page)
}
