import { pairIn } from '../../design/plan/brief/pairIn'
import { valuesIn } from '../../design/values/valuesIn'
import { askWhichChanges } from './doubts'
import type { Edit, Reader, Shown } from './Edit'
import { type Found, foundIn, isExact, pieceAround, saidOf, textsWith, textWith, whole } from './Found'
import { isLook } from './look'
import { isNamedByRole, isNameOfThing, kindOfText, textsMeant } from './meant'
import { newValues, withTown } from './newValues'
import { askedWith, every, fillers, joints, listed, partedAt, quoteIn, verbs, wherever } from './vocabulary'
import { onPage, type Words, wordsSaid } from './words'
import { pricedLike, valuesLike, writtenLike } from './writtenLike'

/** "Change Late Bus to Early Bus", "cod instead of hake", "the soup is £9 now": other words for a text that is there. */
export const rewording: Reader = (asked, shown) => {
  // "It should be green, not yellow" speaks of the design, whatever its texts say of colours.
  if (isLook(asked.replace(/ (?:not|nicht) /i, ' ')) && !/ \p{Lu}/u.test(asked)) return undefined
  let doubt: Edit | undefined
  for (const exchange of exchangesIn(asked)) {
    const edit = exchanged(exchange, asked.search(every) >= 0, shown)
    if (edit?.texts) return edit
    doubt ??= edit
  }
  // "Change 8 pm to 9", where it doesn't say 8 pm
  const isElsewhere = partedAt(askedWith(verbs.change, asked) ?? '', joints.to).some(
    ([old]) => valuesIn(old).length > 0,
  )
  const news = isElsewhere ? undefined : newValues(asked, shown)
  return news?.texts ? news : (doubt ?? news)
}

interface Exchange {
  readonly old: string
  readonly wanted: string
  /** "Change A to B": B is for the page. */
  readonly isOrder?: boolean
}

