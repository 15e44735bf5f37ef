import { capitalized } from 'basics/words'
import { briefRules } from '../format/briefRules'
import { secondsSaid } from '../format/secondsIn'
import { anyOf } from './briefText'
import { type Claim, type Entry, type Fate, followed, heading, type Ledger, leftOut, type Place, row } from './Entry'
import { claimOf, withHeadline } from './headline'
import { type About, holdsFact, instructionIn, isOfDesigns, isOrder, isTalk } from './instructions'
import { languageOf } from './languageOf'
import { bySides, type Lead, leadIn, leadsTo } from './leads'
import { itemsIn, type Line, type Phrase, part, type Section, sectionsIn, sentencesIn } from './phrases'
import { isPriced, piecesIn } from './piecesIn'
import { requestIn } from './request'
import { subjectIn } from './subject'
import { tableIn } from './tableIn'
import { courtesies, fillers, joints, nameless, notices } from './vocabulary'
import { voiceOf } from './voice/voiceOf'
import { consistsOf, isContact, isPrice, isSpoken, isWhen } from './wholly'

export type { Entry, Ledger }

/**
 * Gives every phrase of a brief its fate. A message is cut into lines, sentences and clauses, but never within a quotation or a number.
 *
 * 1. The first sentence that names a kind of design is the request. It also says what that is about (`request.ts`, `subject.ts`).
 * 2. Words that only lead to others aren't for the page: "Title:", "on the back it says" (`leads.ts`).
 * 3. A clause of words for designs is an order, and so is one that asks for such a thing (`instructions.ts`, `wordsIn.ts`).
 * 4. All else stands on the page as it was written, and one phrase of it leads (`piecesIn.ts`, `headline.ts`).
 */
export const readLedger = (brief: string): Ledger => {
  const { entries, about } = new Reader(brief)
  return withHeadline(entries, about)
}

/** "Kannst du ein Plakat für das Fest machen?" */
const asked = /^([^:]*?)(?: (?:machen|erstellen|gestalten|entwerfen))?\?*$/i

/** Where a quotation is to stand. */
const places = anyOf('everything|everywhere|each|below|underneath|überall|alle[ms]|darunter|drunter', 'giu')

const startOf = (text: string, words: RegExp) => new RegExp(`^${words.source}`, 'iu').exec(text)?.[0].length ?? 0

/** "Our running club, the Tuesday Turtles" */
const named = /^, (?:the )?\p{Lu}\S*(?: (?:(?:&|and|of) )?\p{Lu}[^\s.,;]*)+(?=[.,;!]|$)/u

/** Goes through a brief from its first phrase to the last, and knows by then what the message has said of itself. */
class Reader {
  readonly entries: Entry[] = []
  readonly about: About
  private readonly isGerman: boolean
  private readonly isNotice: boolean
  /** What the message has yet to say. */
  private wants: 'design' | 'subject' | 'nothing' = 'design'
  private sections = 0
  private place: Place = { section: 0 }
  /** Somebody who writes a line for each thing wants it to stay one. */
  private isLine = false

  constructor(brief: string) {
    const isAbout = (...setups: readonly string[]) =>
      briefRules.some(({ setup, words }) => setups.includes(setup) && words.test(brief))
    this.about = {
      isFilm: isAbout('video-timeline', 'video-scenes') || secondsSaid.test(brief),
      hasSides: isAbout('two-sides', 'product-mockup'),
    }
    this.isGerman = languageOf(brief) === 'de'
    this.isNotice = brief.search(notices) >= 0
    const sections = sectionsIn(brief)
    const lines = sections.flatMap((section) => section.lines)
    const formulas = formulasIn(lines)
    const hasMarks = lines.some(({ isMarked }) => isMarked)
    for (const section of sections) this.readSection(section, formulas, hasMarks)
  }

  private add({ text, from, to }: Phrase, fate: Fate, claim?: Claim): void {
    const place = fate.is === 'placed' ? this.place : { section: this.place.section }
    if (/[\p{L}\d]/u.test(text)) this.entries.push({ text, from, to, fate, ...place, ...(claim && { claim }) })
  }

