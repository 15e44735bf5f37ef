import { colorWordsIn } from '../look/palettes'
import { anyOf } from './briefText'
import { type About, hasKind, instructionIn, isOrder, kindsIn } from './instructions'
import { type Phrase, part } from './phrases'
import { fillers, nameless } from './vocabulary'
import { consistsOf, isPlace, isPrice, isSpoken, isWhen } from './wholly'

/** The sentence that asks for a design: "A blue poster for our summer party on Saturday". */

/** What becomes of a piece of it. */
export interface Piece extends Phrase {
  readonly is: 'subject' | 'row' | 'told'
}

export interface Request {
  readonly pieces: readonly Piece[]
  readonly hasSubject: boolean
}

const wantsDesign = anyOf('something|etwas|design', 'giu')
const joint =
  /^(?:[:,–-] |(?:for|4|about|on|of|from|announcing|promoting|saying|reading|called|titled|named|with the (?:title|headline|words?|text)|(?:that|which) (?:says|announces|tells(?: people)?(?: that)?|shows|makes)|to (?:announce|promote|advertise|celebrate)|über|für|fürs|zu[mr]?|von|vom|namens|mit dem (?:titel|text)|mit der überschrift) )/iu
/** "Für den neuen Laden": without its first words it would be wrong. */
const isDeclined =
  /^(?:für|zu[mr]?|über|von|vom) (?:(?:den|einen|unseren|meinen|der|einer|unserer|dem|einem|unserem) )?(?!de[nmr] |unser|euer|einen|einer|einem|meine|jede)\p{Ll}+e[nmr] \p{Lu}/u

const mostWords = 40

