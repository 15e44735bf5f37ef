import { capitalized } from 'basics/words'
import { anyOf } from './briefText'
import { asking, fillers, filmWords, hasKind, instructionIn, kindIn } from './instructions'
import { languageOf } from './languageOf'
import { type Phrase, pairIn, part, passagesIn } from './phrases'
import { consistsOf, isContact, isPlace, isPrice, isSpoken, isWhen } from './wholly'

/** What becomes of a phrase. There is no other way for it to end. */
export type Fate =
  /** It stands on a page, word for word. */
  | { readonly is: 'placed'; readonly as: 'headline' | 'heading' | 'row' }
  /** It tells what to make, and the plan heeds it. */
  | { readonly is: 'followed' }
  /** It asks for something that isn't done, which the agent says in the end. */
  | { readonly is: 'leftOut' }

export interface Entry extends Phrase {
  readonly fate: Fate
  /** Counts the passages of the message. */
  readonly passage: number
}

export type Ledger = readonly Entry[]

const [headline, heading, row] = (['headline', 'heading', 'row'] as const).map((as): Fate => ({ is: 'placed', as }))
const followed: Fate = { is: 'followed' }
const leftOut: Fate = { is: 'leftOut' }

/** Gives every phrase of a brief its fate. */
export function readLedger(brief: string): Ledger {
  const isFilm = filmWords.test(brief)
  const passages = passagesIn(brief)
  const entries: Entry[] = []
  let request: Request | undefined
  const fateOf = (phrase: Phrase): Fate => {
    const heard = instructionIn(phrase.text, { isFilm })
    return heard === 'followed' ? followed : heard === 'leftOut' ? leftOut : row
  }
  for (const [passage, { heading: above, phrases }] of passages.entries()) {
    const add = (phrase: Phrase, fate: Fate) => void (phrase.text && entries.push({ ...phrase, fate, passage }))
    const addRequest = (found: Request) => {
      request = found
      for (const each of found.phrases) add(each, each.fate)
    }
    let isList = false
    if (above) {
      const found = request ? undefined : requestIn(above, isFilm)
      const label = labelOf(above.text)
      if (found) addRequest(found)
      else if (label) {
        add(above, followed)
        const [first, ...others] = phrases
        if (first) add(label === 'headline' ? first : first, label === 'headline' ? headline : row)
        for (const each of others) add(each, row)
        continue
      } else if (fateOf(above).is === 'placed') {
        add(above, heading)
        isList = true
      } else {
        // "Colours: forest and cream"
        const isText = hasKind(above.text) || asksForText.test(above.text)
        add(above, followed)
        if (!isText) {
          for (const each of phrases) add(each, fateOf(each).is === 'followed' ? followed : leftOut)
          continue
        }
      }
    }
    for (const phrase of phrases) {
      const found = request || isList ? undefined : requestIn(phrase, isFilm)
      const last = entries.at(-1)
      if (found) addRequest(found)
      else if (request && !request.hasSubject && last?.fate === followed && subjectLater.test(phrase.text)) {
        const subject = subjectIn(afterLead(phrase, subjectLater), isFilm)
        request = { phrases: subject, hasSubject: true }
        for (const each of subject) add(each, each.fate)
      } else if (isList) add(phrase, row)
      else for (const each of quotedIn(phrase, isFilm) ?? [{ ...phrase, fate: fateOf(phrase) }]) add(each, each.fate)
    }
  }
  const asks = asksPerson(entries)
  const isIntroduction = ({ text, fate }: Entry) => fate === row && introducing.test(text) && !!request
  return withHeadline(
    entries
      .filter(({ text }) => /[\p{L}\d]/u.test(text))
      .map((entry) => {
        if (isIntroduction(entry)) return { ...entry, fate: leftOut }
        // "For my app. Ask me what it does": its name is still to come.
        return asks && entry.fate === headline && consistsOf(entry.text, nameless, fillers)
          ? { ...entry, fate: followed }
          : entry
      }),
  )
}

