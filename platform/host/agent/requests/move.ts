import { appendChild, type Block, parentOf } from 'platform/engine-module/scene-form'
import { rearranged, withGroupMoved, withLineMoved, withSectionMoved } from '../../design/plan/texts/arranged'
import { type OpenScene, pagesIn } from '../../design/scene/OpenScene'
import type { Edit, Reader, Shown } from './Edit'
import { type Found, pairOf, pieceAround, saidOf, textsWith, textWith, whole } from './Found'
import { placeIn } from './grammar'
import { partsOfList, textMeant } from './meant'
import { isPage, pageCalled } from './pageMeant'
import { things } from './vocabulary'
import { type Where, whereIn } from './whereIn'

/** "Swap slides 3 and 4", "lunch before breakfast", "the last one first": pages, sections and texts that change places. */
export const move: Reader = ({ text, about, where }, shown) => {
  const { within, ...place } = whereIn(where)
  const wish = about ? { beside: about } : within ? { beside: within, distance: 1 as const } : place
  const [one, other] = about || where ? [text] : twoIn(text)
  if (!one || !(about || where || other)) return undefined
  const there = other ? { beside: other } : wish
  return pagesMoved(one, there, shown) ?? textsMoved(one, there, shown)
}

/** "Slides 3 and 4", "the first two slides" */
function twoIn(said: string): readonly string[] {
  if (firstTwo.test(said)) return ['page 1', 'page 2']
  const [, thing, ...places] = /^(.*?)(\d+) (?:and|und) (\d+)$/iu.exec(said) ?? []
  return places[0] ? places.map((place) => thing + place) : partsOfList(said)
}
const firstTwo = /^(?:the first two|die ersten (?:beiden|zwei))(?!\p{L})/iu

/** Without a distance the two change places. */
function pagesMoved(what: string, { beside, distance }: Where, shown: Shown): Edit | undefined {
  const { pages } = shown.plan
  const nameOf = (said: string) => pages[pageCalled(said, shown) ?? pageCalled(`${said} page`, shown) ?? -1]?.name
  // The first tip may share its page with the cover, which stays.
  const isOnCover = (said: string) => placeIn(said, things.item) !== undefined && nameOf(said) === pages[0]?.name
  const [name, cover] = [nameOf(what), pages.find(({ slot }, index) => (slot ?? index) === 0)?.name]
  // What comes first does so behind the cover, unless it's said to be a page.
  const isBehindCover = distance === 0 && !beside && name !== cover && !isPage(what, shown.plan)
  const other = beside ? nameOf(beside) : isBehindCover ? cover : undefined
  if (!name || name === other || (beside && !other) || pages.length < 2) return undefined
  if (isOnCover(what) || isOnCover(beside ?? '')) return undefined
  return {
    scene: (open) => {
      const all = pagesIn(open)
      const [page, neighbour] = [name, other].map((each) => all.find(({ values }) => values.name === each))
      if (page) putInOrder(open, rearranged(all, page, isBehindCover ? 1 : distance, neighbour))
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

function textsMoved(what: string, { beside: neighbour, distance }: Where, shown: Shown): Edit | undefined {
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
