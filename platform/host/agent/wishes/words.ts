/*
 * Reads a request for the words a design should show, and answers with wishes that each cover a
 * stretch of it. A reader gets the request as `asked` and, where its spelling matters, as `text`;
 * positions found in the first are used to cut the second, so the two must stay aligned character
 * by character. Quotations are sorted by the words around them, while the other readers look for
 * set phrases, dates, prices and names. Wishes about facts carry a function from plan to plan, and
 * these meet in `withFacts`, which keeps the facts in order and the points in step with them.
 */
import { factsLine } from '../../design/compositions/Page'
import { saidWhole } from '../../design/plan/brief/besideIn'
import { anyOf } from '../../design/plan/brief/briefText'
import { type Fact, factKinds, factsIn, isOpening, shownFact } from '../../design/plan/brief/factsIn'
import { isRow } from '../../design/plan/brief/isList'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { colorsWished } from '../../design/plan/look/palettes'
import { isUnnamed } from '../../design/plan/texts/copy'
import { textsFrom } from '../../design/plan/texts/textsFrom'
import { partsIn } from './parts'
import { addingFact, headline, onPage, removingText, replacing, saying, wordsPattern } from './saying'
import { emphasised } from './sizes'
import { clauseAround, clausesOf, closed, placeNamed, type Reader, type Wish } from './Wish'

/** Wishes about what the design says. */

interface Quote {
  /**
   * Trimmed, while `from` and `to` take in the quotation marks: “ Jazz ” at position 4 gives
   * "Jazz" with 4 and 12.
   */
  readonly said: string
  readonly from: number
  readonly to: number
}

/**
 * Opening and closing marks needn't belong to the same style, as “ opens in English and closes in
 * German. Blank quotations are dropped, so they can't become an empty headline.
 */