  private readSection({ head, lines }: Section, formulas: ReadonlySet<Line>, hasMarks: boolean): void {
    this.place = { section: ++this.sections, side: this.place.side }
    const leads = head && this.readHead(head)
    const isGiven = leads === 'list' || leads === 'text'
    const cells = tableIn(lines)
    this.isLine = lines.length > 1
    const isTold = ({ text }: Phrase, place: number) =>
      isOrder(text, this.about) || (place > 0 && isOfDesigns(text, this.about))
    if (cells) for (const cell of cells) this.add(cell, cell.as === 'column' ? followed : { is: 'placed', as: cell.as })
    else
      for (const line of lines) {
        const isItem = line.isMarked || leads === 'list' || (!hasMarks && lines.length > 2 && this.wants !== 'design')
        this.place = { section: this.place.section, side: this.place.side, isItem, seconds: line.seconds }
        const sentences = this.sentencesOf(line)
        if (formulas.has(line)) this.add(line, followed)
        // What stands under "Captions:" is for the page, whatever it says.
        else if (isGiven && (line.isMarked || !hasMarks)) this.add(line, row)
        else if (line.isMarked && !leadIn(line) && !sentences.some(isTold)) this.readItem(line)
        else for (const sentence of sentences) this.read(sentence)
      }
  }

  /** What is in a list is for the page, but for what is said of it: "2) Unscharf? (erst unscharf, dann scharf)". */
  private readItem(line: Line): void {
    const aside = line.text.search(/\([^()]+\)$/)
    const heard = aside > 0 ? instructionIn(line.text.slice(aside), this.about) : undefined
    this.add(heard ? part(line, 0, aside) : line, row)
    if (heard) this.add(part(line, aside), { is: heard })
  }

  private sentencesOf(line: Line): readonly Phrase[] {
    const sentences = sentencesIn(line, this.isGerman)
    return this.about.hasSides ? sentences.flatMap(bySides) : sentences
  }

  /** Of the line above a list its last sentence says what the list is. */
  private readHead(line: Line): Lead['to'] | undefined {
    const sentences = this.sentencesOf(line)
    const last = sentences.at(-1)
    for (const sentence of sentences.slice(0, -1)) this.read(sentence)
    if (!last) return undefined
    const to = leadsTo(last, '', this.about.hasSides)
    const nothing = part(last, last.text.length)
    if (to) this.readLed({ to, head: last, body: nothing, rest: nothing })
    else if (this.wants === 'design' && requestIn(last)) this.read(last)
    else this.add(last, line.text.endsWith(':') && instructionIn(last.text, this.about) ? followed : heading)
    return to
  }

  /** Reads a sentence, or what is left of one. */
  private read(phrase: Phrase): void {
    if (!phrase.text || (this.wants === 'design' && this.readRequest(phrase))) return
    if (this.entries.length === 0 && consistsOf(phrase.text, courtesies)) {
      this.add(phrase, followed)
      return
    }
    const isFirst = this.entries.every(({ fate, section }) => fate.is === 'followed' && section === this.place.section)
    const isOpen = this.wants !== 'nothing' && this.entries.length > 0 && isFirst
    const later = isOpen ? this.subjectWithin(phrase) : undefined
    const lead = leadIn(phrase, this.about.hasSides)
    const [head = ''] = /^[^,:]+(?=:\s)/.exec(phrase.text) ?? []
    if (later !== undefined) {
      this.readText(part(phrase, 0, later))
      this.readSubject(part(phrase, later + startOf(phrase.text.slice(later), joints)))
    } else if (lead) this.readLed(lead)
    else if (head) this.readPrices(phrase, head.length)
    else this.readText(phrase)
  }

  /** Where it begins to say what the design is about: "50 euros, for a pottery evening". */
  private subjectWithin(phrase: Phrase): number | undefined {
    for (const { text, from } of itemsIn(phrase)) {
      if (startOf(text, joints)) return from - phrase.from
      if (!isPrice(text) && !instructionIn(text, this.about)) return undefined
    }
    return undefined
  }

  private readRequest(phrase: Phrase): boolean {
    const request = requestIn(part(phrase, 0, asked.exec(phrase.text)?.[1]?.length))
    if (!request) return false
    for (const told of request.told) this.add(told, followed)
    this.wants = 'subject'
    if (request.subject) this.readSubject(request.subject)
    if (request.rest) this.read(request.rest)
    return true
  }

