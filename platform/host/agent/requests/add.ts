import { pairIn } from '../../design/plan/brief/pairIn'
import { consistsOf, isPlace, isSpoken } from '../../design/plan/brief/wholly'
import type { TextGroup } from '../../design/plan/DesignPlan'
import { plain } from '../../design/scene/texts'
import { wordsFor } from './change'
import { type Edit, type Reader, type Shown, type ShownRow, withGroups } from './Edit'
import { type Found, hasWords, saidOf, textWith, whole, wordsIn } from './Found'
import { isLook } from './look'
import { type IsMeant, isNameOfThing, isText, textMeant } from './meant'
import { toFront } from './move'
import { isPage } from './pageMeant'
import { partLook } from './partLook'
import { onlyValueIn, pricedLike, type Value, valuesIn, withPrice } from './values'
import {
  articles,
  askedWith,
  asShown,
  bare,
  fillers,
  joints,
  listed,
  ornaments,
  partedAt,
  placeIn,
  quoteIn,
  renewed,
  things,
  vague,
  verbs,
  wherever,
} from './vocabulary'

/** "Add “Free drinks” in red", "greens 4.50 to the starters", "also say: Bring a mat": more words. */

export const addition: Reader = (asked, shown) => {
  const told = asked.replace(placeLast, '')
  // "Book at club@night.org", "the date, 8 August": where nothing of the kind stands yet
  const isMissing = ({ kind, text }: Value) =>
    (/^(?:mail|web|phone)$/.test(kind) || isNameOfThing(asked.replace(text, '').replace(/[,:]? ?$/, ''))) &&
    !shown.rows.some((row) => valuesIn(row.text).some((value) => value.kind === kind))
  // "Rain date: 2 August"
  const isNews =
    valuesIn(asked).some((value) => isMissing(value) || newLabel.test(asked.slice(0, value.from))) && !isSpoken(asked)
  // "No presents, please"
  const [, plea = ''] = /^(?:no|keine?) (.+)/i.exec(asked) ?? []
  if (plea && !/,|\d/.test(plea) && !valuesIn(plea).length && isThing(plea) && !isLook(plea))
    return withText(asShown(asked), shown)
  const order = askedWith(verbs.add, told) ?? (told === asked && !isNews ? undefined : told)
  const { said, place } = placed(order ?? asked, shown)
  // "(v)" stands behind the name of its dish.
  const remark = /^["“„]?(\([^()]+\))["”“]?$/.exec(said)?.[1]
  if (remark && place) return { texts: new Map([[place.row.text, textWith(place, `${saidOf(place)} ${remark}`)]]) }
  const isOfPage = shown.page !== undefined && /[:“"„]/.test(asked)
  // "My name first" wants nothing new.
  if (order === undefined && (!place || toFront.test(asked)) && !isOfPage) return undefined
  const isLoud = order !== undefined && asked !== asked.toUpperCase()
  const marked = quoteIn(said) ?? (isLoud ? capitals.exec(said)?.[0] : undefined)
  const words =
    marked ??
    mainClause(said) ??
    (asked.includes(': ')
      ? wordsFor(
          said.replace(/^(?:([^:]+))?: /, (all, label = '') =>
            !label || isNameOfThing(label) || isPage(label, shown.plan) ? '' : all,
          ),
        )
      : factIn(
          said,
          order === undefined ? undefined : place,
          (told !== asked && !/^put an? /i.test(asked)) || naming.test(asked),
        ))
  const rest = marked ? said.replace(marked, ' ').replace(wherever(places, things.text), ' ') : ''
  if (!words || !isLook(rest)) return undefined
  const list = place && !marked && listAt(place, shown.rows)
  if (list) return { texts: new Map([[list.text, withMore(list.text, words)]]) }
  const text = asShown(words)
  const isNew: IsMeant = (block) => isText(block) && plain(block.values['text/text']) === text
  // Where it says "Our cat is missing", "it should say MISSING CAT" is meant for that.
  const isAlike = (row: ShownRow) => hasWords(wordsIn(row.text), text) || hasWords(wordsIn(text), row.text)
  const [alike, ...others] = asked.startsWith('say') ? shown.rows.filter(isAlike) : []
  const edit = alike && others.length === 0 ? { texts: new Map([[alike.text, text]]) } : withText(text, shown, place)
  return edit && { ...edit, ...partLook(rest, isNew) }
}

const newLabel = /^\p{Lu}[^:,]{2,24}: $/u

/** "Put FOUND over it" */
const capitals = /^\p{Lu}[\p{Lu}’']{2,}(?:[ -]\p{Lu}[\p{Lu}’']+)*(?![\p{L}\d])/u
const labelled = new RegExp(
  `^(?:(?:${articles}) )?(?:${things.phone}|${things.mail}|${things.web}|${listed('address, year, date, time', 'adresse, anschrift, jahr, datum, uhrzeit')})(?:,|:| is| ist)? (.+)$`,
  'iu',
)
const places = listed(
  'is in, (?:to|on) the (?:list|menu|poster|flyer|card|invitation|page|programme), on it, to it, next to it, there, below, underneath, at the bottom, at the end',
  'auf (?:die|das) (?:liste|karte|plakat|einladung), ans ende, ans ende noch, unten, drunter, darunter, am ende, hinzu, hinzufügen, ergänzen, dazu, daneben, dazunehmen, aufnehmen, dazuschreiben, drauf, draufschreiben, ein, rein',
)
const placeLast = new RegExp(`,?(?: bitte| noch| auch| kommt)* (?:${places})$`, 'iu')
const explicit =
  /^(?:that(?! (?:should|must))|(?:the |die )?(?:names|namen|words|wörter)|(?:a |the )?(?:line|text|note|button) (?:saying|that says|that)|(?:eine )?zeile mit) (.+)$/i

