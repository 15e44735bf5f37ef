import { pairIn } from '../../design/plan/brief/pairIn'
import { consistsOf, isSpoken } from '../../design/plan/brief/wholly'
import { colorNamed } from '../../design/plan/look/colorsIn'
import { partsOf } from './clauses'
import { changesWords, type Edit, type Reader, rowsWith, type Shown } from './Edit'
import { type Found, hasWords, saidOf, textsWith, textWith, whole } from './Found'
import { isLook } from './look'
import { isNameOfThing, textsMeant } from './meant'
import { readingsOf } from './readings'
import { pricedLike, valuesIn, withPrice, writtenLike } from './values'
import { asShown, bare, every, fillers, isOrder, listed, quoteIn, renewed, vague } from './vocabulary'

/** "Change Late Bus to Early Bus", "cod instead of hake", "the student price is £9": other words for a text that is there. */

export const rewording: Reader = (asked, shown) => {
  // "It should be green, not yellow" speaks of the design, whatever its texts say of colours.
  if (/^(?:it|es|everything|alles) /iu.test(asked) && isLook(asked.replace(/ (?:not|nicht) /i, ' '))) return undefined
  let same: Edit | undefined
  for (const [found, wanted] of readingsOf(asked, shown)) {
    const edit = exchange(found, wanted, asked.search(every) >= 0, shown)
    if (edit && changesWords(edit)) return edit
    same ??= edit
  }
  return dayWithHour(asked, shown) ?? same
}

const inCapitals = new RegExp(
  `(?: to| in| into)?(?: all)? (?:${listed('capitals, capital letters, caps, upper ?case', 'großbuchstaben, versalien')})$`,
  'iu',
)

/** "The headline in capitals" */
export const capitals: Reader = (asked, shown) => {
  const said = asked.replace(inCapitals, '')
  if (said === asked) return undefined
  const found =
    asked.search(every) < 0
      ? textsMeant(quoteIn(said) ?? said.replace(fillers, ' ').trim(), shown)
      : shown.rows.map(whole)
  const texts = textsWith(found, (each) => textWith(each, saidOf(each).toUpperCase()))
  return texts && { texts }
}

/** "Training moved to Wednesdays at 6.30": both change, or neither does. */
const dayWithHour: Reader = (asked, shown) => {
  const values = valuesIn(asked)
  if (!/^(?:date|day) (?:time|hours)$/.test(values.map(({ kind }) => kind).join(' '))) return undefined
  const [day, hour] = values.map(({ from, to }) => asked.slice(0, from) + asked.slice(to)).toReversed()
  const first = rewording(day ?? '', shown)?.texts
  const second = first && rewording(hour ?? '', { ...shown, rows: rowsWith(shown.rows, first) })?.texts
  if (!second) return undefined
  const next = rowsWith(rowsWith(shown.rows, first), second)
  const changed = shown.rows.map(({ text }, index) => [text, next[index]?.text ?? ''] as const)
  return { texts: new Map(changed.filter(([was, is]) => was !== is)) }
}

function exchange(found: readonly Found[], wanted: string, isAll: boolean, { rows }: Shown): Edit | undefined {
  const said = wordsFor(wanted, found[0])
  const places = new Set(found.map(({ row, from }) => `${row.text}${from}`))
  const [old = '', ...others] = new Set(found.map(saidOf))
  // A name may stand in many places; of two prices nobody can tell which one is meant.
  if (!said || !(places.size === 1 || isAll || (others.length === 0 && old && !/\d/.test(old)))) return undefined
  const [street = said, town = ''] = said.split(townLast)
  const behind = rows[rows.findIndex(({ text }) => text === found[0]?.row.text) + 1]?.text ?? ''
  const isLine = town && townAlone.test(behind)
  const texts = textsWith(found, (each) => exchanged(each, isLine ? street : said))
  return texts && { texts: isLine ? new Map([...texts, [behind, town]]) : texts }
}

