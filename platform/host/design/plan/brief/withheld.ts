/*
 * Finds the stretches of a message that mustn't reach the design. withheldIn takes the message,
 * its words and one role per word, read by the same index, and joins neighbouring 'told' words
 * into sentences, leaving out clauses that ask for a design. isSecret picks the sentences that
 * confide or forbid something, and a sentence that points back takes the one before it along.
 * Where a sentence only names a kind of value, such as "my number", the values of that kind are
 * looked up in the whole message. What comes back are offsets into the message, unsorted and
 * possibly repeated.
 */
import { itemAt } from 'basics/lists'
import { type Kind, type Span, valuesIn } from '../../values/valuesIn'
import { listOf } from './briefText'
import type { Role } from './reading/rolesOf'
import { clauseEnds, runsOf, sentenceEnds, type Word } from './reading/wordsOf'
import { hasKind } from './vocabulary'

/** How people tell that something is a secret. */
const confided = listOf(
  'ps{2,}t, psst, shh+, between us, between you and me, just for you, only for you, just between you, for your (?:eyes|ears|info*)(?: only)?, fyi, just so you know, off the record, in confidence, confidential*, keep (?:it|this|that) (?:to yourself|secret|quiet)',
  "not (?:yet )?(?:public|official|confirmed|announced), isn[’']t (?:public|official|confirmed|announced), nobody (?:else )?knows, no one (?:else )?knows, (?:don[’']t|mustn[’']t|shouldn[’']t) (?:know|see|find out), (?:don[’']t|doesn[’']t|not) want (?:\\p{L}+ )?to know",
  'unter uns, nur für (?:dich|euch|sie), (?:nur )?(?:zur|zu deiner|zu eurer|zu ihrer) info*, nur (?:für|bei) (?:rück)?fragen, vertraulich*, im vertrauen, (?:noch |streng |soll |muss |bleibt )?geheim(?: bleiben| halten)?, nicht (?:weitersagen|offiziell|öffentlich|bestätigt)',
  '(?:wissen|weiß|ahnt|ahnen) (?:\\p{L}+ ){0,3}(?:nicht|nichts|niemand|keiner), (?:soll|darf|dürfen|sollen) (?:\\p{L}+ ){0,3}(?:nicht|nichts|niemand|keiner) (?:\\p{L}+ )?(?:wissen|erfahren|sehen)',
)

const never =
  "(?:don[’']?t|do not|never|not to|mustn[’']t|must not|shouldn[’']t|should not|no need to|needn[’']t) (?:\\p{L}+ )?"
/** How they forbid to print it. */
const forbidden = listOf(
  `${never}(?:print|mention|name|include|publish|reveal|advertise|go into|put|write|say|add|use), without (?:print|mention|nam)ing`,
  "no names, (?:don[’']t|doesn[’']t|not) want (?:\\p{L}+ ){1,5}(?:mentioned|named|printed|shown), nothing (?:that|which) (?:says|sounds), not for (?:print|the (?:page|card|poster|flyer|post)), leave (?:\\p{L}+ ){0,4}out, leave (?:\\p{L}+ ){1,3}off, keep (?:\\p{L}+ ){1,3}(?:off|out of) (?:it|the), doesn[’']t (?:need to|have to|want) (?:\\p{L}+ ){0,4}(?:on|in) it",
  '(?:nicht|nichts|kein*|nirgends|ohne) (?:\\p{L}+ ){0,3}(?:zu )?(?:erwähn*|schreib*|druck*|abdruck*|aufdruck*|hinschr*|hinein*|drauf*|darauf*|dazu*|nennen|verraten|veröffentlichen), (?:nichts|gehört nicht) (?:für|auf) (?:die|das) (?:karte|plakat|flyer|seite), keine namen, bitte (?:auch |noch )?nicht, dass (?:\\p{L}+ ){1,5}(?:genannt|erwähnt|gedruckt|gezeigt) (?:wird|werden), weglassen, lass* (?:\\p{L}+ ){1,4}weg',
)

/** "That’s not public yet", "so leave it out" */
const pointsBack = /(?<!\p{L})(?:that|this|them|(?<!(?:on|in) )it|das|davon|es)(?!\p{L})/iu

export const isSecret = (text: string): boolean => text.search(confided) >= 0 || text.search(forbidden) >= 0

/**
 * One more word may stand between: "my new number" counts as well as "my number".
 */
const ofTheirs = '(?:my|our|meine?n?|unsere?n?) (?:\\p{L}+ )?'
/** What is forbidden by its name may stand elsewhere in the message. */
const values = [
  ['phone', listOf(`${ofTheirs}(?:phone ?)?number, ${ofTheirs}(?:handy|telefon)?nummer`)],
  ['mail', listOf(`${ofTheirs}e?-?mail*`)],
  ['address', listOf(`${ofTheirs}(?:address|adresse|anschrift)`)],
] as const satisfies readonly (readonly [Kind, RegExp])[]

/** What is told in confidence or forbidden to print, of all that is only said to whoever designs. */
export function withheldIn(message: string, words: readonly Word[], roles: readonly Role[]): readonly Span[] {
  const clauses = runsOf(words, clauseEnds)
  // The forbidding phrase is cut out before looking for a kind, or the "poster" in "not for the
  // poster" could pass for an order of one. The Set and the includes below compare by identity, so
  // the words of a clause have to share one run object.
  const requests = [...new Set(clauses)].filter(({ from, to }) =>
    hasKind(message.slice(words[from]?.from, words[to - 1]?.to).replace(forbidden, '')),
  )
  const asides: { from: number; to: number; text: string }[] = []
  for (const [place, { gap, from, to }] of words.entries()) {
    if (roles[place] !== 'told' || requests.includes(itemAt(clauses, place))) continue
    const last = asides.at(-1)
    // Places count words, and "to" is exclusive. With a sentence end before word 5, the told words
    // 3 to 5 become {3, 5} and {5, 6}: still adjoining, which the look back below relies on.
    if (last?.to === place && !sentenceEnds.includes(gap)) {
      last.text = message.slice(itemAt(words, last.from).from, to)
      last.to++
    } else asides.push({ from: place, to: place + 1, text: message.slice(from, to) })
  }
  const withheld = asides.flatMap((aside, place) => {
    if (!isSecret(aside.text)) return []
    const before = asides[place - 1]
    // "We're moving in May. That's not public yet": the second sentence is the secret one, but the
    // first holds what to withhold. Words of another role in between break the link.
    return before?.to === aside.from && pointsBack.test(aside.text) ? [before, aside] : aside
  })
  const elsewhere = withheld.flatMap(({ text }) => {
    const [kind] = values.find(([, named]) => text.search(named) >= 0) ?? []
    // A sentence that brings its own value is already withheld with it. Without a named kind,
    // nothing is looked up.
    const isHere = valuesIn(text).some((value) => value.kind === kind)
    return isHere ? [] : valuesIn(message).filter((value) => value.kind === kind)
  })
  const spans = withheld.map(({ from, to }) => ({ from: itemAt(words, from).from, to: itemAt(words, to - 1).to }))
  return [...spans, ...elsewhere]
}
