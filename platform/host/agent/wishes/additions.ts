/*
 * Turns the parts of a message that add a line of text, or change a price or percentage, into
 * wishes that alter the plan's facts. Each reader matches its patterns against `asked`, where
 * quotations are blanked out. Because `text` has the same length, offsets found in one can cut the
 * wording from the other. Where the message leaves out the words themselves, the wish carries no
 * change, just a question back to the person.
 */
import { anyOf } from '../../design/plan/brief/briefText'
import { isOffer } from '../../design/plan/brief/offersIn'
import { addingFact } from './saying'
import { clausesOf, closed, type Reader, type Wish } from './Wish'

/** What is added without quotation marks, and what an offer costs from now on. */

const adding =
  /^(?:(?:please|bitte|also|and|und) )*(?:add|include|füge|ergänze|schreibe?) (.{3,60}?)(?: (?:to it|hinzu|dazu|too|please|bitte))*$/iu
/** "A line saying …" */
const introduction =
  /^(?:an? |eine?n? )?(?:line|text|note|sentence|zeile|satz|hinweis) (?:saying|that says|reading|with|mit) /iu
/** What is added by those who know about it, and what can't be. */
const otherThings = anyOf(
  'pages?|slides?|cards?|screens?|screenshots?|scenes?|pictures?|images?|photos?|logos?|music|sounds?|voice|icons?|emojis?|stickers?|shapes?|arrows?|qr|shadows?|borders?|frames?|colou?rs?|seiten?|folien?|karten?|bild(?:er)?|fotos?|musik|stimme|farben?|more|some|something|mehr|etwas',
)
/** "Add our address": it has to be told. */
const untold = anyOf('^(?:an?|eine?n?) .+$|^(?:my|our|the|unsere?n?|meine?n?|die|das|den) \\p{L}+(?: \\p{L}+)?$')

const plainWords: Reader = ({ text, asked }) =>
  clausesOf(asked).flatMap(({ from, text: clause }): Wish[] => {
    const found = adding
      .exec(clause)?.[1]
      .replace(introduction, '')
      .replace(/^(?:[-–—] ?|that |dass )/i, '')
    // Without this, "add two pages" would put the line "Two pages" into the design.
    if (!found || clause.includes(closed) || otherThings.test(found)) return []
    const at = from + clause.indexOf(found)
    const to = from + clause.length
    // "The address: Am Wehr 4, Weimar"
    const after = /^(?:\p{L}+ ){1,3}?\p{L}+: ?(.+)$/iu.exec(found)?.[1]
    if (after) {
      const start = asked.indexOf(after, from)
      // Clauses break at commas, so this reads on in the whole message: "Am Wehr 4" becomes "Am
      // Wehr 4, Weimar". It stops at the end of the sentence or after 80 characters.
      const end = start + /^[^.;!?\n█]{1,80}/.exec(asked.slice(start))![0].length
      return [addingFact(text.slice(start, end), from, end)]
    }
    if (!untold.test(found)) {
      const said = text.slice(at, at + found.length)
      return [addingFact(said.charAt(0).toUpperCase() + said.slice(1), from, to)]
    }
    // "Add my name, Jonas"
    const [, next] = /^,? ?:? ?(\p{Lu}[^,.;!?\n█]{1,50})/u.exec(asked.slice(to)) ?? []
    // The capital letter decides: "Add my name, Jonas" gives "Jonas", while "Add my name, please"
    // leads to the question below.
    if (next) {
      const start = asked.indexOf(next, to)
      return [addingFact(text.slice(start, start + next.length), from, start + next.length)]
    }
    const asking = {
      en: 'Gladly. Tell me what it is, and I put it in.',
      de: 'Gern. Sag mir, wie es heißt, und ich setze es ein.',
    }
    return [{ from, to, done: asking, failed: asking }]
  })

/**
 * Anchored at both ends, so "change the headline to Summer" doesn't match: there the new words are
 * given.
 */
const changing =
  /^(?:(?:please|bitte|can you|could you|kannst du) )*(?:change|edit|update|ändere|ändern?) (?:the |my |our |die |das |den )?(?:headline|title|texts?|words|date|time|place|price|überschrift|titel|texte?|datum|uhrzeit|ort|preis)(?: please| bitte| ändern)?$/iu