/** Said to whoever designs, so that they know the person. */
const introducing = /^(?:i (?:run|own|work|am|have|teach)|i[’']m|ich (?:bin|habe|führe|arbeite|leite)) /i
const nameless = anyOf(
  'launch|product|app|ideas?|case|pictures|photos|some(?:one|body|thing)|care|about|company|event|produkt|idee|bilder|firma|jemand\\p{L}*',
  'giu',
)

type Fated = Phrase & { readonly fate: Fate }

interface Request {
  readonly phrases: readonly Fated[]
  readonly hasSubject: boolean
}

const joints =
  / ?(?::|(?<!\p{L})(?:for|about|on|of|from|announcing|promoting|saying|reading|called|titled|named|with the (?:title|headline|words?|text)|(?:that|which) (?:says|announces|tells(?: people)?(?: that)?|shows|makes)|to (?:announce|promote|advertise|celebrate)|über|für|zu[mr]?|von|vom|namens|mit dem (?:titel|text)|mit der überschrift)(?!\p{L})) /giu
/** "Für den neuen Laden": without its first words it would be wrong. */
const isDeclined =
  /^ (?:für|zu[mr]?|über|von|vom) (?:(?:den|einen|unseren|meinen|der|einer|unserer|dem|einem|unserem) )?(?!unser|euer|einen|einer|einem|meine|jede)\p{Ll}+e[nmr] \p{Lu}/u
const subjectLater = /^(?:about|on|for|über|für|zu[mr]?|called|titled|named|namens) (?=\S)/iu

/** "A blue poster for our summer party on Saturday": the words before the subject tell what to make. */
function requestIn(phrase: Phrase, isFilm: boolean): Request | undefined {
  const { text } = phrase
  if (!hasKind(text) && !wantsDesign.test(text)) return undefined
  const isTold = (said: string) => instructionIn(said, { isFilm }) === 'followed'
  for (const { index, 0: joint } of text.matchAll(joints)) {
    const head = text.slice(0, index)
    if (!hasKind(head) && !wantsDesign.test(head)) continue
    const subject = part(phrase, isDeclined.test(text.slice(index)) ? index : index + joint.length)
    if (isTold(head)) {
      if (isTold(subject.text)) return { phrases: [{ ...phrase, fate: followed }], hasSubject: false }
      return {
        phrases: [{ ...part(phrase, 0, index), fate: followed }, ...subjectIn(subject, isFilm)],
        hasSubject: true,
      }
    }
    const named = kindIn(head)
    const before = named && modifierIn(part(phrase, 0, named.from), isTold)
    if (!named || !before || !consistsOf(head.slice(named.to), fillers)) continue
    const isName = /^\p{Lu}/u.test(subject.text) && languageOf(text) === 'en'
    const others = isTold(subject.text) ? [{ ...subject, fate: followed }] : subjectIn(subject, isFilm)
    return {
      phrases: [
        ...before.map((each) => (isName && each.fate === headline ? { ...each, fate: row } : each)),
        { ...part(phrase, named.from, named.to), fate: followed },
        ...others.map((each) => (!isName && each.fate === headline ? { ...each, fate: row } : each)),
      ],
      hasSubject: true,
    }
  }
  if (isTold(text)) return { phrases: [{ ...phrase, fate: followed }], hasSubject: false }
  const named = kindIn(text)
  const before = named && modifierIn(part(phrase, 0, named.from), isTold)
  if (!named || !before) return undefined
  const after = part(phrase, named.to)
  const tail = after.text ? peeled(after, isFilm) : []
  if (tail.some(({ fate }) => fate === headline)) return undefined
  return { phrases: [...before, { ...part(phrase, named.from, named.to), fate: followed }, ...tail], hasSubject: true }
}

/** "Make a lost cat", before "poster": the words that name no design are what it is about. */
function modifierIn(phrase: Phrase, isTold: (text: string) => boolean): readonly Fated[] | undefined {
  const words = [...phrase.text.matchAll(/\S+/g)]
  const first = words.findIndex(({ index }) => {
    const head = phrase.text.slice(0, index + words.find((word) => word.index === index)![0].length)
    return !isTold(head) && !consistsOf(head, fillers)
  })
  if (first < 0 || words.length - first > 5) return undefined
  const subject = part(phrase, words[first].index)
  if (isSpoken(subject.text)) return undefined
  return [
    { ...part(phrase, 0, words[first].index), fate: followed },
    { ...subject, fate: headline },
  ]
}

const wantsDesign = anyOf('something|etwas|design')

/** What a design is about, without what is said at its end of the day, the place, or the look. */
function subjectIn(phrase: Phrase, isFilm: boolean): readonly Fated[] {
  const named = /^(.*\S) (?:called|named|titled|namens|genannt) (\S.*)$/iu.exec(phrase.text)
  if (named) {
    const [, what, name] = named
    const later = peeled(part(phrase, phrase.text.length - name.length), isFilm)
    return [{ ...withoutArticle(part(phrase, 0, what.length)), fate: row }, ...later]
  }
  const [subject, ...others] = peeled(phrase, isFilm)
  return [...quoteIn(subject), ...others]
}

/** The “Long Table” dinner is called Long Table, and is a dinner. */
function quoteIn(subject: Fated): readonly Fated[] {
  const { text, fate } = subject
  const quote = /[“"„«]([^”"“»]+)[”"“»]/.exec(text)
  if (!quote) return [{ ...withoutArticle(subject), fate }]
  const around = [part(subject, 0, quote.index), part(subject, quote.index + quote[0].length)]
  return [
    { ...part(subject, quote.index + 1, quote.index + 1 + quote[1].length), fate },
    ...around.flatMap((each) => (consistsOf(each.text, fillers) ? [] : [{ ...withoutArticle(each), fate: row }])),
  ]
}

/** Takes from the end of a phrase whatever explains itself, as long as something is left before it. */
function peeled(phrase: Phrase, isFilm: boolean): readonly Fated[] {
  const tails: Fated[] = []
  let rest = phrase
  for (;;) {
    const next = lastPart(
      rest,
      isFilm,
      tails.some(({ text }) => isWhen(text)),
    )
    if (!next) break
    tails.unshift(next.tail)
    rest = next.rest
  }
  return [{ ...rest, fate: headline }, ...tails]
}

const mostWords = 40

function lastPart(
  phrase: Phrase,
  isFilm: boolean,
  isEvent: boolean,
): { readonly rest: Phrase; readonly tail: Fated } | undefined {
  const starts = [...phrase.text.matchAll(/ (?=\S)/g)].map(({ index }) => index).slice(-mostWords)
  for (const start of starts) {
    const tail = part(phrase, start)
    const rest = part(phrase, 0, start)
    // "For a talk on bees on Monday" isn't about "a talk on".
    if (!consistsOf(rest.text, fillers) && !leadsOn.test(rest.text)) {
      if (isWhen(tail.text) || isPrice(tail.text)) return { rest, tail: { ...tail, fate: row } }
      const isTail = /^(?:in|with|as|for|on|at|and|mit|als|für|auf|im|und|please|bitte)(?!\p{L})/iu.test(tail.text)
      if (isTail && instructionIn(tail.text, { isFilm }) === 'followed' && !consistsOf(tail.text, fillers))
        return { rest, tail: { ...tail, fate: followed } }
      if (isPlace(tail.text) && (isEvent || isWhen(rest.text.split(' ').slice(-2).join(' '))))
        return { rest, tail: { ...tail, fate: row } }
    }
  }
  return undefined
}

const leadsOn =
  /(?:^| )(?:in|on|at|from|to|for|with|of|by|the|an?|our|my|and|or|am|im|um|von|für|mit|bei|der|die|das|den|dem|und|oder|zu[mr]?)$/iu

const article = /^(?:the|an?|our|my|their|eine?[nrms]?|unsere?[nrms]?|meine?[nrms]?|de[nrms]|die|das) (?=\S)/iu

/** "A café" is a café; "our café" stays ours, and "our band Low Tide" is Low Tide. */
function withoutArticle(phrase: Phrase): Phrase {
  const name = /^(?:our|my) (?:\p{Ll}+ ){1,2}(?=\p{Lu}[^,]*$)/u
  if (name.test(phrase.text)) return afterLead(phrase, name)
  return /^(?:our|my|unsere?|meine?) \S{2,7}$/i.test(phrase.text) ? phrase : afterLead(phrase, article)
}

const afterLead = (phrase: Phrase, lead: RegExp): Phrase => part(phrase, lead.exec(phrase.text)?.[0].length ?? 0)

/** "Headline: …", "The text should read: …" */
function labelOf(text: string): 'headline' | 'row' | undefined {
  const told =
    /^(?:the |our |die |der |das )?(headline|heading|title|überschrift|titel|name)(?: (?:should (?:say|read|be)|says|reads|is|lautet|soll lauten|ist))?$/iu.exec(
      text,
    )
  if (told) return 'headline'
  return /^(?:the )?(?:sub(?:title|headline|line)|tag ?line|slogan|claim|untertitel|unterzeile|motto)$/iu.test(text)
    ? 'row'
    : undefined
}

const asksForText = anyOf(
  'text|texts|content|details|information|info|words|wording|say|says|include|mention|inhalt|angaben|texte|worte|steht|stehen|folgende[ns]?',
)

/** Words in quotation marks are for the page, whatever is said around them. */
function quotedIn(phrase: Phrase, isFilm: boolean): readonly Fated[] | undefined {
  const quotes = [...phrase.text.matchAll(/[“"„«]([^”"“»]{1,300})[”"“»]/g)]
  if (quotes.length === 0) return undefined
  const around = phrase.text.replace(/[“"„«][^”"“»]{1,300}[”"“»]/g, ' ').trim()
  const isTold =
    around !== '' &&
    (instructionIn(around, { isFilm }) !== undefined || asksForText.test(around) || labelWords.test(around))
  if (!isTold && around !== '') return undefined
  return quotes.map((quote, index): Fated => {
    const before = phrase.text.slice(quotes[index - 1]?.index ?? 0, quote.index)
    return {
      ...part(phrase, quote.index + 1, quote.index + 1 + quote[1].length),
      fate: labelWords.test(before) ? headline : row,
    }
  })
}

const labelWords = anyOf('headline|heading|title|überschrift|titel')

/** One phrase leads: what the person calls it or what it is about, else the first that is no day, price or number. */
function withHeadline(entries: Ledger): Ledger {
  const leads = entries.filter(({ fate }) => fate === headline)
  const first =
    leads.at(-1) ??
    entries.find(
      ({ text, fate }) =>
        fate === row && !pairIn(text) && !isWhen(text) && !isPrice(text) && !isContact(text) && !isPlace(text),
    )
  return entries.map((entry) =>
    entry === first ? { ...entry, fate: headline } : entry.fate === headline ? { ...entry, fate: row } : entry,
  )
}

/** As it is set: days without the word that leads to them, and a capital at the beginning. */
export function shown({ text }: Pick<Phrase, 'text'>): string {
  if (isContact(text)) return text
  const said = isWhen(text)
    ? text.replace(/^(?:on|at|am|um) (?=\S)/i, '')
    : isPlace(text)
      ? text.replace(/^(?:at|in) (?:the )?(?=\p{Lu})/u, '')
      : text
  return capitalized(said.replace(/(?<=\p{L})'(?=\p{L})/gu, '’').replace(/\s+/g, ' '))
}

export const asksPerson = (ledger: Ledger): boolean => ledger.some(({ text }) => asking.test(text))
