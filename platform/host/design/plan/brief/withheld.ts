import { type Kind, valuesIn } from '../../values/valuesIn'
import { listOf } from './briefText'
import type { Phrase } from './reading/wordsOf'
import { betweenClauses, runsOf, type Word } from './reading/wordsOf'
import { hasKind } from './vocabulary'

/** What the person tells in confidence. */
const confided = listOf(
  'ps{2,}t, psst, shh+, between us, between you and me, just for you, only for you, just between you, for your (?:eyes|ears|info*)(?: only)?, fyi, just so you know, off the record, in confidence, confidential*, keep (?:it|this|that) (?:to yourself|secret|quiet)',
  "not (?:yet )?(?:public|official|confirmed|announced), isn[’']t (?:public|official|confirmed|announced), nobody (?:else )?knows, no one (?:else )?knows, (?:don[’']t|mustn[’']t|shouldn[’']t) (?:know|see|find out), (?:don[’']t|doesn[’']t|not) want (?:\\p{L}+ )?to know",
  'unter uns, nur für (?:dich|euch|sie), (?:nur )?(?:zur|zu deiner|zu eurer|zu ihrer) info*, nur (?:für|bei) (?:rück)?fragen, vertraulich*, im vertrauen, (?:noch |streng |soll |muss |bleibt )?geheim(?: bleiben| halten)?, nicht (?:weitersagen|offiziell|öffentlich|bestätigt)',
  '(?:wissen|weiß|ahnt|ahnen) (?:\\p{L}+ ){0,3}(?:nicht|nichts|niemand|keiner), (?:soll|darf|dürfen|sollen) (?:\\p{L}+ ){0,3}(?:nicht|nichts|niemand|keiner) (?:\\p{L}+ )?(?:wissen|erfahren|sehen)',
)

const never =
  "(?:don[’']t|do not|never|not to|mustn[’']t|must not|shouldn[’']t|should not|no need to|needn[’']t) (?:\\p{L}+ )?"
/** What the person forbids to print. */
const forbidden = listOf(
  `${never}(?:print|mention|name|include|publish|reveal|advertise|go into), ${never}(?:put|write|say|add|use) (?:my|our|his|her|their|that|this|it|anything|in|the word), ${never}say \\p{L}+, without (?:print|mention|nam)ing`,
  "no names, (?:don[’']t|doesn[’']t|not) want (?:\\p{L}+ ){1,5}(?:mentioned|named|printed|shown), nothing (?:that|which) (?:says|sounds), not for (?:print|the (?:page|card|poster|flyer|post)), leave (?:\\p{L}+ ){0,4}out, leave (?:\\p{L}+ ){1,3}off, keep (?:\\p{L}+ ){1,3}(?:off|out of) (?:it|the), doesn[’']t (?:need to|have to|want) (?:\\p{L}+ ){0,4}(?:on|in) it",
  '(?:nicht|nichts|kein*|nirgends|ohne) (?:\\p{L}+ ){0,3}(?:zu )?(?:erwähn*|druck*|abdruck*|aufdruck*|hinschr*|hinein*|drauf*|darauf*|dazu*|nennen|verraten|veröffentlichen), (?:nichts|gehört nicht) (?:für|auf) (?:die|das) (?:karte|plakat|flyer|seite), keine namen, dass (?:\\p{L}+ ){1,5}(?:genannt|erwähnt|gedruckt|gezeigt) (?:wird|werden), weglassen, lass* (?:\\p{L}+ ){1,4}weg',
)

/** Of what was said just before: "that's not public yet", "das wissen sie noch nicht". */
const follows = /^(?:but |aber |and |und )?(?:[Tt]hat|[Tt]his|[Ii]t|which|[Dd]as|[Ee]s|[Dd]ies|davon)(?!\p{L}| \p{Lu})/u
/** "So leave it out", "but she doesn't want her name on it" */
const pointsBack =
  /^(?:but |and |so |aber |und )?(?:he|she|they|er|sie|the last (?:one|bit|part|point)|(?:das|der|die) letzte) |(?<!\p{L})(?:her|his|their|ihren?|seinen?) (?:\p{L}*name|number|address|\p{L}*nummer|adresse)|(?<!\p{L})(?:the number|die zahl)(?!\p{L})|(?:find out|know|erfahren|wissen)$|(?<!(?<!\p{L})(?:on|in) )(?:it|that|this|them)(?: (?:out|off|yet|please|though|quiet|secret|to yourself))*$/iu
const joint = /(?<=[\s,])(?:but|and|so|aber|und|also) /giu
const dependent = /^(?:dass|that|because|since|weil|da|ob|whether|which)(?!\p{L})/iu

