import { type Kind, valuesIn } from '../../../values/valuesIn'
import { listOf } from '../briefText'
import { anyKind, formats, hasKind, kinds, refused, says, sides, tastes, titledKinds } from '../vocabulary'
import { isSpoken, isWhen } from '../wholly'
import type { Phrase } from './wordsOf'

/** Some words between two stops, or after a colon. */
export interface Clause extends Phrase {
  /** A colon announces it, or it has a quotation. */
  readonly isMarked: boolean
  /** The reader may as well have read it the other way round. */
  readonly isOpen: boolean
  readonly isCried: boolean
  /** It was read as a wish for the form, but hardly. */
  readonly isOffered: boolean
  /** Something of it would be printed, though it's no line that was written for that. */
  readonly isPrinted: boolean
}

/** Nobody tells them by the way; "on Monday" is plain in "Quiz on Monday", but not in "Heidi is back on Monday". */
const plainValues: readonly Kind[] = ['price', 'mail', 'web', 'handle', 'phone', 'address']

/** Who tells of themselves, or of what was, speaks to whoever designs, unless they speak to the readers. */
const ofThemselves = listOf(
  "i, i[’'](?:m|ve|d|ll), my, me, mine, was, were, had, last (?:time|year|month|week)",
  'ich, mir, mich, meine?[mnrs]?, war(?:en)?, hatten?, letzte[ns]? (?:mal|jahr|woche|monat)',
)
const toReaders = listOf(
  'you, your, yours',
  'euch, ihr (?:braucht|müsst|könnt|dürft), eure?[mnrs]?, dich, dir, deine?[mnrs]?',
)

/** "The advice is free, that must be on it" */
const demands =
  /^(?:das|that|this|it) (?:muss|soll|must|should|has to|needs to) .*(?:rein|drauf|hin|on (?:it|there)|big)$/i
/**
 * What a clause is for, where its words tell it better than the reader: that somebody dislikes something, cries something out, or
 * tells of themselves. Where they don't and the reader isn't sure, only the person knows.
 */
export function meaningOf({ text, isMarked, isOpen, isCried, isOffered, isPrinted }: Clause) {
  if (isMarked) return undefined
  // "Hedges, lawns, patios"
  if (isOffered && !says(text, ...kinds, ...formats, ...sides, refused, tastes) && !isSpoken(text)) return 'offered'
  if (text.search(tastes) >= 0) return 'taste'
  if (demands.test(text)) return 'demanded'
  const words = text.split(' ').length
  const isPlain =
    words < 3 ||
    [hasKind, isWhen].some((is) => is(text)) ||
    valuesIn(text).some(({ kind }) => plainValues.includes(kind) || (kind !== 'number' && words < 5 && !isSpoken(text)))
  if (isPrinted && !isOpen && words > 3 && isHeldBack(text) && isSpoken(text) && !hasKind(text)) return 'unsure'
  if (!isOpen || isPlain) return undefined
  // "We’re getting married!" is for everybody.
  if (isCried && words < 7 && isSpoken(text)) return 'cried'
  return isOfThemselves(text) ? 'theirs' : 'unsure'
}

/**
 * Whoever tells a secret says in countless ways that it is one, but hardly ever without such words: "is still under wraps", "das bleibt
 * unter uns", "hängen wir nicht an die große Glocke".
 */
const heldBack = listOf(
  "yet, no idea, (?:is|are) still, \\p{L}+[’'](?:s|re) still, please keep, keep (?:it|this|that), (?:it|this|that) stays",
  "(?:it|this|that)(?:[’']s| is)(?:n[’']t| not)",
  'noch (?:nicht|nichts|niemand|keine?r?), keine ahnung, bleibt? bitte, (?:es|das) bleibt, (?:wir|ich) (?:nicht|nichts|nie), erst (?:\\p{L}+ )?bekannt',
)
export const isHeldBack = (text: string): boolean => text.search(heldBack) >= 0
/** "Somebody ate my lasagne on Monday" */
export const isOfThemselves = (text: string): boolean => text.search(ofThemselves) >= 0 && text.search(toReaders) < 0

/** Of what is secret one may tell the month. */
const hasPlainValue = (text: string): boolean => valuesIn(text).some(({ kind }) => kind !== 'month')
/** "You don’t need a partner" is for those who read it. */
export const isOpenly = (text: string): boolean => hasPlainValue(text) || text.search(toReaders) >= 0

const pointsBack =
  /^(?:but|aber) (?!please|bitte)|^(?:[Pp]s+t|[Ss]h+|[Hh]ush)(?!\p{L})|^(?:and )?(?:that|this)(?!\p{L})(?=.* .* )|(?<!\p{L})(?:it|that|this)(?= (?:to|under|in|between|quiet|off|out|secret)(?!\p{L})|$)|(?<!\p{L})(?:das|davon)(?!\p{L}| \p{Lu})/u
/** Whether somebody has told a thing and speaks of it then: "The chef is leaving, keep that under your hat" */
export const isAbout = ({ text }: Clause, before: Clause): boolean =>
  (pointsBack.test(text) || (isHeldBack(text) && /^dass /i.test(before.text))) &&
  before.isPrinted &&
  !hasKind(before.text) &&
  ![text, before.text].some(hasPlainValue)