/** "Change the headline" */
const untoldWords: Reader = ({ asked }) =>
  clausesOf(asked).flatMap(({ from, text }): Wish[] => {
    const asking = { en: 'Gladly. What is it to say?', de: 'Gern. Was soll dort stehen?' }
    return changing.test(text.trim()) ? [{ from, to: from + text.length, done: asking, failed: asking }] : []
  })

/** "Make the sale 30 %" */
const percentages: Reader = ({ asked, plan }) => {
  // The lookbehind keeps "100 %" and "12.5 %" from being read as "00 %" or "5 %".
  const match = /(?<![\d.,])(\d{1,2}) ?%/.exec(asked)
  const old = plan.texts.facts.find((fact) => /\d\s?%/.test(fact))
  if (!match || !old) return []
  return [replacingFact(old, old.replace(/\d{1,2}(?=\s?%)/, match[1]), match.index, match.index + match[0].length)]
}

const newPrice =
  /(\p{L}[\p{L} ]{1,30}?) (?:is|are|costs?|kostet|kosten|ist|sind)(?: now| jetzt)? ((?:[€$£] ?)?\d{1,4}(?:[.,]\d{2})?(?: ?[€$£])?)(?!\d)/iu

/** "Make the toastie 6.50" */
const pricedAnew =
  /(?<!\p{L})(?:make|set|change|put|mach\p{L}*|setz\p{L}*) (\p{L}[\p{L} ]{1,30}?)(?: (?:to|at|auf))? ((?:[€$£] ?)?\d{1,4}(?:[.,]\d{2})?(?: ?[€$£])?)(?!\d| ?\p{L})/iu
/** "Cappuccino is missing, 3.40" */
const missing =
  /(?:^|[.,;] ?)(?:the |der |die |das )?(\p{L}[\p{L} ]{1,30}?) (?:is|are|’s|'s)? ?(?:missing|fehlt|fehlen)(?: noch)?[,:;]? ?((?:[€$£] ?)?\d{1,4}(?:[.,]\d{2})?(?: ?[€$£])?)(?!\d)/iu

const missingOffers: Reader = ({ asked, text, plan }) => {
  const match = plan.texts.facts.some(isOffer) ? missing.exec(asked) : null
  if (!match) return []
  // The match may begin with punctuation or an article, so the name's own place is looked up: in
  // "The cappuccino is missing, 3.40" it is 4, and the offer reads "Cappuccino 3.40".
  const at = match.index + match[0].indexOf(match[1])
  const name = text.slice(at, at + match[1].length)
  const offer = `${name.charAt(0).toUpperCase()}${name.slice(1)} ${match[2]}`
  return [addingFact(offer, match.index, match.index + match[0].length)]
}

/** "Espresso is 2.80 now" */
const prices: Reader = ({ asked, plan }) => {
  const match = newPrice.exec(asked) ?? pricedAnew.exec(asked)
  const name = match?.[1].replace(/^(?:the|der|die|das|ein) /i, '').toLowerCase()
  // Facts may hold non-breaking blanks, which would never equal the typed ones. The first offer
  // containing the name is taken.
  const old = plan.texts.facts.find(
    (fact) => isOffer(fact) && name && fact.replaceAll('\u00a0', ' ').toLowerCase().includes(name),
  )
  if (!match || !old) return []
  // Just the number is swapped, so "Toastie 5.90 €" and "6.50" give "Toastie 6.50 €".
  const next = old.replace(/\d{1,4}(?:[.,]\d{2})?/, /\d{1,4}(?:[.,]\d{2})?/.exec(match[2])![0])
  return [replacingFact(old, next, match.index, match.index + match[0].length)]
}

const replacingFact = (old: string, next: string, from: number, to: number): Wish => ({
  from,
  to,
  // The fact is found by its exact text when the plan is changed: identical facts change together,
  // and if none matches, the facts stay as they were.
  plan: (plan) => ({
    ...plan,
    texts: { ...plan.texts, facts: plan.texts.facts.map((fact) => (fact === old ? next : fact)) },
  }),
  done: { en: `It says ${next} now.`, de: `Jetzt steht dort: ${next}.` },
  failed: { en: `It says ${next} already.`, de: `${next} steht dort schon.` },
})

/**
 * The first three give at most one wish per message, the last two up to one per clause.
 */
export const additionReaders: readonly Reader[] = [missingOffers, prices, percentages, plainWords, untoldWords]
