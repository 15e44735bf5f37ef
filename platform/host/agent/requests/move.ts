import { appendChild, type Block, parentOf } from 'platform/engine-module/scene-form'
import { rearranged, withGroupMoved, withLineMoved, withSectionMoved } from '../../design/plan/texts/arranged'
import { type OpenScene, pagesIn } from '../../design/scene/OpenScene'
import type { Edit, Reader, Shown } from './Edit'
import { type Found, pairOf, pieceAround, saidOf, textsWith, textWith, whole } from './Found'
import { askedWith, partedAt, placeIn } from './grammar'
import { textMeant } from './meant'
import { isPage, pageCalled } from './pageMeant'
import { joints, listed, things, verbs } from './vocabulary'

/** "Swap slides 3 and 4", "put lunch before breakfast", "the last one should come first": pages, sections and texts that change places. */

export const move: Reader = (asked, shown) => {
  for (const wish of movesIn(asked)) {
    const edit = pagesMoved(wish, shown) ?? textsMoved(wish, shown)
    if (edit) return edit
  }
  return undefined
}

/** Where something goes: so far behind its neighbour, or to an end if it has none. Without a distance the two change places. */
type Move = readonly [what: string, neighbour?: string, distance?: number]

function movesIn(asked: string): readonly Move[] {
  const two = asked.replace(firstTwo, 'page 1 and page 2').replace(both, '$1 $2 and $1 $3')
  const wish = asked.replace(wished, 'move $1 ').replace(verbLast, '').replace(rightThere, '')
  const said = askedWith(verbs.move, wish) ?? wish
  const beside = besideIn(said, joints.above, joints.below)
  return [
    ...partedAt(askedWith(verbs.swap, two.replace(/ a?round$/i, '')) ?? '', joints.and),
    ...(toFront.test(said) ? [[said.replace(toFront, ''), undefined, 0] as const] : []),
    ...(toEnd.test(said) ? [[said.replace(toEnd, ''), undefined, 1] as const] : []),
    ...(beside[1] ? [beside] : []),
  ]
}

/** "Slides 3 and 4" */
const both = new RegExp(`(${things.page}|${things.item}) (\\d+) (?:and|und) (\\d+)`, 'iu')
const firstTwo = /(?:the first two|die ersten (?:beiden|zwei))(?: \S+)?$/iu
const rightThere =
  / (?:bitte|please|direkt|gleich|directly|right)(?= (?:\S+ )?(?:unter|über|neben|below|above|under|next) )/gi
const wished = /^(?:can )?(.+?) (?:should |soll |comes? |goes |go )+(?:be )?/iu
const verbLast = / (?:kommen|stehen|sein|nehmen|holen|stellen|setzen|packen|rücken|ziehen)$/i
const atEnd = (words: string) => new RegExp(` (?:(?:right|bitte|gleich|direkt|ganz) )*(?:${words})$`, 'iu')
export const toFront = atEnd(
  listed(
    'to the front, to the start, to the top, first, on top, at the top, at the start, at the beginning, the first, the first one',
    'nach vorne?, an den anfang, am anfang, zuerst, als erste[rs]?, an (?:die )?erste[r]? stelle, nach (?:ganz )?oben, oben',
  ),
)
const toEnd = atEnd(
  listed(
    '(?:to|at) the (?:very )?(?:end|bottom), last, the last one',
    'ans ende, ans? schluss, als letzte[rs]?, nach hinten, nach (?:ganz )?unten, ganz unten',
  ),
)

/** "X after Y", "X before Y" */
export function besideIn(said: string, before: string = joints.before, after: string = joints.after): Move {
  const [first] = partedAt(said, before)
  const [second] = partedAt(said, after)
  return first ? [...first, 0] : second ? [...second, 1] : [said]
}

function pagesMoved([what, neighbour, distance]: Move, shown: Shown): Edit | undefined {
  const { pages } = shown.plan
  const nameOf = (said: string) => pages[pageCalled(said, shown) ?? pageCalled(`${said} page`, shown) ?? -1]?.name
  // The first tip may share its page with the cover, which stays.
  const isOnCover = (said: string) => placeIn(said, things.item) !== undefined && nameOf(said) === pages[0]?.name
  const [name, cover] = [nameOf(what), pages.find(({ slot }, index) => (slot ?? index) === 0)?.name]
  // What comes first does so behind the cover, unless it's said to be a page.
  const isBehindCover = distance === 0 && !neighbour && name !== cover && !isPage(what, shown.plan)
  const other = neighbour ? nameOf(neighbour) : isBehindCover ? cover : undefined
  if (!name || name === other || (neighbour && !other) || pages.length < 2) return undefined
  if (isOnCover(what) || isOnCover(neighbour ?? '')) return undefined
  return {
    scene: (open) => {
      const all = pagesIn(open)
      const [page, beside] = [name, other].map((each) => all.find(({ values }) => values.name === each))
      if (page) putInOrder(open, rearranged(all, page, isBehindCover ? 1 : distance, beside))
    },
  }
}

/** Pages take along all that is on them. */
export function putInOrder({ blocks }: OpenScene, pages: readonly Block[]): void {
  for (const page of pages) {
    const holder = parentOf(blocks, page)
    if (holder) appendChild(blocks, holder, page)
  }
}

function textsMoved([what, neighbour, distance]: Move, shown: Shown): Edit | undefined {
  const [one, other] = [what, neighbour].map((said) => textMeant(said, shown))
  const [title] = shown.rows
  if (!one || one.row === title || (neighbour && !other)) return undefined
  const { text, isHeading } = one.row
  if (isHeading)
    return !other || (other.row.isHeading && other.row !== title)
      ? { plan: (plan) => withSectionMoved(plan, text, distance, other?.row.text) }
      : undefined
  // Right behind the title its list begins.
  const list = shown.rows.filter(
    (row) => !row.isHeading && row.page === one.row.page && row.heading === one.row.heading,
  )
  if (list.length === 1 && !other && distance !== undefined)
    return { plan: (plan) => withGroupMoved(plan, text, distance) }
  const isInList = !other || other.row === title
  const behind = isInList && other ? 0 : distance
  const beside = isInList ? list.at(behind ? -1 : 0) : other.row
  if (behind !== undefined && distance !== undefined && other?.row !== one.row)
    return { plan: (plan) => withLineMoved(plan, text, behind, beside?.text) }
  if (!other || distance !== undefined) return undefined
  // Of two things in one text only their own words change places.
  const two = one.row === other.row ? inOneText(one, other) : [withoutHour(one), withoutHour(other)]
  const swapped = two.map((each, index) => ({ ...each, next: saidOf(two[1 - index] ?? each) }))
  return { texts: textsWith(swapped, (each) => textWith(each, each.next)) }
}

/** Between slashes they take along what belongs to them: "Loaves from 7 am / 2 for £8". */
function inOneText(...two: readonly [Found, Found]): readonly Found[] {
  const [one, other] = two.map(pieceAround)
  return one && other && one.from !== other.from && one.row.text.includes(' / ') ? [one, other] : two
}

/** Dishes change places with their prices, but what happens at an hour or on a day does so without it. */
function withoutHour({ row }: Found): Found {
  const pair = pairOf({ ...row, heading: undefined })
  const label = /^[^:]{2,16}: /.exec(row.text)?.[0] ?? ''
  return { ...whole(row), from: pair?.leads === 'first' ? row.text.length - pair.last.length : label.length }
}