/** What plainly speaks to whoever designs, wherever it stands. */
const toDesigner: readonly RegExp[] = [
  // "Ein Fotobuch zum ersten Jahr von Jonte"
  new RegExp(
    `^(?:an? |eine?n? )?(?!${titledKinds.source})(?:${anyKind.source})(?: (?:for|about|on|für|über)(?!\\p{L}))?`,
    'giu',
  ),
  // "I'm Jess and I run Cloud Nine": who writes isn't what it is about.
  /(?<=(?:I['’]m|I am|[Mm]y name is|[Tt]his is|[Ii]ch heiße|[Mm]ein Name ist|[Hh]ier ist) )\p{Lu}\p{L}+(?= (?:and I (?:run|own|have|work|manage|organise|lead|sell|teach)|from|here|und (?:ich )?(?:habe|führe|leite|betreibe|arbeite|organisiere|verkaufe)|vo[nm])(?!\p{L}))/gu,
  // "I'm from the PTA", "Ich bin vom Elternbeirat"
  /(?<=(?:I['’]m|I am|[Ii]ch bin) )(?:from|with|vo[nm])(?: the| der)? [\p{L}-]+/gu,
  // "It’s too cheap, but I want to see first how many come"
  /(?<=(?<!\p{L})(?:but|so|aber) )(?:I|ich) (?:want|think|hope|will|möchte|hoffe)(?!\p{L})[^,.;!?\n]*/giu,
  // "With all dates of our concerts"
  /(?<!\p{L})(?:with all|mit allen) (?:the |our |den |unseren )?(?:dates|times|prices|details|terminen|zeiten|preisen|infos)(?: (?:of|for|from)(?: (?:the|our))?| (?:unserer|der|für|von))?(?!\p{L})/giu,
  // "Needs to be ready by Friday", "LOST CAT please help fast", "pls check my spelling"
  /(?:(?:has|have|needs?|must) (?:to )?be (?:ready|done|finished)|muss [^.,;!?\n]*fertig (?:sein|werden))[^.,;!?\n]*/giu,
  /(?<=\p{L} )(?:please|pls|bitte) (?:help|hilf|helft)(?: me| mir| fast| schnell)*(?=[.!?\n]|$)/giu,
  /(?<!\p{L})(?:please|pls|bitte) (?:check|correct|prüf\p{L}*|korrigier\p{L}*) (?:my|meine)(?!\p{L})[^.,;!?\n]*/giu,
  // "Hallo Herr Wirth,"
  /(?<=^|[^:]\n)(?:> )?(?:hi|hello|hey|dear|hallo|moin|liebe[rs]?|guten (?:tag|morgen|abend))(?: (?:herr|frau|mr|mrs|ms|dr)\.?)?(?: \p{L}+)?(?=[,\n])/giu,
  // "Best, Gillian"
  /(?<=^|\s)(?:(?:best|cheers|kind regards),|vg|mfg|viele grüße) \p{L}+(?=\W*(?:\n|$))/giu,
  // "That's roughly what it should say"
  /(?:-- )?(?:so (?:ungefähr|etwa|in etwa) (?:soll|könnte)|(?:or )?something (?:like that|along those lines)|oder so ähnlich)[^.,;!?\n]*/giu,
]
/** What plainly is for the page in the middle of an order: "We (Hull Youth Council) want …", "story for tonight: …" */
const toReader: readonly RegExp[] = [
  /(?<=^(?:we|wir) \()[^()]+(?=\))/giu,
  /(?<=(?:story|post|sign|notice|aushang|schild) (?:for|für) )(?:tonight|today|tomorrow|heute(?: abend)?|morgen)(?![\p{L}’'])/giu,
]
const spansOf = (patterns: readonly RegExp[]) => (brief: string) =>
  patterns.flatMap((words) =>
    [...brief.matchAll(words)].map(({ 0: said, index }) => ({ from: index, to: index + said.length })),
  )
export const [saidToDesigner, saidToReader] = [spansOf(toDesigner), spansOf(toReader)]

const ofTitles = listOf(
  'title, headline, heading, text, says?, slogan, motto, front, inside, details, info',
  'titel, überschrift, text, satz, spruch, motto, vorne, innen, steht, stehen, angaben, daten, infos',
)
/** Whether what stands before a colon announces a list, and no headline: "The topics are", but not "Poster" or "Headline". */
export const announcesList = (label: string): boolean => !hasKind(label) && label.search(ofTitles) < 0

const ofValues = listOf(
  'here, then, details, info, chapters?, contents, subtitle, tips, points, reasons, steps, names?, who, where, when, what, phone, address, mail, author, source, sender, topics?, theme, captions?, slides?, pages?, screens?, order, caption, lines?, body, note, ps, subject, wanted',
  'hier, anbei, kapitel, untertitel, dann, daten, angaben, tipps, punkte, gründe, schritte, thema, name, wer, wo, wann, was, telefon, adresse, autor, quelle, absender, themen, seiten?, folien?, zeilen?, bild(?:er)?, top, hinweis, wichtig, betreff, intern, taufspruch, inhalt',
)
/** Whether it stands above its list: "Yes: tea, eggs. No: bags", but not "Where" or "Captions". */
export const headsList = (label: string): boolean =>
  announcesList(label) && label.search(ofValues) < 0 && !isSpoken(label)
