/*
 * Grades a laid-out design and counts the media in it that can't be shown. The two halves meet in
 * the caller: `brokenFiles` reads the stored files and yields a number, which is handed to
 * `checked` as `missing`. `checked` itself touches no storage: it collects the faults page by
 * page, turns them into scores for up to three axes and derives the verdict and the advice from
 * the same faults. Notes on the card are in English, while the advice follows the language of the
 * plan.
 */
import { itemAt } from 'basics/lists'
import { contentTypeOf, lookAt } from 'editor-kit/incoming'
import type { ScoreAxis, TimelineItem } from 'renderer/bridge'
import { faultsOf, leastPoints, type PageFaults } from '../../design/check/faultsOf'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { allContents, closeScene, type OpenScene, pagesIn } from '../../design/scene/OpenScene'
import { readPage } from '../../design/scene/readPage'
import { shownAssets } from '../../design/scene/sceneAssets'
import { mediaTypeOf } from '../../server/files/mediaTypes'
import type { Store } from '../../store/Store'
import { speechIn } from '../answers/speech'

type Scorecard = Extract<TimelineItem, { readonly type: 'scorecard' }>

/**
 * Sets the order on the card. The names have to match the keys of `measured`, which is typed by
 * plain strings: a misspelled key would compile and leave its axis without a score.
 */
const axes = ['baseline', 'hierarchy', 'typography', 'color', 'composition', 'craft', 'copy', 'localization', 'brand']
/** From here on an axis is good. */
const good = 8

export interface Checked {
  readonly card: Scorecard
  /** What the person has to know of it, in the design's language. */
  readonly told?: string
}

/** Measures a design as it is laid out. What only an eye can judge has no score. `missing` are files of it that can't be shown. */
export function checked(open: OpenScene, plan: DesignPlan, missing: number): Checked {
  // Scene pages and plan pages are paired by position, so both have to be in the same order.
  const pages = pagesIn(open).map((page, index) => faultsOf(readPage(open, page, plan.clips), plan.pages[index]))
  // The baseline is measured in every design. Typography and color get a score just where some
  // page reports a text for them, which also keeps the two helpers below from working on an empty
  // list.
  const measured: Readonly<Record<string, Omit<ScoreAxis, 'axis'>>> = {
    baseline: nothingBroken(pages, missing),
    ...(pages.some(({ smallest }) => smallest) && { typography: smallestIn(pages) }),
    ...(pages.some(({ palest }) => palest) && { color: palestIn(pages) }),
  }
  // One measured axis below 8 fails the whole card. With the scores given here that means a 5 or a
  // 6; 8.5 still passes.
  const failed = Object.values(measured).some(({ score }) => (score ?? good) < good)
  // Page numbers as people count them. A page without a smallest text is taken to be at the limit,
  // so it isn't listed for its letters.
  const full = pages.flatMap(({ beyond, crowded, smallest }, index) =>
    beyond.length + crowded.length > 0 || (smallest?.points ?? leastPoints) < leastPoints ? `${index + 1}` : [],
  )
  const { say, list } = speechIn(plan.texts.language)
  const where = pages.length > 1 ? say(` Page ${list(full)}`, ` Seite ${list(full)}`) : ''
  const told = [
    full.length > 0 &&
      (pages.length > 1
        ? say(
            `${where.trim()} has more text than room: shorten it, or ask for a larger format.`,
            `${where.trim()} hat mehr Text als Platz: Kürz ihn, oder wünsch dir ein größeres Format.`,
          )
        : say(
            'There is more text than room: shorten it, or ask for a larger format.',
            'Es ist mehr Text da als Platz: Kürz ihn, oder wünsch dir ein größeres Format.',
          )),
    missing > 0 &&
      say(
        'Some of its pictures, clips or sounds can’t be opened: replace them.',
        'Einige Bilder, Clips oder Töne lassen sich nicht öffnen: Ersetz sie.',
      ),
  ].filter(Boolean)
  // Axes that weren't measured keep the score null, since the spread adds nothing to them. `told`
  // is left out entirely when there is nothing to say.
  return {
    card: {
      type: 'scorecard',
      verdict: failed ? 'fail' : 'pass',
      axes: axes.map((axis) => ({ axis, score: null, ...measured[axis] })),
    },
    ...(told.length > 0 && { told: told.join(' ') }),
  }
}

function nothingBroken(pages: readonly PageFaults[], missing: number): Omit<ScoreAxis, 'axis'> {
  // Counts over all pages. A count of 0 is falsy and drops out below: 2, 0 and 1 missing give “2
  // texts reach beyond the page. 1 file can’t be shown.”
  const [beyond, crowded] = (['beyond', 'crowded'] as const).map((fault) => pages.flatMap((page) => page[fault]).length)
  const faults = [
    beyond && `${counted(beyond, 'text reaches', 'texts reach')} beyond the page.`,
    crowded && `${counted(crowded, 'text has', 'texts have')} something in the way.`,
    missing && `${counted(missing, 'file', 'files')} can’t be shown.`,
  ].filter(Boolean)
  if (faults.length > 0) return { score: 5, note: faults.join(' ') }
  return { score: 10, note: 'Every text has its room, and every picture is there.' }
}

const counted = (count: number, one: string, several: string) => `${count} ${count === 1 ? one : several}`

function smallestIn(pages: readonly PageFaults[]): Omit<ScoreAxis, 'axis'> {
  // Needs at least one page with a smallest text: the minimum of an empty list is Infinity.
  const points = Math.min(...pages.flatMap(({ smallest }) => smallest?.points ?? []))
  return {
    score: points < leastPoints ? 6 : points < 7 ? 8.5 : 10,
    note: `The smallest letters have ${points.toFixed(points < 10 ? 1 : 0)} points.`,
  }
}

function palestIn(pages: readonly PageFaults[]): Omit<ScoreAxis, 'axis'> {
  const all = pages.flatMap(({ palest }) => palest ?? [])
  // Sorted by how far each contrast is above its own minimum, not by contrast alone: 4.4 where 4.5
  // is needed (0.98) comes before 4 where 3 is needed (1.33), and scores 6 because it is below
  // 4.455.
  const { contrast, least } = itemAt(
    all.sort((a, b) => a.contrast / a.least - b.contrast / b.least),
    0,
  )
  return {
    // Colours lose a little as they are stored.
    score: contrast < least * 0.99 ? 6 : contrast < least * 1.3 ? 8.5 : 10,
    note: `The palest text has a contrast of ${contrast.toFixed(1)} to 1.`,
  }
}

/** How many pictures, clips and sounds a design names that nobody can see or hear. */
export function brokenFiles(store: Pick<Store, 'readFile'>, designId: string, open: OpenScene): number {
  // A file that can't be read at all counts like one whose bytes aren't recognized, so one missing
  // file doesn't stop the count.
  const isBroken = (file: string) => {
    try {
      const bytes = store.readFile({ design: designId }, file)
      return lookAt(bytes).problem !== undefined || contentTypeOf(bytes) === 'application/octet-stream'
    } catch {
      return true
    }
  }
  const named = shownAssets(closeScene(open)).filter((file) => !mediaTypeOf(file).startsWith('font/'))
  // Counted by block, not by fill: two blocks that share such a fill add two.
  const empty = allContents(open).filter((block) => {
    const fill = open.blocks.get(block.values.fill)
    return fill?.type.name === 'fill/image' && fill.values['fill/image/imageFileURI'] === ''
  })
  return named.filter(isBroken).length + empty.length
}