/** "Dass der Eintritt frei ist" stands on a page as "der Eintritt ist frei": its verb comes second there. */
function mainClause(said: string): string | undefined {
  const [, subject, rest = '', verb] =
    /(?:^|[ ,])dass (es|man|wir|ihr|du|sie|.*?\p{Lu}\S*)( .+)? (\p{Ll}+)$/u.exec(said) ?? []
  return subject && `${subject} ${verb}${rest}`
}

/** "Our website is …", "the address, Mill Lane 4": what is known by its looks needs no name on the page. */
function namedByItsLooks(said: string): string | undefined {
  const words = labelled.exec(said)?.[1] ?? ''
  return onlyValueIn(words) ?? (isPlace(words) ? words : undefined)
}

/** Other words without marks go on the page only after "that", or if they are a fact with its number. */
function factIn(said: string, place: Place | undefined, isOnPage: boolean): string | undefined {
  // "Coffee £3 below the scones", where there are none
  const isBesideUnknown = partedAt(said, listed(joints.below, joints.above)).some(([dish]) => pairIn(withPrice(dish)))
  const fact = withPrice(bare(said))
  // "Step 1" names a page.
  const isPageName = [things.page, things.item].some((thing) => placeIn(fact, thing) !== undefined)
  if (placeBefore.test(said) || isBesideUnknown || isPageName) return undefined
  const isFull = pairIn(fact, place?.row.isHeading) || valuesIn(fact).some(({ kind }) => kind !== 'number')
  return (
    explicit.exec(said)?.[1] ??
    namedByItsLooks(said) ??
    (isFull || place || (isOnPage && isThing(fact)) ? wordsFor(fact) : undefined)
  )
}

const naming = /^(?:also )?(?:add|include|mention|noch|ergänze?|füge?)/i
/** "A barbecue", but no frame, no flowers and no typo. */
const isThing = (said: string): boolean =>
  said.split(' ').length < 6 &&
  !/^(?:that|this|it|das|es) |(?<!\p{L})(?:should|must|soll|muss)(?!\p{L})/iu.test(said) &&
  !isSpoken(said) &&
  !consistsOf(said, vague, fillers) &&
  said.search(ornaments) < 0 &&
  !isNameOfThing(said.replace(/.* /, ''))

/** "Friday: maths, PE" with one more. */
export const listedMore: Reader = (asked, { rows: [row] }) => {
  const said = wordsFor(bare(askedWith(verbs.add, asked.replace(placeLast, '')) ?? ''))
  return row && said ? { texts: new Map([[row.text, withMore(row.text, said)]]) } : undefined
}