const quotesIn = (text: string): readonly Quote[] =>
  [...text.matchAll(/[“"„«]([^”"“»]{1,300})[”"“»]/g)].flatMap(({ 0: whole, 1: said = '', index }) =>
    said.trim() ? [{ said: said.trim(), from: index, to: index + whole.length }] : [],
  )

/**
 * Tested against everything between two quotations. The anchors matter: with any further word
 * between them, the two are separate wishes and not a change from the first to the second.
 */
const takesPlace = /^,? ?(?:to|with|by|into|as|→|->|=>|durch|in|zu|gegen|mit|auf) ?$/i
/**
 * The same test for the reverse order, where the new words come first: “by donation” instead of
 * “free”.
 */
const takesPlaceBefore = /^,? ?(?:instead of|rather than|statt|anstatt|anstelle von) ?$/i
/** "Instead of “free” “by donation”" */
const insteadOf = /(?<!\p{L})(?:instead of|statt|anstatt|anstelle von) ?$/iu
/** What comes before something that is to go. */
export const removing =
  /(?<!\p{L})(?:remove|delete|drop|without|no(?![,.!])|take (?:out|away)|get rid of|entfern\w*|lösch\w*|ohne|keine?[nr]?|streich\w*)(?!\p{L})[^.!?]{0,60}$/iu
/**
 * The verb may stand up to 60 characters before the quotation, but not across the end of a
 * sentence: in "Add a date. Call it “Jazz”", the "add" doesn't count.
 */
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

/**
 * Pairs a quotation with the one after it when the words between or before them tell of a change,
 * and otherwise judges it alone. “free” to “by donation” becomes one replacement that covers both
 * quotations.
 */
const quotedWords: Reader = ({ text, asked }) => {
  const wishes: Wish[] = []
  const quotes = quotesIn(text)
  for (let index = 0; index < quotes.length; index++) {
    const quote = quotes[index]
    const next = quotes[index + 1]
    // Starts where the previous quotation ends, so that what was said before that one isn't
    // counted again for this one.
    const before = asked.slice(quotes[index - 1]?.to ?? 0, quote.from)
    const between = next && asked.slice(quote.to, next.from)
    // Here the connecting word stands before the first quotation, so nothing but a single space
    // may lie between the two.
    const isInstead = between === ' ' && insteadOf.test(before)
    const isChange = between !== undefined && (takesPlace.test(between) || takesPlaceBefore.test(between) || isInstead)
    if (next && isChange) {
      // Old comes first with "to" and its like, and after a leading "instead of". With "instead
      // of" between the two, the new words come first.
      const [old, wanted] = takesPlace.test(between) || isInstead ? [quote, next] : [next, quote]
      wishes.push(replacing(old.said, wanted.said, quote.from, next.to))
      // The second quotation is used up by this change; without the extra step it would be read
      // again as a wish of its own.
      index++
    } else
      wishes.push(
        emphasised(quote.said, quote.from, quote.to, asked.slice(quote.to)) ??
          quotedWish(quote, before, clauseAround(asked, quote.from).text),
      )
  }
  return wishes
}

/**
 * The order of the tests decides: removal, then a numbered page, then the field named before the
 * quotation, then an added fact. What none of them claims becomes the headline.
 */
function quotedWish({ said, from, to }: Quote, before: string, clause: string): Wish {
  // Comes first because "remove the subtitle “Open air”" names a field, too, and would otherwise
  // set the words that are to go.
  if (removing.test(before)) return removingText(said, from, to)
  const place = placeNamed(clause) ?? placeNamed(clause, '(?:ones?|eine)')
  // Place 0 isn't handled as a page: such a quotation goes on to the tests below.
  if (place !== undefined && place !== 0)
    return onPage(place, adding.test(before) ? { text: said } : { title: said }, from, to)
  const target = targets.find(([words]) => words.test(before))?.[1]
  if (target) return saying(target, said, from, to)
  // "Add “Free entry”" gives a fact, but "add the headline “Free entry”" still sets the headline.
  return adding.test(before) && !aboutHeadline.test(before) ? addingFact(said, from, to) : headline(said, from, to)
}

/** "Gnocchi instead of lasagne" */
function saidInstead(asked: string): readonly string[] | undefined {
  const [whole, wanted, old] =
    /(?<!\p{L})([\p{L}’'-]{3,30}) (?:instead of|statt|anstatt) (?:the |der |die |das )?([\p{L}’'-]{3,30})(?!\p{L})/iu.exec(
      asked,
    ) ?? []
  // Spoken as new then old, returned as old then new, so the result can be unpacked like a match
  // of the pattern in `plainReplacing`.
  return whole ? [whole, old, wanted] : undefined
}

/** "Change summer to winter", where the design speaks of summer. */
const plainReplacing: Reader = ({ asked, plan: { texts } }) => {
  // Takes single words only, and the new one must end the phrase: "change summer to winter" fits,
  // "change summer to winter colours" doesn't.
  const pattern =
    /(?<!\p{L})(?:change|replace|swap|ändere|ersetze) (?:the word |das wort )?([\p{L}\d’'-]{3,30}) (?:to|with|by|into|in|zu|durch|mit) ([\p{L}\d’'-]{2,30})(?= ?(?:[.,;!?\n]|please|bitte|$))/iu
  const [whole, old, wanted] = pattern.exec(asked) ?? saidInstead(asked) ?? []
  const said = [texts.headline, texts.detail, texts.kicker, ...texts.facts, ...texts.points.map(({ title }) => title)]
  // The first text that contains the old word supplies its spelling, which can differ from the one
  // typed in the request.
  const found = old ? said.flatMap((words) => anyOf(old).exec(words) ?? [])[0] : undefined
  // Colours and parts of the design are left alone, as they aren't about words. An outright
  // "change X to Y" yields a wish even if X isn't found, whereas the looser "Y instead of X" needs
  // X to be in the design.
  if (!whole || colorsWished(whole) || partsIn(old).length > 0 || (!found && !pattern.test(asked))) return []
  const known = found ?? old
  // One capital in the old word is enough: where the design has "Summer", a typed "winter" goes in
  // as "Winter".
  const isCapital = known !== known.toLowerCase()
  const from = asked.indexOf(whole)
  return [
    replacing(known, isCapital ? wanted.charAt(0).toUpperCase() + wanted.slice(1) : wanted, from, from + whole.length),
  ]
}

/** "Change the headline to Summer Sale" */
const plainHeadline: Reader = ({ text, asked }) => {
  const pattern =
    /(?<!\p{L})(?:headline|heading|title|name|überschrift|titel|titre|título|titolo)(?: text)?(?: should (?:say|read|be)| says?| reads?| to(?: say| read)?| is| lautet| heißt| sollte? (?:heißen|lauten)| zu| in| auf| ?:) ([^.!?;\n█]{2,160})/iu
  // "Make the headline shorter: Jazz"
  const told = /(?<!\p{L})(?:headline|title|überschrift|titel)(?: \p{L}+){1,5}: ([^.!?;\n█]{1,160})/iu.exec(asked)
  // "Call it Ebb", "rename the app to Ebb"
  const renamed =
    /(?<!\p{L})(?:(?:(?:re)?name|call|nenne?|tauf\p{L}*) (?:it|this|es|(?:the|our|die|das|den) \p{L}+)(?: to| in)?|(?:it[’']?s|it is) called|es heißt) ([^.!?;,\n█]{2,60})/iu.exec(
      asked,
    )
  // The form with a colon goes first because it is narrower: in "change the headline to something
  // shorter: Jazz" it gives "Jazz", where the general pattern would take "something shorter:
  // Jazz".
  const match = told ?? pattern.exec(asked) ?? renamed
  if (!match) return []
  const [whole, rest] = match
  // In all three patterns the wanted words are the last group and end the match, so their start
  // can be counted back from its end.
  const from = match.index + whole.length - rest.length
  // Cuts off a second request: "Jazz and make it bigger" ends at 4 and leaves "Jazz", while "Salt
  // and Pepper" stays whole.
  const end = rest.search(
    /,? (?:and|but|und|aber) (?:make|use|change|add|put|remove|give|take|draw|another|an? |the |mach|nimm|nutze|ändere|ein)/i,
  )
  const said = text.slice(from, from + (end < 0 ? rest.length : end)).trim()
  // "Title to the left" or a colour fits the pattern as well, but speaks of the look, so no
  // headline comes of it.
  const isLook =
    colorsWished(said) ||
    anyOf('bigger|larger|smaller|bold|the (?:left|right|top|bottom)|größer|kleiner|too').test(said)
  return said && !isLook
    ? [headline(said.charAt(0).toUpperCase() + said.slice(1), match.index, from + said.length)]
    : []
}

/** "Date and time" keeps the place of what the person hasn't said yet. */
const kindOf = (fact: string): Fact['kind'] =>
  factsIn(fact.replaceAll('\u00a0', ' '))[0]?.kind ?? factNames.find(([, words]) => words.test(fact))?.[0] ?? 'place'

/** "Add the opening hours: Mon–Sat 7 to 18" */
const openHours: Reader = ({ text, asked, plan }) => {
  // The words "open" and "hours" are common, so the match is only a candidate; `isOpening` decides
  // below whether opening hours were really given.
  const match =
    /(?<!\p{L})(?:hours|open|öffnungszeiten|geöffnet)(?!\p{L})(?: are| is| sind|:)? ?([^.;!?\n█]{5,60})/iu.exec(asked)
  if (!match) return []
  const to = match.index + match[0].length
  const said = text.slice(to - match[1].length, to).trim()
  if (!isOpening(said)) return []
  // One day alone doesn't say what its hours are.
  const line = plan.texts.facts.some(isOpening) || said.includes(',') ? said : `open ${said}`
  // Added next to the dates already there, not in their place. The wish starts at its clause, so
  // it covers the words that lead up to the hours.
  return [addingFact(shownFact({ kind: 'date', text: line, from: 0, to }), clauseAround(asked, match.index).from, to)]
}

/** Places are named in passing, too; these are meant for the page. */
const aboutPlace = anyOf(
  'place|venue|location|where|held|takes? place|moved?|it’?s (?:now )?(?:at|in)|now (?:at|in)|ort|findet|statt|verlegt|jetzt (?:im|in|bei)',
)

/** "It’s 30 € now": what the old price was for, the new one is, too. */
function priceLike(fact: string, former: readonly string[]): string {
  const amount = /(?:[€$£]\s?)?\d[\d.,]*(?:\s?(?:[€$£]|euros?|eur))?/iu
  // Needs exactly one former price and a new one that is nothing but an amount: "Tickets 25 €" and
  // "30 €" make "Tickets 30 €". Otherwise the new fact stands as it was said.
  return former.length === 1 && amount.exec(fact)?.[0] === fact ? former[0].replace(amount, fact) : fact
}

/** "Please reply by 20 June": a day in it is not that of the event. */
const wholeSentences: Reader = ({ asked, text }) => {
  const match = saidWhole.exec(asked)
  // A stretch that holds the `closed` mark is passed over, as in `newFacts`.
  if (!match || match[0].includes(closed)) return []
  const said = text.slice(match.index, match.index + match[0].length)
  return [addingFact(said.charAt(0).toUpperCase() + said.slice(1), match.index, match.index + match[0].length)]
}

/** "Thursday, not Wednesday": what was every week still is. */
const dayLike = (fact: string, former: readonly string[]): string =>
  former.length === 1 && /^\p{L}+$/u.test(fact) ? `${/^(?:every|jeden)\s/i.exec(former[0])?.[0] ?? ''}${fact}` : fact

/** Named once more, a date or a price takes the place of the one before. */
const newFacts: Reader = ({ asked, plan: now }) => {
  // Looks at the words right before the fact: in "Thursday, not Wednesday" the second day is
  // dropped and can't end up on the page.
  const isDenied = ({ from }: Fact) =>
    /(?<!\p{L})(?:not|nicht|instead of|statt|kein) (?:on |am )?$/iu.test(asked.slice(0, from))
  // "On Wednesday there’s gnocchi": that day has a line of its own.
  const hasRow = ({ text }: Fact) =>
    now.texts.facts.some((fact) => isRow(fact) && fact.toLowerCase().includes(text.toLowerCase()))
  const found = factsIn(asked).filter((fact) => !fact.text.includes(closed) && !isDenied(fact) && !hasRow(fact))
  const hasDate = found.some(({ kind }) => kind === 'date' || kind === 'time')
  // A place counts if a date or time is named as well, or if its own clause speaks of a venue or a
  // move.
  const facts = found.filter(
    ({ kind, from }) => kind !== 'place' || hasDate || aboutPlace.test(clauseAround(asked, from).text),
  )
  // Facts of one kind share a wish. With one wish per fact, a second date would replace the first
  // instead of joining it.
  return factKinds.flatMap((kind): Wish[] => {
    const named = facts.filter((fact) => fact.kind === kind)
    if (named.length === 0) return []
    const [first] = named
    const isAdded = adding.test(asked.slice(clauseAround(asked, first.from).from, first.from))
    // With "Every Wednesday" as the only former date, a fact shown as "Thursday" becomes "Every
    // Thursday".
    const shown = named
      .map(shownFact)
      .map((fact) => (kind === 'price' ? priceLike(fact, factsOfKind(now, kind)) : fact))
      .map((fact) => (kind === 'date' ? dayLike(fact, factsOfKind(now, kind)) : fact))
    const list = shown.join(', ')
    return [
      {
        from: first.from,
        to: named.at(-1)!.to,
        // Former facts are looked up again in the plan handed in, so a change made to it since the
        // reading isn't lost; the new ones are fixed already.
        plan: (plan) => withFacts(plan, kind, isAdded ? [...factsOfKind(plan, kind), ...shown] : shown),
        done: { en: `It says ${list} now.`, de: `Jetzt steht dort ${list}.` },
        failed: { en: `This design has no place for ${list}.`, de: `Für ${list} hat dieses Design keinen Platz.` },
      },
    ]
  })
}

/** What is on offer has prices of its own, and a day its hours. */
const factsOfKind = ({ texts }: DesignPlan, kind: Fact['kind']): readonly string[] =>
  texts.facts.filter((fact) => !isRow(fact) && !saidWhole.test(fact) && kindOf(fact) === kind)

/**
 * Puts `shown` in the place of the former facts of this kind; an empty list takes the kind away.
 */
function withFacts(plan: DesignPlan, kind: Fact['kind'], shown: readonly string[]): DesignPlan {
  const { facts, points } = plan.texts
  // Whole sentences rank behind all kinds, so they stay at the end even if a date or a price
  // occurs in them.
  const order = (fact: string) => (saidWhole.test(fact) ? factKinds.length : factKinds.indexOf(kindOf(fact)))
  const former = factsOfKind(plan, kind)
  const others = facts.filter((fact) => !former.includes(fact))
  // For a kind at index 2, facts ranked 0 to 2 stay in front and the rest follow. Equal rank
  // occurs with rows, which `factsOfKind` leaves out and which therefore survive.
  const before = others.filter((fact) => order(fact) <= factKinds.indexOf(kind))
  const after = others.filter((fact) => !before.includes(fact))
  // Points can repeat the facts as one line, so that line is exchanged there, too. Without former
  // facts there is nothing to look for, and the points stay as they are.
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

/**
 * Serves both removal by name and `kindOf`, where the first match wins: a line "Date and time" in
 * which no fact is found counts as a date.
 */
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
    // One verb can reach several kinds: "remove the date and the price" gives two wishes.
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

/** "For the chess club": said later of a design that had no name to begin with. */
const subjectGiven: Reader = ({ asked, plan }) => {
  // For a design that has a name the list is empty, so nothing below can find a subject.
  const clauses = isUnnamed(plan.texts) ? clausesOf(asked) : []
  const told = /(?<!\p{L})(?:the|our|my|unsere?|das|die|der) \p{L}+ (?:is|ist|heißt) (\p{Lu}[^.,;!?\n█]{1,50})/u.exec(
    asked,
  )
  if (told && isUnnamed(plan.texts)) return [headline(told[1].trim(), told.index, told.index + told[0].length)]
  const place = clauses.findIndex(({ text }) => /^(?:it(?:’s| is|'s) )?(?:for|about|für|über) /i.test(text))
  if (place < 0) return []
  const { from, text } = clauses[place]
  const texts = textsFrom(text, 0)
  // The clause may yield no name either, and then the design stays unnamed.
  if (isUnnamed(texts)) return []
  const named = headline(texts.headline, from, from + text.length)
  const next = clauses[place + 1]
  // "Lumo, a desk lamp for small rooms"
  if (!next || !/^(?:an?|the|eine?|der|die|das) /i.test(next.text)) return [named]
  // Only the clause right after the name can become the detail, and only if it begins with an
  // article: "a desk lamp" is set as "A desk lamp".
  const line = next.text.charAt(0).toUpperCase() + next.text.slice(1)
  return [named, saying('detail', line, next.from, next.from + next.text.length)]
}

/** "It’s for a flower shop called Petal & Stem": said of a design that has its headline. */
const nameGiven: Reader = ({ text, asked, plan }) => {
  const match =
    /(?<!\p{L})(?:called|named|namens|(?:the|our|my|unsere?|der|die|das) \p{L}+ (?:is|ist)) (\p{Lu}[^.,;!?\n█]{1,50})/u.exec(
      asked,
    )
  // The reverse of the condition in `subjectGiven`, so the two never answer for the same plan. The
  // headline stays, and the name goes into the line above it.
  if (!match || isUnnamed(plan.texts)) return []
  const { from } = clauseAround(asked, match.index)
  const to = match.index + match[0].length
  return [saying('kicker', text.slice(to - match[1].length, to).trim(), from, to)]
}

/**
 * `plainReplacing` and `plainHeadline` can both react to a "change … to …", so a new phrase in one
 * should be tried against the other.
 */
export const wordReaders: readonly Reader[] = [
  quotedWords,
  plainReplacing,
  openHours,
  wholeSentences,
  newFacts,
  goneFacts,
  plainHeadline,
  nameGiven,
  subjectGiven,
]