/** "Mill Lane 3, York", where the town may stand on a line of its own. */
const townAlone = /^(?:\d{5} )?\p{Lu}[\p{L}-]+$/u
const townLast = new RegExp(`(?<=\\d), (?=${townAlone.source.slice(1)})`, 'u')

/** New words as they are to stand on the page; nothing when it isn't certain that they are meant for it. */
export function wordsFor(said: string, old?: Found): string | undefined {
  const quote = quoteIn(said)
  if (quote) return consistsOf(said.replace(quote, ''), fillers) ? quote : undefined
  const { starts, ends } = partsOf(said)
  const others = starts.slice(1).map((start, index) => said.slice(start, ends[index + 1]))
  const isRemark = others.some((part) => isSpoken(part) || isOrder(part))
  // "Spelled with two t" and "headline: too long" describe the words; "More jazz" are some.
  const isAbout =
    (/^\p{Ll}/u.test(said) &&
      (describing.test(said) || said.search(vague) >= 0 || isNameOfThing(said.replace(/.* /, '')))) ||
    isNameOfThing(said)
  // "Thank you" and "New" say nothing else, and a black cat may become a white one.
  const isText =
    (/^\p{Lu}/u.test(said) && consistsOf(said, renewed, fillers)) || (old && colorNamed(saidOf(old)) !== undefined)
  return isRemark || isAbout || (isLook(said) && !isText) ? undefined : said
}

const describing =
  /^(?:with|like|too|not|what|who|how|why|where|when|which|match|mit|wie|zu|nicht|was|wer|warum|wo|wann|welche[rs]?) /

const atPlace = /^(?:.* )?(?:near|at|in|on|im|am|bei|beim) (?=\p{Lu}|$)/u

/** A text with other words in it; nothing where a number would be torn from what it belongs to. */
function exchanged(part: Found, wanted: string): string | undefined {
  const { text } = part.row
  // "Hafenweg 3, Kiel" takes the place of all of "Werkstraße 12, Lübeck"
  const found = townLast.test(wanted) && townLast.exec(text)?.index === part.to ? { ...part, to: text.length } : part
  const [old, pair] = [saidOf(found), pairIn(text)]
  const isDish = pair?.leads === 'last'
  // "In November instead of October", where it says "only in October"
  const before = text.slice(0, found.from)
  const words = (isDish ? withPrice(wanted) : wanted).split(' ')
  const stands = (word: string, text: string) => hasWords([word.toLowerCase()], text)
  const from = words.findIndex((word) => !stands(word, before))
  // "A blue collar, not red", where it says "Red collar"
  const behind = text.slice(found.to).split(/[ ,]+/).slice(1)
  const doubled = words.findIndex(
    (_, at) => at > 0 && words.slice(at).every((word, i) => stands(word, behind[i] ?? '')),
  )
  const said = words.slice(from, doubled < 0 ? undefined : doubled).join(' ')
  // One dish for another, with its price or else the one that is there.
  if (isDish && found.from === 0 && pairIn(said, true)) return pricedLike(text, asShown(said))
  if (isDish && old === text && valuesIn(said).length === 0) return text.replace(pair.first, asShown(said))
  const value = valuesIn(text).find(({ from, to }) => from <= found.from && found.to <= to)
  // "Saturday" takes the place of a date's weekday alone, and "6 pm" that of one of two hours.
  if (value && (value.text === old || value.kind === valuesIn(said)[0]?.kind))
    return textWith({ ...found, ...value }, writtenLike(value.text, bare(said)))
  if (old === text) return asShown(said)
  if (valuesIn(said).some(({ text }) => /\d/.test(text)) && !/\d/.test(old)) return undefined
  // "It's in the canteen, not the gym", where it says "The gym", and "last seen on Oak Road", where it says "near Elm Road"
  const place = said.replace(atPlace.test(before) ? atPlace : /^(?:for|at|in|on|by|with|für|im|am|mit|bei|von) /i, '')
  const next = /^\p{Lu}/u.test(place) ? place : bare(place)
  return textWith(found, /^\p{Lu}/u.test(old) ? asShown(next) : writtenLike(old, next))
}
