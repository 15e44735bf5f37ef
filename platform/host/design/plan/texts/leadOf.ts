import { type Value, valuesIn } from '../../values/valuesIn'
import { listOf } from '../brief/briefText'
import type { Entry, Ledger } from '../brief/ledger'
import { hasKind } from '../brief/vocabulary'
import { isContact, isLeaning, isPrice, isWhen } from '../brief/wholly'
import type { Language } from '../DesignPlan'
import { birthdayIn, isOfFamily } from './birthdayIn'

/** Which of its texts a design is headed with. */

/** What everybody has to see first, though the reader may like a name better. */
const urgent =
  /^(?:(?:lost|missing|found|stolen)(?: \p{L}+)?|(?:\p{L}+ ){0,4}(?:lost|missing|stolen|vermisst|entlaufen|gefunden|gestohlen|weg))[!.]*$|\([mwfdx]\/[mwfdx]\/[mwfdx]\)/iu
/** "Name: Bryn Physio", "Wir: Laternenlader" */
const labelled = /(?:^|\n)\W*(?:name|title|headline|we|titel|überschrift|wir): ["“„«]?$/i

/** What goes with an event and says nothing of it. */
const practical = listOf(
  'tickets?, entry, admission, doors?, bookings?, contact, call, ring, phone, drop in, open, from, until',
  'karten?, eintritt, einlass, beginn, vorverkauf, anmeldung, rückmeldung, kontakt, telefon, tel, anträge, vom, ab, bis, seit',
)
const isQuoted = ({ text }: Pick<Entry, 'text'>): boolean => /^["“„«‘']/.test(text)

/** Whether a text says something to those who read nothing else. */
const canLead = ({ text }: Entry): boolean =>
  !(
    (text.search(practical) === 0 && valuesIn(text).length > 0) ||
    isOfFamily(text) ||
    isWhen(text) ||
    isPrice(text) ||
    isContact(text)
  )

const ofTitles = listOf(
  'title, headline, heading, text, says?, slogan, motto, front, inside, details, info',
  'titel, überschrift, text, satz, spruch, motto, vorne, innen, steht, stehen, angaben, daten, infos',
)
/** "The topics are: bikes, buses, trains", but not "Headline: …" */
const isListed = (brief: string, { from }: Entry): boolean => {
  const [, label] = /([^.!?\n:]*):[^.!?\n:]*$/.exec(brief.slice(0, from)) ?? []
  return label !== undefined && !hasKind(label) && label.search(ofTitles) < 0
}

/** The likeliest that says something by itself, or a title from the person's own words: whose birthday it is, and which. */
export function leadOf(brief: string, front: Ledger, language: Language): Entry | string | undefined {
  const isHeadline = ({ fate }: Entry) => fate === 'headline'
  const likely = [
    ...front.filter(({ text }) => /^\p{Lu}{5,}(?!\p{L})/u.test(text)),
    ...front.filter(({ text }) => urgent.test(text)),
    ...front.filter(({ from }) => labelled.test(brief.slice(0, from))),
    ...front.filter(isHeadline),
  ]
  const birthday = birthdayIn(brief, language).title
  return (
    likely.find((entry) => canLead(entry) && !(birthday && /^(?:birthday|geburtstag)$/i.test(entry.text))) ??
    front.find(isQuoted) ??
    (front.some(({ text }) => isOfFamily(text)) ? birthday : undefined) ??
    front.find((entry) => !isListed(brief, entry) && canLead(entry)) ??
    front.find(isHeadline)
  )
}

/** So long a headline may be taken apart, and so long it is. */
const [shortest, longest] = [20, 28]
const ofTime: readonly Value['kind'][] = ['date', 'dates', 'day', 'days', 'hours', 'time']

const ofTheirs = /(?<!\p{L})(?:my|our) $/iu
/** "Our bakery Crumb" */
const kindAndName = /^((?:\p{Ll}[\p{L}-]*) (?:\p{Ll}[\p{L}-]* )?)(\p{Lu}.*)$/u

/** A headline and what may stand below it: "“Hedgehogs” with Dr Ott", "We’re getting married | on 5 May at the mill" */
export function parted(brief: string, { text, from }: Entry): readonly [head: string, rest?: string] {
  const [, kind = '', called] = (ofTheirs.test(brief.slice(0, from)) && kindAndName.exec(text)) || []
  if (called && !kind.split(' ').some(isLeaning)) return [called, kind.trim()]
  const [, quoted, more] = /^(["“„«][^”"“»]+[”"“»]|[‘'][^’']+[’'])(?:,? (.+))?$/.exec(text) ?? []
  if (quoted) return [quoted, more]
  // "Im Rathaus wird am Montag das Wasser abgestellt", "das Wasser abgestellt"
  const [, bare] = /^(?:der|die|das) (\p{Lu}\p{L}+ \p{Ll}*ge\p{L}+(?:t|en))$/iu.exec(text) ?? []
  if (bare) return [bare]
  const [, stopped] = /(?<!\p{L})(?:wird|werden) .*?(\p{Lu}\p{L}+ \p{Ll}*ge\p{L}+(?:t|en))$/u.exec(text) ?? []
  if (stopped) return [stopped, text]
  const [, name, town] = /^\(?([^,:()]{4,}(?:\(.+\))?), ([\p{Lu}\d][^,]+?)\)?$/u.exec(text) ?? []
  if (name && text.length >= shortest) return [name, town]
  if (text.length < longest) return [text]
  const [, cry, offer] = /^([^:]{6,30}): (.{20,})$/.exec(text) ?? []
  if (cry) return [cry, offer]
  const when = valuesIn(text).find(({ kind }) => ofTime.includes(kind))
  const before =
    when &&
    text
      .slice(0, when.from)
      .replace(/(?: (?:on|at|from|every|next|this|until|till?|am|um|ab|vom|bis|jeden))+ $| $/i, '')
  const isLast = when && /^(?:$|,? (?:in|im|at|auf|am|from|ab|um|bis|on|bei[m]?) )/.test(text.slice(when.to))
  return before && isLast ? [before, text.slice(before.length).trim()] : [text]
}