  private readSubject(phrase: Phrase): void {
    const { title, before, after, isQuote } = subjectIn(phrase, this.about)
    // "We can help" says enough.
    const isNameless = ({ text }: Phrase) =>
      consistsOf(text, nameless, fillers) && !(isSpoken(text) && voiceOf(text).page > 0.8)
    if (before) this.add(before, isNameless(before) ? followed : row)
    const isTold = !isQuote && (isNameless(title) || isOrder(title.text, this.about) || isTalk(title.text))
    const isOpen = isTold || isWhen(title.text)
    // "A sign for the kitchen: Wash your cup."
    const isFor =
      (phrase.text[title.to - phrase.from] === ':' &&
        (this.isNotice || (this.about.hasSides && /^\p{Ll}/u.test(title.text)))) ||
      (/^\p{Ll}/u.test(title.text) && named.test(phrase.text.slice(title.to - phrase.from)))
    this.add(title, isTold ? followed : row, isOpen ? undefined : isFor ? 'occasion' : claimOf(title.text, isQuote))
    this.wants = isOpen ? 'subject' : 'nothing'
    if (after) this.read(after)
  }

  private readLed({ before, to, head, body, rest }: Lead): void {
    if (before) this.readText(before)
    this.add(head, to === 'elsewhere' ? leftOut : followed)
    if (to === 'front' || to === 'back') this.place = { ...this.place, side: to === 'front' ? 0 : 1 }
    if (to === 'list') this.place = { ...this.place, isItem: true }
    const heard = instructionIn(body.text, this.about)
    if (to === 'item') {
      const { place } = this
      this.place = { ...place, isItem: true }
      this.add(body, heard ? { is: heard } : row)
      this.place = place
    } else if (to === 'front' || to === 'back' || to === 'told') this.read(body)
    else if (to === 'list') for (const item of itemsIn(body)) this.add(item, row)
    else if (to === 'look') this.add(body, heard ? { is: heard } : holdsFact(body.text) ? row : leftOut)
    else if (to === 'unwanted') this.add(body, followed)
    else if (to === 'elsewhere') this.add(body, leftOut)
    else this.add(body, row, to === 'text' ? undefined : to)
    // "With “Thank you” below"
    if (consistsOf(rest.text, places, fillers)) this.add(rest, followed)
    else this.read(rest)
  }

  /** "Ladies: cut 48 €, colour 55 €" is a list under its heading; after any other colon stands what belongs to the words before it. */
  private readPrices(phrase: Phrase, colon: number): void {
    const items = itemsIn(part(phrase, colon + 1))
    if (items.length > 1 && items.every(isPriced)) {
      this.place = { ...this.place, section: ++this.sections }
      this.add(part(phrase, 0, colon), heading)
      for (const item of items) this.add(item, row)
      this.place = { ...this.place, section: ++this.sections }
    } else this.add(phrase, instructionIn(phrase.text, this.about) === 'followed' ? followed : row)
  }

  private readText(phrase: Phrase): void {
    for (const piece of piecesIn(phrase, this.about, this.isLine)) {
      // "“Tested by doctors” on everything" says where it is to stand.
      const end = piece.heard ? 0 : (/^[“"„«][^”"“»]+[”"“»](?= )/u.exec(piece.text)?.[0].length ?? 0)
      const isPlaced = end > 0 && consistsOf(piece.text.slice(end), places, fillers)
      this.add(isPlaced ? part(piece, 0, end) : piece, piece.heard ? { is: piece.heard } : row)
      if (isPlaced) this.add(part(piece, end), followed)
    }
  }
}

/** In a letter neither its greeting nor its closing formula is for the page, nor who signs it. */
function formulasIn(lines: readonly Line[]): ReadonlySet<Line> {
  const isFormula = ({ text }: Line) => startOf(text, courtesies) > 0 && text.split(' ').length < 4
  const greeting = lines.find((line) => isFormula(line) && line.text.endsWith(','))
  const closing = greeting && lines.findLast((line) => line !== greeting && isFormula(line))
  const signer = closing && consistsOf(closing.text, courtesies) ? lines[lines.indexOf(closing) + 1] : undefined
  return new Set([greeting, closing, signer].filter((line) => line !== undefined))
}

/** Lower-case, though they begin a line: Lena van der Berg, "v = vegetarian". */
const small = /^(?:\p{Ll} =|(?:van|von|de|del|di|du|dos|da|ter|zur?) (?:(?:der|den|dem|la) )?\p{Lu})/u

/** As it is set: without the marks of a quotation or the brackets around it, and with a capital at the beginning. */
export function shown({ text }: Pick<Phrase, 'text'>): string {
  if (isContact(text)) return text
  const [, quoted, bracketed] = /^(?:[“"„«]([^”"“»]+)[”"“»]|\(([^()]+)\))$/.exec(text) ?? []
  const said = (quoted ?? bracketed ?? text).replace(/(?<=\p{L})'(?=\p{L})/gu, '’').replace(/\s+/g, ' ')
  return small.test(said) ? said : capitalized(said)
}
