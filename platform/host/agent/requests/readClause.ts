import { addition, fact } from './add'
import { capitals, rewording, spelling, stacked } from './change'
import { type Edit, firstSure, type Reader, type Shown } from './Edit'
import { film } from './film'
import { counted, isErrand, plainly } from './grammar'
import { look } from './look'
import { move } from './move'
import { pageSaidIn } from './pageMeant'
import { newPages, pageCopy } from './pages'
import { newPicture } from './picture'
import { currency, raise } from './prices'
import { removal } from './remove'
import { styleReader } from './styles'
import { renewed, things } from './vocabulary'

/** What somebody may want of a single page, too. Whoever puts words on it comes last. */
const onPages: readonly Reader[] = [
  raise,
  currency,
  stacked,
  move,
  spelling,
  rewording,
  capitals,
  look,
  removal,
  addition,
  fact,
]
const ofDesign: readonly Reader[] = [styleReader, film, newPicture, newPages, pageCopy]

/** The pictures for an app store are its pages. */
const countedPicture = new RegExp(`(?<=${counted.source} )(?:${things.picture})`, 'giu')

/** What a part of a message means, if a reader explains it as a whole. */
export function readClause(asked: string, shown: Shown): Edit | undefined {
  if (isErrand(asked)) return undefined
  const isListing = shown.plan.setup === 'store-listing' && asked.search(renewed) < 0
  const clause = isListing ? asked.replace(countedPicture, 'screen') : asked
  const about = pageSaidIn(clause, shown)
  if (!about) return firstOf([...ofDesign, ...onPages], clause, shown)
  const { page } = about
  const failed = { en: 'All formats of a campaign say the same.', de: 'Alle Formate einer Kampagne sagen dasselbe.' }
  if (shown.plan.setup === 'multi-resolution') return look(about.said, { ...shown, page }) ?? { failed }
  const slot = shown.plan.pages[page]?.slot ?? page
  const rows = shown.rows.filter((row) => row.page === slot)
  return (
    firstOf([styleReader, newPicture, ...onPages], plainly(about.said.replace(/^: /, 'say: ')), {
      ...shown,
      page,
      rows,
    }) ?? firstOf([...ofDesign, move, removal], clause, shown)
  )
}

const firstOf = (among: readonly Reader[], clause: string, shown: Shown): Edit | undefined =>
  firstSure(among, (read) => read(clause, shown))

/** "Swap slides 3 and 4", "a section Sides after the mains: greens 4": what is put in order, or added with an order of its own. */
export const readOrder: Reader = (clause, shown) => firstOf([newPages, pageCopy, move], clause, shown)