/** "Classes: best tail, best rescue", or the one line "Jo and Sam" below "Team" */
function listAt({ row, isAbove }: Place, rows: readonly ShownRow[]): ShownRow | undefined {
  if (!row.isHeading) return !isAbove && labelledList.test(row.text) ? row : undefined
  const [list, ...others] = rows.filter(({ heading }) => heading === row.text)
  return list && others.length === 0 && /,| and | und /.test(list.text) && !pairIn(list.text) ? list : undefined
}
const labelledList = /^[^:,]{2,20}: [^,]+,/

/** "Jo and Sam" becomes "Jo, Sam and Lee". */
function withMore(list: string, one: string): string {
  const [, first, and, last] = /^(.+?)( and | und )(.+)$/.exec(list) ?? []
  return and ? `${first}, ${last}${and}${one}` : `${list}, ${one}`
}

/** Where an addition is to stand: below a heading, or next to another text. */
interface Place extends Found {
  readonly isAbove: boolean
}

const placeBefore = new RegExp(`^(?:${joints.under}) `, 'iu')

/** The place that somebody names for an addition, and what they say besides: "greens 4.50 to the starters", "Linz after Wien". */
function placed(asked: string, shown: Shown): { readonly said: string; readonly place?: Place } {
  const [title] = shown.rows
  // Only the title stands higher.
  if (title && toFront.test(asked))
    return { said: asked.replace(toFront, ''), place: { ...whole(title), isAbove: false } }
  // "New pizza: Funghi 9"
  const [label = '', text] = asked.split(/: (.*)/s)
  const list = text ? textMeant(label.replace(renewed, ''), shown) : undefined
  if (text && list?.row.isHeading && list.row !== title) return { said: text, place: { ...list, isAbove: false } }
  for (const joint of [joints.under, joints.below, joints.above])
    for (const [said, where] of partedAt(asked, joint)) {
      const found = textMeant(where, shown)
      const isList =
        (found?.row.isHeading && found.row !== shown.rows[0]) ||
        said.endsWith(')') ||
        labelledList.test(found?.row.text ?? '')
      if (found && (isList || joint !== joints.under))
        return { said, place: { ...found, isAbove: joint === joints.above } }
    }
  return { said: asked }
}

/** Among what it is like: a dish among the dishes, a day's hours among the hours. */
function withText(text: string, { plan: { pages }, rows, page: asked }: Shown, place?: Place): Edit | undefined {
  const isAtTitle = place !== undefined && place.row === rows[0]
  const leads = pairIn(text)?.leads
  const lists = new Set(rows.flatMap(({ heading, text }) => (heading && pairIn(text) ? heading : [])))
  // Nothing stands above a title, and of several lists nobody can tell which one is meant.
  if ((isAtTitle && place.isAbove) || (leads && !place && lists.size > 1)) return undefined
  return {
    texts: new Map(),
    subject: { thing: `“${text}”`, wish: '' },
    plan: (plan) => {
      const { groups } = plan.texts
      // Where each page tells one thing, it follows the last of them.
      const last = isAtTitle || groups.some(({ page }) => page === 0) ? 0 : (groups.at(-1)?.page ?? 0)
      const page = asked === undefined ? last : (pages[asked]?.slot ?? asked)
      const isFitting = (group: TextGroup) =>
        group.page === page && group.rows.some((row) => row && pairIn(row)?.leads === leads)
      const beside = groups.findIndex(({ heading, rows }) => place && [heading, ...rows].includes(place.row.text))
      const at = beside < 0 ? groups[isAtTitle ? 'findIndex' : 'findLastIndex'](isFitting) : beside
      const group = groups[at]
      const staying = groups.filter((each) => !each.isFiller || each.page !== page)
      if (!group) return withGroups(plan, [...staying, { page, rows: [text] }])
      const neighbour = place ? group.rows.indexOf(place.row.text) : -1
      const end = isAtTitle ? 0 : group.rows.length
      const added = pricedLike(group.rows.findLast(Boolean), text)
      const next = group.rows.toSpliced(neighbour < 0 ? end : neighbour + (place?.isAbove ? 0 : 1), 0, added)
      return withGroups(plan, groups.with(at, { ...group, rows: next }))
    },
  }
}