/** The ways to say what a text is to be instead, from the surest to the vaguest. */
function* exchangesIn(asked: string): Iterable<Exchange> {
  const order = askedWith(verbs.change, asked)
  for (const [old, wanted] of partedAt(order ?? asked, order ? joints.to : '→|->')) yield { old, wanted, isOrder: true }
  // "The price to 7 euros", after another change
  for (const [old, wanted] of partedAt(asked, joints.to)) if (isNameOfThing(old)) yield { old, wanted, isOrder: true }
  const [first, second, ...more] = asked.match(/[“"„«][^”"“»]+[”"“»]/gu) ?? []
  if (first && second && !more[0]) yield { old: first, wanted: second }
  for (const [said, old] of partedAt(asked, joints.insteadOf)) {
    if (partedAt(said, joints.insteadOf)[0]) continue
    const words = said.replace(introduction, '').replace(joint, '').split(' ')
    const { length } = old.split(' ')
    // Of "she plays with Anna at Oak Hall, not Elm Hall" the last words are as many as the old ones.
    yield {
      old: old.replace(joint, ''),
      wanted: words.slice(words.length > length + 1 ? -length : 0).join(' '),
      isOrder: words.length <= length + 1,
    }
  }
  // "Headline: B", "the last line “B”"
  const [label = '', told] = asked.split(/(?<!\d(?=: \d)): (.*)| (?=[“"„][^”"“]+[”"“]$)(.*)/s).filter(Boolean)
  if (told) yield { old: label.replace(copula, ''), wanted: `“${quoteIn(told) ?? told}”` }
  for (const [old, wanted] of partedAt(asked, joints.says)) yield { old, wanted, isOrder: true }
  for (const [old, wanted] of partedAt(asked, joints.is)) if (isNameOfThing(old)) yield { old, wanted }
}

const copula = new RegExp(`^(?:as|als|make|set|put|mache?) | (?:${joints.is}|${joints.says})$`, 'giu')
const joint = /^(?:for|at|in|on|by|with|für|im|am|mit|bei|von) /i
const introduction =
  /^(?:.* )?(?:is|are|was|be|(?:it|that|there|she|he)[’']?s|called|named|says?|costs?|showing|playing|have|kostet|ist|sind|wird|heißt|gibt es|haben|use|write|put|nimm|schreibe?)(?::? |$)/iu

function exchanged({ old: said, wanted, isOrder }: Exchange, isAll: boolean, shown: Shown): Edit | undefined {
  const old = said.replace(kindOfText, '')
  const words = wordsSaid(wanted)
  const [value] = valuesIn(words?.text ?? '')
  const named = words ? textsMeant(old, shown) : []
  const isSameKind = (each: Found) => valuesIn(saidOf(each))[0]?.kind === value?.kind
  // Of "the hours" some may be single ones.
  const found = value && named.some(isSameKind) ? named.filter(isSameKind) : named
  const isRole = isNamedByRole(old, shown)
  // "The soup" is more than that word, "soup" isn't.
  const meant = isRole || isExact(old, found) ? found : found.map(pieceAround)
  const changes = meant.flatMap((each): readonly Change[] => {
    const is = words && written(each, words)
    return is && is !== each.row.text ? [[each.row.text, is]] : []
  })
  if (!words || changes.length === 0 || changes.length < meant.length) return undefined
  const isForPage = words.isSure || (/^\p{Lu}/u.test(words.text) ? isOrder || isRole : isOrder && !isRole)
  // A name may stand in many places; of two prices nobody can tell which one is meant.
  const isOne = isAll || meant.length === 1 || (new Set(meant.map(saidOf)).size === 1 && !/\d/.test(words.text))
  const isFound = isRole || isExact(old, found) || value?.text === words.text
  return isForPage && isOne && isFound
    ? {
        texts: withTown(
          textsWith(meant, (each) => written(each, words) ?? each.row.text),
          shown,
        ),
      }
    : askWhichChanges(changes)
}

type Change = readonly [was: string, is: string]

/** A text with other words in this place; nothing where they are of another kind than what is there. */
function written(found: Found, words: Words): string | undefined {
  const { row, from, to } = found
  const [value, ...others] = valuesIn(words.text)
  // The weekday of a date is a part of it, and "the class's time" is a part of the class.
  const own = valuesIn(row.text).filter((each) => each.from < to && from < each.to)
  if (value?.text === words.text) {
    const [like, ...more] = valuesLike(value, own)
    if (!like) return own.length === 1 && others.length === 0 ? textWith(found, words.text) : undefined
    const [part] = like.from < from || to < like.to ? valuesIn(saidOf(found)) : []
    const isEnd = part && ['hours', 'dates', 'days'].includes(like.kind)
    const old = isEnd ? { ...part, from, to } : like
    return more.length === 0 ? textWith({ row, ...old }, writtenLike(old, value)) : undefined
  }
  // "Saturday instead of Friday and 9 instead of 8" is no other word for an hour.
  if (value && own.some((each) => each.from === from && each.to === to)) return undefined
  const pair = pairIn(row.text, row.heading !== undefined)
  if (pair?.leads === 'last' && from < pair.first.length) {
    if (pairIn(words.text, true)?.leads === 'last') return pricedLike(row.text, onPage(words))
    // Another dish has the price that is there.
    return textWith({ ...found, to: Math.min(to, pair.first.length) }, onPage(words))
  }
  return textWith(found, /^\p{Lu}/u.test(saidOf(found)) ? onPage(words) : words.text)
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
    asked.replace(inCapitals, '').search(every) < 0
      ? textsMeant(quoteIn(said) ?? said.replace(fillers, ' ').trim(), shown)
      : shown.rows.map(whole)
  return found.length > 0
    ? { texts: textsWith(found, (each) => textWith(each, saidOf(each).toUpperCase())) }
    : undefined
}

const correcting = wherever(
  'spell(?:ed|t|ing)?, spelt, misspelled, written, typo, with an? \\p{L}',
  'schreibt?, geschrieben, (?:schreib|tipp)fehler, rechtschreibfehler, heißt, mit \\p{L}',
)

/** "It’s spelled Lindquist": the one word that the design has in nearly the same letters. */
export const spelling: Reader = (asked, { rows }) => {
  const there = rows.flatMap((row) => foundIn(row, /\p{L}[\p{L}’'-]{2,}/gu))
  const news = asked.search(correcting) < 0 ? [] : (asked.match(/\p{Lu}[\p{L}’'-]{2,}/gu) ?? [])
  const found = news.flatMap((word) => {
    const isThere = there.some((each) => saidOf(each) === word)
    return isThere ? [] : there.flatMap((each) => (isNearly(saidOf(each), word) ? { ...each, word } : []))
  })
  return new Set(found.map(saidOf)).size === 1
    ? { texts: textsWith(found, (each) => textWith(each, each.word)) }
    : undefined
}

/** Two words that are the same but for two letters in one place. */
function isNearly(old: string, word: string): boolean {
  const shared = (a: readonly string[], b: readonly string[]) => [...a, ''].findIndex((letter, at) => letter !== b[at])
  const start = shared([...old], [...word])
  const end = shared([...old.slice(start)].reverse(), [...word.slice(start)].reverse())
  return start > 0 && Math.max(old.length, word.length) - start - end < 3
}
