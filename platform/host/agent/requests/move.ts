import { appendChild, type Block, parentOf } from 'platform/engine-module/scene-form'
import { pairIn } from '../../design/plan/brief/pairIn'
import { type OpenScene, pagesIn } from '../../design/scene/OpenScene'
import { type Edit, type Reader, type Shown, withGroups } from './Edit'
import { type Found, saidOf, textsWith, textWith, whole } from './Found'
import { textMeant } from './meant'
import { isPage, pageMeant } from './pageMeant'
import { askedWith, joints, listed, partedAt, placeIn, things, verbs } from './vocabulary'

/** "Swap slides 3 and 4", "put lunch before breakfast", "the last one should come first": pages, sections and texts that change places. */

export const move: Reader = (asked, shown) => {
  for (const wish of movesIn(asked)) {
    const edit = pagesMoved(wish, shown) ?? sectionsMoved(wish, shown) ?? textsMoved(wish, shown)
    if (edit) return edit
  }
  return undefined
}

/** Where something goes: so far behind its neighbour, or to an end if it has none. Without a distance the two change places. */
type Move = readonly [what: string, neighbour?: string, distance?: number]

function* movesIn(asked: string): Iterable<Move> {
  const two = asked
    .replace(firstTwo, 'page 1 and page 2')

    .replace(both, '$1 $2 and $1 $3')
  yield* partedAt(askedWith(verbs.swap, two) ?? '', joints.and)
  const wish = asked.replace(wished, 'move $1 ').replace(verbLast, '')
  const said = askedWith(verbs.move, wish) ?? wish
  if (toFront.test(said)) yield [said.replace(toFront, ''), undefined, 0]
  if (toEnd.test(said)) yield [said.replace(toEnd, ''), undefined, 1]
  const beside = besideIn(said, joints.above, joints.below)
  if (beside[1]) yield beside
}

const verbLast = / (?:kommen|stehen|sein|nehmen|holen|stellen|setzen|packen|rücken|ziehen)$/i
/** "Slides 3 and 4" */
const both = new RegExp(`(${things.page}|${things.item}) (\\d+) (?:and|und) (\\d+)`, 'iu')
const firstTwo = /(?:the first two|die ersten (?:beiden|zwei))(?: \S+)?$/iu
const wished = /^(?:can )?(.+?) (?:should |soll |comes? |goes |go )+(?:be )?/iu
export const toFront = new RegExp(
  ` (?:(?:right|straight|bitte|gleich|direkt|ganz) )*(?:${listed('to the front, to the start, to the top, first, on top, at the top, at the start, at the beginning, the first, the first one', 'nach vorne?, an den anfang, am anfang, zuerst, als erste[rs]?, an (?:die )?erste[r]? stelle, nach oben, nach ganz oben, oben')})$`,
  'iu',
)
const toEnd = new RegExp(
  ` (?:(?:right|bitte|ganz|direkt) )*(?:${listed('to the end, to the bottom, at the bottom, at the very bottom, last, the last one', 'ans ende, ans? schluss, als letzte[rs]?, nach hinten, nach unten, nach ganz unten, ganz unten')})$`,
  'iu',
)

/** "X after Y", "X before Y" */
export function besideIn(said: string, before: string = joints.before, after: string = joints.after): Move {
  const [first] = partedAt(said, before)
  const [second] = partedAt(said, after)
  return first ? [...first, 0] : second ? [...second, 1] : [said]
}

function rearranged<Thing>(
  all: readonly Thing[],
  one: Thing,
  distance?: number,
  other: Thing | undefined = distance ? all.at(-1) : all[0],
): readonly Thing[] {
  if (other === undefined || one === other) return all
  if (distance === undefined) return all.map((each) => (each === one ? other : each === other ? one : each))
  const others = all.filter((each) => each !== one)
  return others.toSpliced(others.indexOf(other) + distance, 0, one)
}

