import type { Subject } from '../brief/subjectIn'
import type { Language, Translated } from '../DesignPlan'

export const greetings: readonly (readonly [words: RegExp, said: Translated<string>])[] = [
  [/birthday|geburtstag/i, { en: 'Happy birthday', de: 'Alles Gute' }],
  [/thank|danke/i, { en: 'Thank you', de: 'Danke' }],
  [/christmas|weihnacht/i, { en: 'Merry Christmas', de: 'Frohe Weihnachten' }],
  [/new year|neujahr|neues jahr/i, { en: 'Happy new year', de: 'Frohes neues Jahr' }],
  [/wedding|hochzeit|congrat|glückw/i, { en: 'Congratulations', de: 'Herzlichen Glückwunsch' }],
  [/(?<!\p{L})sorry|entschuldig/iu, { en: 'I’m sorry', de: 'Es tut mir leid' }],
  [/get well|gute besserung/i, { en: 'Get well soon', de: 'Gute Besserung' }],
]

/** A card says what such cards say. */
export function greetingIn(brief: string, jobId: string, language: Language): Subject | undefined {
  const isCard = ['card-portrait', 'postcard-landscape'].includes(jobId)
  if (!isCard && !/(?<!\p{L})(?:greetings?|grüße|happy (?:new year|birthday)|merry christmas)(?!\p{L})/iu.test(brief))
    return undefined
  if (/save the date|invit|einladung|^(?!.*(?:thank|danke)).*(?:our|unsere) (?:wedding|hochzeit)/i.test(brief))
    return undefined
  const greeting = greetings.find(([words]) => words.test(brief))
  // German things have capitals, too: "für die Hebamme".
  const [, who] =
    /(?<!\p{L})(?:for (?:\p{Ll}+ ){0,3}|für )(\p{Lu}\p{L}+(?: \p{Lu}\p{L}+)?)(?= ?(?:[.,!;\n]|$)| who| turn)/u.exec(
      brief,
    ) ?? []
  const line = who && (language === 'de' ? `Für ${who}` : `For ${who}`)
  return greeting && { name: greeting[1][language], line }
}