const ofTheirs = '(?:my|our|meine?n?|unsere?n?) (?:\\p{L}+ )?'
/** What is forbidden by its name may stand elsewhere in the message. */
const values = [
  ['phone', listOf(`${ofTheirs}(?:phone ?)?number, ${ofTheirs}(?:handy|telefon)?nummer`)],
  ['mail', listOf(`${ofTheirs}e?-?mail*`)],
  ['address', listOf(`${ofTheirs}(?:address|adresse|anschrift)`)],
] as const satisfies readonly (readonly [Kind, RegExp])[]

/** "Please don't say horsebox" */
const aWord =
  /(?:(?:don[’']t|do not|never) (?:say|write|mention|use)|nicht) (?:the word |das wort )?[“"„]?(\p{L}{4,})[”"“]?(?: (?:schreiben|sagen|nennen|erwähnen))?$/iu

const surnames = listOf('surnames?, last names?, family names?, nachnamen?')
/** "I'm Ada Obi" */
const surname = /(?<=(?:name(?:[’']s| is| ist)|i[’']m|i am|heißt?|heisst|bin) \p{Lu}\p{L}+ )\p{Lu}[\p{L}-]+/giu

/** What of a message must not reach a page: parts that are told in confidence, and whatever the person forbids to print. */
export function withheldIn(message: string, words: readonly Word[]): readonly Phrase[] {
  const clauses = [...new Set(runsOf(words, betweenClauses))].map(({ from, to }) => {
    const [first, last] = [words[from], words[to - 1]] as [Word, Word]
    return {
      from: first.from,
      to: last.to,
      text: message.slice(first.from, last.to),
      gap: first.gap,
      isQuoted: first.isQuoted,
    }
  })
  const phrases = clauses.flatMap((clause, place) => {
    const { text } = clause
    const [sign] = [confided, forbidden].flatMap((signs) => [...text.matchAll(signs)])
    // "Sign: don't mention the war" is what it says.
    if (!sign || clause.isQuoted || clause.gap === 'colon') return []
    // "I'd take offers but between us …"
    const last = [...text.slice(0, sign.index).matchAll(joint)].at(-1)?.index ?? 0
    // "My number is 555 0199, so leave it out", but "my number 555 0199 so please leave out"
    const isBare = text.length - last < sign[0].length + 14 && !pointsBack.test(text.slice(last))
    const part = follows.test(text) || isBare ? 0 : last
    const own = text.slice(part)
    if (part > 0 && pointsBack.test(own)) return [clause]
    let first = place
    const said = clauses[place - 1]
    // "The party is on 5 May. She doesn't know": who comes hasn't to be told when.
    const isEvent =
      !follows.test(own) && clause.gap !== 'item' && valuesIn(said?.text ?? '').some(({ kind }) => kind === 'date')
    const isOnlySign = sign[0].length + 12 > own.length
    // "Our lease runs out in August, for your ears only"
    const isEnd = isOnlySign && clause.gap === 'item' && clauses[place + 1]?.gap !== 'item'
    if ((follows.test(own) || pointsBack.test(own) || isEnd) && !hasKind(said?.text ?? '') && !isEvent)
      do first--
      while (clauses[first]?.gap === 'item' && follows.test(clauses[first]?.text ?? ''))
    let end = place
    for (let next = clauses[place + 1]; next && /^(?:item|colon|mark)$/.test(next.gap); next = clauses[end + 1]) {
      // "Don't mention the singer, Mara Voss"
      const isNamed = /^\p{Lu}/u.test(next.text)
      if (end === place && next.gap !== 'colon' && !isOnlySign && !isNamed && !dependent.test(next.text)) break
      end++
    }
    const from = first === place ? clause.from + part : (clauses[first] ?? clause).from
    return [{ from, to: (clauses[end] ?? clause).to }]
  })
  const elsewhere = phrases.flatMap((phrase) => {
    const said = message.slice(phrase.from, phrase.to)
    const [kind] = values.find(([, named]) => said.search(named) >= 0) ?? []
    const isHere = valuesIn(said).some((value) => value.kind === kind)
    const [, word] = aWord.exec(said) ?? []
    const withIt = clauses.flatMap(({ from, text }) => {
      const at = word ? text.toLowerCase().indexOf(word.toLowerCase()) : -1
      if (at < 0 || from >= phrase.from) return []
      // "I run a bar out of an old horsebox and need a flyer"
      const next = [...text.matchAll(joint)].find(({ index }) => index > at)
      return { from, to: from + (next?.index ?? text.length) }
    })
    const names = said.search(surnames) < 0 ? [] : [...message.matchAll(surname)]
    return [
      ...withIt,
      ...valuesIn(message).filter((value) => value.kind === kind && !isHere),
      ...names.map(({ 0: name, index }) => ({ from: index, to: index + name.length })),
    ]
  })
  return [...phrases, ...elsewhere].map(({ from, to }) => ({ from, to, text: message.slice(from, to) }))
}