function pagesMoved([what, neighbour, distance]: Move, shown: Shown): Edit | undefined {
  const nameOf = (said: string) => {
    const place = pageMeant(said, shown) ?? pageMeant(`${said} page`, shown)
    return shown.plan.pages[place ?? -1]?.name
  }
  // The first tip may share its page with the cover, which stays.
  const isOnCover = (said = '') =>
    placeIn(said, things.item) !== undefined && nameOf(said) === shown.plan.pages[0]?.name
  if (isOnCover(what) || isOnCover(neighbour)) return undefined
  const name = nameOf(what)
  // A tip that comes first does so behind the cover.
  const cover = shown.plan.pages.find(({ slot }, index) => (slot ?? index) === 0)?.name
  const isBehindCover = distance === 0 && !neighbour && name !== cover && !isPage(what, shown.plan)
  const other = neighbour ? nameOf(neighbour) : isBehindCover ? cover : undefined
  if (!name || name === other || (neighbour && !other) || shown.plan.pages.length < 2) return undefined
  return {
    scene: (open) => {
      const pages = pagesIn(open)
      const [page, beside] = [name, other].map((each) => pages.find(({ values }) => values.name === each))
      if (page) putInOrder(open, rearranged(pages, page, isBehindCover ? 1 : distance, beside))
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

/** What stands below a heading goes along. */
function sectionsMoved([what, neighbour, distance]: Move, shown: Shown): Edit | undefined {
  const [one, other] = [what, neighbour].map((said) => {
    const row = textMeant(said, shown)?.row
    return row?.isHeading && row !== shown.rows[0] ? row.text : undefined
  })
  if (!one || (neighbour && !other)) return undefined
  return {
    plan: (plan) => {
      const { groups } = plan.texts
      const sections = groups.filter(({ heading }) => heading)
      const [section, beside] = [one, other].map((text) => sections.find(({ heading }) => heading === text))
      const next = section ? rearranged(sections, section, distance, beside) : sections
      return withGroups(
        plan,
        groups.map((group) => ({ ...(next[sections.indexOf(group)] ?? group), page: group.page })),
      )
    },
  }
}

function textsMoved([what, neighbour, distance]: Move, shown: Shown): Edit | undefined {
  const [one, other] = [what, neighbour].map((said) => textMeant(said, shown))
  if (!one || one.row.isHeading || (neighbour && !other)) return undefined
  const { row } = one
  const list = shown.rows.filter((each) => !each.isHeading && each.page === row.page && each.heading === row.heading)
  // Right behind the title its list begins.
  if (distance !== undefined && (!other || other.row === shown.rows[0]))
    return brought(row.text, other ? 0 : distance, list.at(other ? 0 : -distance)?.text)
  const isInOne = row === other?.row
  if (distance !== undefined && !isInOne) return brought(row.text, distance, other?.row.text)
  if (!other || distance !== undefined) return undefined
  // Of two things in one text only their own words change places.
  const both = isInOne ? [one, other] : [withoutHour(one), withoutHour(other)]
  const swapped = both.map((each, index) => ({ ...each, next: saidOf(both[1 - index] ?? each) }))
  const texts = textsWith(swapped, (each) => textWith(each, each.next))
  return texts && { texts }
}

/** Brings a text beside another one, perhaps of another list, or to an end of its own. */
const brought = (text: string, distance: number, neighbour?: string): Edit => ({
  plan: (plan) =>
    withGroups(
      plan,
      plan.texts.groups.map((group) => {
        // "The Riesling should be under Sparkling"
        if (neighbour && group.heading === neighbour) return { ...group, rows: [text, ...group.rows] }
        const isHere = group.rows.includes(neighbour ?? text)
        const rows = isHere
          ? rearranged(group.rows, text, distance, neighbour)
          : group.rows.filter((row) => row !== text)
        return { ...group, rows }
      }),
    ),
})

/** Dishes change places with their prices, but what happens at an hour or on a day does so without it. */
function withoutHour({ row }: Found): Found {
  const pair = pairIn(row.text)
  const label = /^[^:]{2,16}: /.exec(row.text)?.[0] ?? ''
  return { ...whole(row), from: pair?.leads === 'first' ? row.text.length - pair.last.length : label.length }
}
