import { contentOf, destroy, replaceStretch, writeContent } from 'platform/engine-module/scene-form'
import { factsLine } from '../../design/compositions/Page'
import { anyOf } from '../../design/plan/briefText'
import { isUnnamed } from '../../design/plan/copy'
import { countedWords } from '../../design/plan/countedPoints'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { type Fact, factKinds, factsIn, isOpening, shownFact } from '../../design/plan/factsIn'
import { isOffer } from '../../design/plan/offersIn'
import { coloursWished } from '../../design/plan/palettes'
import { textsFrom } from '../../design/plan/textsFrom'
import { fitAgain } from '../../design/scene/fitAgain'
import { contentsOf, type OpenScene, pagesIn } from '../../design/scene/OpenScene'
import { clauseAround, clausesOf, closed, pageWords, placeNamed, type Reader, type Wish } from './Wish'

/** Wishes about what the design says. */

interface Quote {
  readonly said: string
  readonly from: number
  readonly to: number
}

const quotesIn = (text: string): readonly Quote[] =>
  [...text.matchAll(/[“"„«]([^”"“»]{1,300})[”"“»]/g)].flatMap(({ 0: whole, 1: said = '', index }) =>
    said.trim() ? [{ said: said.trim(), from: index, to: index + whole.length }] : [],
  )

const takesPlace = /^,? ?(?:to|with|by|into|as|→|->|=>|durch|in|zu|gegen|mit|auf) ?$/i
const takesPlaceBefore = /^,? ?(?:instead of|rather than|statt|anstatt|anstelle von) ?$/i
/** "Instead of “free” “by donation”" */
const insteadOf = /(?<!\p{L})(?:instead of|statt|anstatt|anstelle von) ?$/iu
/** What comes before something that is to go. */
export const removing =
  /(?<!\p{L})(?:remove|delete|drop|without|no(?![,.!])|take (?:out|away)|get rid of|entfern\w*|lösch\w*|ohne|keine?[nr]?|streich\w*)(?!\p{L})[^.!?]{0,60}$/iu
const adding =
  /(?<!\p{L})(?:add|include|also|put|write|append|füge?|ergänze?|schreibe?|auch|dazu)(?!\p{L})[^.!?]{0,60}$/iu
const aboutHeadline = anyOf('headline|heading|title|überschrift|titel|headlines?')

/** Which words of the plan a quotation is meant for, by what stands before it. */
const targets: readonly (readonly [words: RegExp, field: 'detail' | 'kicker'])[] = [
  [
    anyOf(
      'subtitle|subheading|subline|sub-?headline|detail|description|tagline|second line|untertitel|unterzeile|beschreibung',
    ),
    'detail',
  ],
  [anyOf('kicker|line above|above the (?:headline|title)|oberzeile|dachzeile'), 'kicker'],
]

const quotedWords: Reader = ({ text, asked }) => {
  const wishes: Wish[] = []
  const quotes = quotesIn(text)
  for (let index = 0; index < quotes.length; index++) {
    const quote = quotes[index]
    const next = quotes[index + 1]
    const before = asked.slice(quotes[index - 1]?.to ?? 0, quote.from)
    const between = next && asked.slice(quote.to, next.from)
    const isInstead = between === ' ' && insteadOf.test(before)
    const isChange = between !== undefined && (takesPlace.test(between) || takesPlaceBefore.test(between) || isInstead)
    if (next && isChange) {
      const [old, wanted] = takesPlace.test(between) || isInstead ? [quote, next] : [next, quote]
      wishes.push(replacing(old.said, wanted.said, quote.from, next.to))
      index++
    } else wishes.push(quotedWish(quote, before, clauseAround(asked, quote.from).text))
  }
  return wishes
}

function quotedWish({ said, from, to }: Quote, before: string, clause: string): Wish {
  if (removing.test(before)) return removingText(said, from, to)
  const place = placeNamed(clause)
  if (place !== undefined && place !== 0) return onPage(place, said, from, to)
  const target = targets.find(([words]) => words.test(before))?.[1]
  if (target) return saying(target, said, from, to)
  return adding.test(before) && !aboutHeadline.test(before) ? addingFact(said, from, to) : headline(said, from, to)
}

const saying = (field: 'detail' | 'kicker', said: string, from: number, to: number): Wish => ({
  from,
  to,
  plan: (plan) => ({ ...plan, texts: { ...plan.texts, [field]: said } }),
  done: { en: `It says “${said}” now.`, de: `Jetzt steht dort „${said}“.` },
  failed: { en: `There is no place for “${said}”.`, de: `Für „${said}“ ist kein Platz.` },
})

const headline = (said: string, from: number, to: number): Wish => ({
  from,
  to,
  plan: (plan) => ({ ...plan, texts: { ...plan.texts, headline: said } }),
  edit: (open) => !says(open, said) && writeLargest(open, said),
  done: { en: `The headline now reads “${said}”.`, de: `Die Überschrift lautet jetzt „${said}“.` },
  failed: {
    en: `The headline reads “${said}” already, or there is none.`,
    de: `Die Überschrift lautet schon „${said}“, oder es gibt keine.`,
  },
})

const onPage = (place: number, said: string, from: number, to: number): Wish => ({
  from,
  to,
  edit: (open) => {
    const pages = pagesIn(open)
    const page = pages.at(place)
    return !!page && writeLargest(open, said, [page])
  },
  done: { en: `The page says “${said}” now.`, de: `Auf der Seite steht jetzt „${said}“.` },
  failed: {
    en: `That page says “${said}” already, or there is none.`,
    de: `Auf der Seite steht schon „${said}“, oder es gibt sie nicht.`,
  },
})

export const addingFact = (said: string, from: number, to: number): Wish => ({
  from,
  to,
  plan: (plan) => ({ ...plan, texts: { ...plan.texts, facts: [...plan.texts.facts, said] } }),
  done: { en: `I added “${said}”.`, de: `„${said}“ steht jetzt mit darauf.` },
  failed: { en: `This design has no place for “${said}”.`, de: `Für „${said}“ hat dieses Design keinen Platz.` },
})

const textsIn = (open: OpenScene, pages = pagesIn(open)) =>
  pages.flatMap((page) =>
    contentsOf(open, page)
      .filter(({ type }) => type.name === 'text')
      .map((text) => ({ page, text })),
  )

/** The words with any breaks between them. */
const wordsPattern = (words: string, isWhole = false) => {
  const said = words
    .trim()
    .split(/\s+/)
    .map((word) => word.replace(/[.*+?^${}()|[\]\\]/g, '\\$&'))
    .join('\\s+')
  return new RegExp(isWhole ? `(?<![\\p{L}\\d.@-])${said}(?![\\p{L}\\d@-])` : said, 'iu')
}

/** The texts that say something, with where they do: as words of their own, else within others. */
function textsSaying(open: OpenScene, said: string) {
  const found = [true, false].map((isWhole) => {
    const pattern = wordsPattern(said, isWhole)
    return textsIn(open).flatMap((each) => (pattern.test(each.text.values['text/text']) ? [{ ...each, pattern }] : []))
  })
  return found.find(({ length }) => length > 0) ?? []
}

const says = (open: OpenScene, said: string) =>
  textsIn(open).some(({ text }) => wordsPattern(said).test(text.values['text/text']))

/** Where nothing goes by the name of a headline, the largest words are it. */
function writeLargest(open: OpenScene, said: string, pages = pagesIn(open).slice(0, 1)): boolean {
  const texts = textsIn(open, pages)
  const [largest] = texts.sort((a, b) => b.text.values['text/fontSize'] - a.text.values['text/fontSize'])
  if (!largest) return false
  fitAgain(open, largest.page, largest.text, { said })
  return true
}

function replacing(old: string, wanted: string, from: number, to: number): Wish {
  return {
    from,
    to,
    edit: (open) => {
      const found = textsSaying(open, old)
      for (const { page, text, pattern } of found) {
        const content = contentOf(text)
        const [match] = pattern.exec(content.text)!
        const at = content.text.search(pattern)
        const isLoud = match === match.toUpperCase() && match !== match.toLowerCase() && match.length > 2
        // A fact is one thing, wherever its line ends.
        const whole = text.values.name === 'Facts' ? wanted.replaceAll(' ', '\u00a0') : wanted
        const changed = replaceStretch(content, at, at + match.length, isLoud ? whole.toUpperCase() : whole)
        writeContent(open.blocks, text, changed)
        fitAgain(open, page, text)
      }
      return found.length > 0
    },
    done: { en: `“${old}” is “${wanted}” now.`, de: `Aus „${old}“ ist „${wanted}“ geworden.` },
    failed: { en: `I found “${old}” nowhere in the design.`, de: `„${old}“ steht nirgends im Design.` },
  }
}

const removingText = (said: string, from: number, to: number): Wish => ({
  from,
  to,
  edit: (open) => {
    const found = textsSaying(open, said)
    for (const { text, pattern } of found) {
      const rest = text.values['text/text']
        .replace(pattern, '')
        .replace(/^[\s·,]+|[\s·,]+$/g, '')
        .replace(/ ?· ?· ?/g, ' · ')
      if (rest)
        writeContent(open.blocks, text, replaceStretch(contentOf(text), 0, text.values['text/text'].length, rest))
      else destroy(open.blocks, text)
    }
    return found.length > 0
  },
  done: { en: `“${said}” is gone.`, de: `„${said}“ ist weg.` },
  failed: { en: `I found “${said}” nowhere in the design.`, de: `„${said}“ steht nirgends im Design.` },
})

/** "Change summer to winter", where the design speaks of summer. */
const plainReplacing: Reader = ({ asked, plan: { texts } }) => {
  const pattern =
    /(?<!\p{L})(?:change|replace|swap|ändere|ersetze) (?:the word |das wort )?([\p{L}\d’'-]{3,30}) (?:to|with|by|into|in|zu|durch|mit) ([\p{L}\d’'-]{2,30})(?= ?(?:[.,;!?\n]|please|bitte|$))/iu
  const [whole, old, wanted] = pattern.exec(asked) ?? []
  const said = [texts.headline, texts.detail, texts.kicker, ...texts.facts, ...texts.points.map(({ title }) => title)]
  const known = whole && said.flatMap((words) => anyOf(old).exec(words) ?? [])[0]
  if (!known) return []
  const isCapital = known !== known.toLowerCase()
  const from = asked.indexOf(whole)
  return [
    replacing(known, isCapital ? wanted.charAt(0).toUpperCase() + wanted.slice(1) : wanted, from, from + whole.length),
  ]
}

/** "Change the headline to Summer Sale" */
const plainHeadline: Reader = ({ text, asked }) => {
  const pattern =
    /(?<!\p{L})(?:headline|heading|title|überschrift|titel)(?: text)?(?: should (?:say|read|be)| says?| reads?| to(?: say| read)?| is| lautet| heißt| sollte? (?:heißen|lauten)| zu| in| auf|:) ([^.!?;\n█]{2,160})/iu
  // "Make the headline shorter: Jazz"
  const told = /(?<!\p{L})(?:headline|title|überschrift|titel)(?: \p{L}+){1,5}: ([^.!?;\n█]{1,160})/iu.exec(asked)
  const match = told ?? pattern.exec(asked)
  if (!match) return []
  const [whole, rest] = match
  const from = match.index + whole.length - rest.length
  const end = rest.search(
    /,? (?:and|but|und|aber) (?:make|use|change|add|put|remove|give|take|draw|another|an? |the |mach|nimm|nutze|ändere|ein)/i,
  )
  const said = text.slice(from, from + (end < 0 ? rest.length : end)).trim()
  const isLook =
    coloursWished(said) ||
    anyOf('bigger|larger|smaller|bold|the (?:left|right|top|bottom)|größer|kleiner|too').test(said)
  return said && !isLook
    ? [headline(said.charAt(0).toUpperCase() + said.slice(1), match.index, from + said.length)]
    : []
}

/** "Date and time" keeps the place of what the person hasn't said yet. */
const kindOf = (fact: string): Fact['kind'] =>
  factsIn(fact.replaceAll('\u00a0', ' '))[0]?.kind ?? factNames.find(([, words]) => words.test(fact))?.[0] ?? 'place'

/** Places are named in passing, too; these are meant for the page. */
const aboutPlace = anyOf(
  'place|venue|location|where|held|takes? place|moved?|it’?s (?:now )?(?:at|in)|now (?:at|in)|ort|findet|statt|verlegt|jetzt (?:im|in|bei)',
)

/** Named once more, a date or a price takes the place of the one before. */
const newFacts: Reader = ({ asked }) => {
  const isDenied = ({ from }: Fact) =>
    /(?<!\p{L})(?:not|nicht|instead of|statt|kein) (?:on |am )?$/iu.test(asked.slice(0, from))
  const found = factsIn(asked).filter((fact) => !fact.text.includes(closed) && !isDenied(fact))
  const hasDate = found.some(({ kind }) => kind === 'date' || kind === 'time')
  const facts = found.filter(
    ({ kind, from }) => kind !== 'place' || hasDate || aboutPlace.test(clauseAround(asked, from).text),
  )
  return factKinds.flatMap((kind): Wish[] => {
    const named = facts.filter((fact) => fact.kind === kind)
    if (named.length === 0) return []
    const [first] = named
    const shown = named.map(shownFact)
    const list = shown.join(', ')
    return [
      {
        from: first.from,
        to: named.at(-1)!.to,
        plan: (plan) => withFacts(plan, kind, shown),
        done: { en: `It says ${list} now.`, de: `Jetzt steht dort ${list}.` },
        failed: { en: `This design has no place for ${list}.`, de: `Für ${list} hat dieses Design keinen Platz.` },
      },
    ]
  })
}

function withFacts(plan: DesignPlan, kind: Fact['kind'], shown: readonly string[]): DesignPlan {
  const { facts, points } = plan.texts
  const order = (fact: string) => factKinds.indexOf(kindOf(fact))
  // What is on offer has prices of its own, and a day its hours.
  const former = facts.filter((fact) => !isOffer(fact) && !isOpening(fact) && kindOf(fact) === kind)
  const others = facts.filter((fact) => !former.includes(fact))
  const before = others.filter((fact) => order(fact) <= factKinds.indexOf(kind))
  const after = others.filter((fact) => !before.includes(fact))
  const old = former.length > 0 && wordsPattern(factsLine({ facts: former }))
  const next = factsLine({ facts: shown })
  return {
    ...plan,
    texts: {
      ...plan.texts,
      facts: [...before, ...shown, ...after],
      points: old
        ? points.map(({ title, text }) => ({ title: title.replace(old, next), text: text.replace(old, next) }))
        : points,
    },
  }
}

const factNames: readonly (readonly [kind: Fact['kind'], words: RegExp])[] = [
  ['date', anyOf('date|datum')],
  ['time', anyOf('time|hours?|uhrzeit')],
  ['place', anyOf('place|venue|location|ort')],
  ['address', anyOf('address|adresse')],
  ['price', anyOf('price|cost|preis')],
  ['email', anyOf('e-?mail(?: address)?|contact|kontakt')],
  ['website', anyOf('website|web address|webseite')],
  ['phone', anyOf('phone(?: number)?|telefon(?:nummer)?')],
]

const goneFacts: Reader = ({ asked }) =>
  factNames.flatMap(([kind, words]): Wish[] => {
    const match = words.exec(asked)
    if (!match || !removing.test(asked.slice(0, match.index))) return []
    return [
      {
        from: match.index,
        to: match.index + match[0].length,
        plan: (plan) => withFacts(plan, kind, []),
        done: { en: `The ${match[0].toLowerCase()} is gone.`, de: `Weg: ${match[0]}.` },
        failed: { en: `There is no ${match[0].toLowerCase()} on it.`, de: `Das steht nicht darauf: ${match[0]}.` },
      },
    ]
  })

/** "Make the second slide about prices" */
const plainPage: Reader = ({ text, asked }) => {
  const match = new RegExp(
    `(?:make|let|mach\\p{L}*) [^.,;!?]{3,30}?${pageWords}[^.,;!?]{0,10}? (?:be )?(?:about|say|über|zu) ([^.,;!?\\n█]{3,60})`,
    'iu',
  ).exec(asked)
  const place = match ? placeNamed(match[0]) : undefined
  if (!match || place === undefined) return []
  const to = match.index + match[0].length
  const said = text.slice(to - match[1].length, to)
  return [onPage(place, said.charAt(0).toUpperCase() + said.slice(1), match.index, to)]
}

/** "First tip: cut the stems" */
const countedPage: Reader = ({ text, asked }) =>
  clausesOf(asked).flatMap(({ from, text: clause }): Wish[] => {
    const place = placeNamed(clause, countedWords)
    const [, said] = /(?::| is| ist| lautet| heißt) ?([^:█]{3,90})$/iu.exec(clause) ?? []
    if (place === undefined || !said) return []
    const to = from + clause.length
    const words = text.slice(to - said.length, to)
    // The cover comes before the first of them.
    return [onPage(place < 0 ? place : place + 1, words.charAt(0).toUpperCase() + words.slice(1), from, to)]
  })

/** "For the chess club": said later of a design that had no name to begin with. */
const subjectGiven: Reader = ({ asked, plan }) => {
  const clauses = isUnnamed(plan.texts) ? clausesOf(asked) : []
  const place = clauses.findIndex(({ text }) => /^(?:it(?:’s| is|'s) )?(?:for|about|für|über) /i.test(text))
  if (place < 0) return []
  const { from, text } = clauses[place]
  const texts = textsFrom(text, 0)
  if (isUnnamed(texts)) return []
  const named = headline(texts.headline, from, from + text.length)
  const next = clauses[place + 1]
  // "Lumo, a desk lamp for small rooms"
  if (!next || !/^(?:an?|the|eine?|der|die|das) /i.test(next.text)) return [named]
  const line = next.text.charAt(0).toUpperCase() + next.text.slice(1)
  return [named, saying('detail', line, next.from, next.from + next.text.length)]
}

export const wordReaders: readonly Reader[] = [
  quotedWords,
  countedPage,
  plainPage,
  plainReplacing,
  newFacts,
  goneFacts,
  plainHeadline,
  subjectGiven,
]