/** Reads a phrase as a request. `isBegun`: the message has said already that it wants a design, but not about what. */
export function requestIn(phrase: Phrase, about: About, isBegun = false): Request | undefined {
  const { text } = phrase
  const names = (said: string) => hasKind(said) || said.search(wantsDesign) >= 0 || (isBegun && /\d/.test(said))
  if (!names(text)) return undefined
  const isTold = (said: string) =>
    isOrder(said, about) || (said.search(wantsDesign) >= 0 && consistsOf(said, wantsDesign, fillers))
  if (isTold(text))
    return hasKind(text) || !isBegun ? { pieces: [{ ...phrase, is: 'told' }], hasSubject: false } : undefined
  const ends = [...text.matchAll(/\S(?=[ :,]|$)/g)].map(({ index }) => index + 1).slice(0, mostWords)
  const topic = topicIn(text)
  const end = ends.findLast((at) => {
    const head = text.slice(0, at)
    return (
      at <= topic &&
      names(head) &&
      isTold(head) &&
      !endsInFiller(head) &&
      !opensQuote(head) &&
      !isWithinName(head, text.slice(at))
    )
  })
  if (end) {
    const rest = part(phrase, end)
    const lead = joint.exec(rest.text)
    const isClear =
      lead ||
      /^[“"„«]/.test(rest.text) ||
      saysMuch(text.slice(0, end), isTold) ||
      (/^\p{Lu}/u.test(rest.text) && /^\p{Lu}\p{L}+$/u.test(text.slice(0, end)))
    if (isClear) {
      const subject = lead && !isDeclined.test(rest.text) ? part(rest, lead[0].length) : rest
      // "A story for today": what it is about is still to come.
      if (isWhen(subject.text))
        return {
          pieces: [
            { ...part(phrase, 0, end), is: 'told' },
            { ...subject, is: 'row' },
          ],
          hasSubject: false,
        }
      const pieces = isTold(subject.text) ? [{ ...subject, is: 'told' } as const] : subjectIn(subject, about)
      return { pieces: [{ ...part(phrase, 0, end), is: 'told' }, ...pieces], hasSubject: true }
    }
  }
  return isBegun ? undefined : (modified(phrase, about, isTold) ?? begged(phrase, about))
}

const begging =
  /^(?:(?:hi|hello|hey|hallo|moin|please|pls|bitte)[ ,!]+)*(?:can|could|would|will|i|we|i[’']d|we[’']d|make|create|design|build|need|want|ich|wir|kannst|könntest|könnt|mach|erstelle?|gestalte?|brauche?)(?!\p{L})/iu

/** Who asks for a design in words that aren't all known still names its kind, and then what it is about. */
function begged(phrase: Phrase, about: About): Request | undefined {
  const [kind] = kindsIn(phrase.text)
  if (!kind || !begging.test(phrase.text)) return undefined
  const rest = part(phrase, kind.to)
  const lead = joint.exec(rest.text)
  const told = { ...part(phrase, 0, kind.to), is: 'told' } as const
  if (rest.text && !lead) return undefined
  return {
    pieces: lead ? [told, ...subjectIn(part(rest, lead[0].length), about)] : [told],
    hasSubject: lead !== null,
  }
}

/** "A poster for a film about whales": the film is what the poster is about. */
function topicIn(text: string): number {
  const [kind] = kindsIn(text)
  const topic = kind ? text.slice(kind.to).search(ofFilm) : -1
  return topic < 0 ? text.length : kind.to + topic
}
const ofFilm = /^ (?:for|about|on|für|über|zu[mr]?) (?:\p{L}+ )?(?:films?|videos?|\p{L}+film)(?!\p{L})/iu

/** The Black Friday sale isn't black. */
const isWithinName = (head: string, rest: string): boolean => {
  const last = /\p{Lu}\p{L}+$/u.exec(head)?.[0]
  return last !== undefined && /^ \p{Lu}/u.test(rest) && consistsOf(last, ...colorWordsIn)
}

const opensQuote = (text: string): boolean => /[“"„«][^”"“»]*$/.test(text.replace(/[“"„«][^”"“»]*[”"“»]/g, ''))

/** A request may end in its verb: "Kannst du eine Story machen für …" */
const endsInFiller = (text: string): boolean => {
  const last = text.slice(text.lastIndexOf(' ') + 1)
  return consistsOf(last, fillers) && !/^(?:machen|erstellen|gestalten|bauen|entwerfen)$/i.test(last)
}

/** "Insta post new in oat latte": two words for the design make clear that the others aren't. */
const saysMuch = (said: string, isTold: (text: string) => boolean): boolean => {
  const words = said.split(/[ ,]+/).filter((word) => !consistsOf(word, fillers))
  return words.length > 1 && words.every((word) => /\d/.test(word) || isTold(word))
}

/** "Lost cat poster", "Halloween sale flyer for our shop": what it is about stands before the word for the design. */
function modified(phrase: Phrase, about: About, isTold: (text: string) => boolean): Request | undefined {
  const { text } = phrase
  for (const { from, to: short } of kindsIn(text)) {
    // "Banner 1200x628"
    const sized = / \d{2,5} ?[x×] ?\d{2,5}(?: ?px)?/y
    sized.lastIndex = short
    const to = short + (sized.exec(text)?.[0].length ?? 0)
    // A kids menu is a menu, and "Abi-Shirt" is one word.
    const isOneName = text[from - 1] === '-' || /^menu$/i.test(text.slice(from, to))
    const before = subjectBefore(part(phrase, 0, isOneName ? to : from), isTold)
    const after = part(phrase, to)
    const rest = part(after, politely.exec(after.text)?.[0].length ?? 0)
    const lead = joint.exec(rest.text)
    if (
      !before ||
      (/\p{L}/u.test(rest.text) && !lead && after.text === rest.text && !isTold(rest.text) && !isWhen(rest.text))
    )
      continue
    const kind: Piece = { ...part(phrase, from, to), is: 'told' }
    if (!rest.text || isTold(rest.text))
      return { pieces: [...before, kind, ...(rest.text ? [{ ...rest, is: 'told' } as const] : [])], hasSubject: true }
    const others = lead ? subjectIn(part(rest, lead[0].length), about) : [{ ...rest, is: 'row' } as const]
    // "Wedding invitation for Anna and Paul" is about them, "Jazz night flyer for our café" isn't about the café.
    const isName = /^\p{Lu}/u.test(others[0].text) && lead !== null
    const first = isName
      ? before.map((each) => ({ ...each, is: each.is === 'subject' ? 'row' : each.is }) as const)
      : before
    const last = isName
      ? others
      : others.map((each) => ({ ...each, is: each.is === 'subject' ? 'row' : each.is }) as const)
    return { pieces: [...first, kind, ...last], hasSubject: true }
  }
  return undefined
}

const politely = /^(?:(?:please|pls|bitte)(?!\p{L})[ ,]*)+/iu

function subjectBefore(phrase: Phrase, isTold: (text: string) => boolean): readonly Piece[] | undefined {
  const words = [...phrase.text.matchAll(/\S+/g)]
  const first = words.findIndex(({ index, 0: word }) => {
    const head = phrase.text.slice(0, index + word.length)
    return !isTold(head) && !consistsOf(head, fillers)
  })
  if (first < 0 || words.length - first > 5) return undefined
  const subject = part(phrase, words[first].index)
  if (isSpoken(subject.text)) return undefined
  const told = part(phrase, 0, words[first].index)
  return [...(told.text ? [{ ...told, is: 'told' } as const] : []), { ...subject, is: 'subject' }]
}

/** What a design is about, without what is said at its end of the day, the place, or the look. */
export function subjectIn(phrase: Phrase, about: About): readonly Piece[] {
  const named = /^(.*\S) (?:(?:it[’']?s )?called|named|titled|namens|genannt) (\S.*)$/iu.exec(phrase.text)
  if (named) {
    const what = part(phrase, 0, named[1].length)
    return [
      { ...withoutArticle(what), is: 'row' },
      ...peeled(part(phrase, phrase.text.length - named[2].length), about),
    ]
  }
  // A request may be a question; what it is about isn't.
  const [subject, ...others] = peeled(part(phrase, 0, phrase.text.replace(/\?+$/, '').length), about)
  return [...quoteIn(subject, about), ...others]
}

/** The “Long Table” dinner is called Long Table, and is a dinner. */
function quoteIn(subject: Piece, about: About): readonly Piece[] {
  const { text } = subject
  const quote = /[“"„«]([^”"“»]+)[”"“»]/.exec(text)
  if (!quote) return [{ ...withoutArticle(subject), is: 'subject' }]
  const around = [part(subject, 0, quote.index), part(subject, quote.index + quote[0].length)]
  return [
    { ...part(subject, quote.index + 1, quote.index + 1 + quote[1].length), is: 'subject' },
    ...around.flatMap((each): readonly Piece[] => {
      if (consistsOf(each.text, fillers)) return []
      const isTold = consistsOf(each.text, nameless, fillers) || isOrder(each.text, about)
      return [{ ...withoutArticle(each), is: isTold ? 'told' : 'row' }]
    }),
  ]
}

/** Takes from the end of a phrase whatever explains itself, as long as something is left before it. */
export function peeled(phrase: Phrase, about: About): readonly Piece[] {
  const tails: Piece[] = []
  let rest: Phrase = phrase
  for (;;) {
    const hasDay = tails.some(({ text }) => isWhen(text))
    const tail = lastPiece(rest, about, hasDay)
    if (!tail) break
    tails.unshift(tail)
    rest = part(rest, 0, tail.from - rest.from)
  }
  return [{ ...rest, is: 'subject' }, ...tails]
}

function lastPiece(phrase: Phrase, about: About, hasDay: boolean): Piece | undefined {
  const starts = [...phrase.text.matchAll(/ (?=\S)/g)].map(({ index }) => index).slice(-mostWords)
  for (const start of starts) {
    const [tail, rest] = [part(phrase, start), part(phrase, 0, start).text]
    // "A talk on bees on Monday" isn't about "a talk on".
    if (consistsOf(rest, fillers) || leadsOn.test(rest)) continue
    if (isWhen(tail.text) || isPrice(tail.text)) return { ...tail, is: 'row' }
    const isAdded = /^(?:in|with|as|for|on|at|and|mit|als|für|auf|im|und|please|pls|bitte)(?!\p{L})/iu.test(tail.text)
    if (isAdded && instructionIn(tail.text, about) === 'followed' && !consistsOf(tail.text, fillers))
      return { ...tail, is: 'told' }
    if (isPlace(tail.text) && (hasDay || [2, 3, 4].some((count) => isWhen(rest.split(' ').slice(-count).join(' ')))))
      return { ...tail, is: 'row' }
  }
  return undefined
}

const leadsOn =
  /(?:^| )(?:in|on|at|from|to|for|with|of|by|the|an?|our|my|and|or|am|im|um|von|für|mit|bei|der|die|das|den|dem|und|oder|zu[mr]?|is|are|ist|sind|over|under|until|über|unter|bis|every|last|first|second|next|jeden?|letzten?|ersten?|zweiten?|nächsten?|ends?|starts?|begins?|opens?|closes?|beginnt|endet|startet|öffnet)$/iu

const article = /^(?:the|an?|our|my|their|eine?[nrms]?|unsere?[nrms]?|meine?[nrms]?|de[nrms]|die|das) (?=\S)/iu

/** "A café" is a café; "our café" stays ours, and "our band Low Tide" is Low Tide. */
function withoutArticle(phrase: Phrase): Phrase {
  const name = /^(?:our|my|the) \p{Ll}+ (?=\p{Lu}[^,(]*$)/u
  if (name.test(phrase.text)) return afterLead(phrase, name)
  return /^(?:our|my|unsere?|meine?) \S{2,7}$/i.test(phrase.text) ? phrase : afterLead(phrase, article)
}

export const afterLead = (phrase: Phrase, lead: RegExp): Phrase => part(phrase, lead.exec(phrase.text)?.[0].length ?? 0)
