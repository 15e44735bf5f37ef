import type { Language, Translated } from '../../design/plan/DesignPlan'
import { places } from '../requests/add'
import type { Shown } from '../requests/Edit'
import { askedWith, bare, partedAt } from '../requests/grammar'
import { isNameOfThing, textsMeant } from '../requests/meant'
import { inOrder } from '../requests/phrasings'
import { fillers, joints, ornaments, things, vague, verbs, wherever } from '../requests/vocabulary'
import { speechIn } from './speech'

/** What would work instead, for each kind of request that the agent can’t carry out. */

type Advice = (said: string, shown: Shown) => Translated<string> | undefined

/** What a text of this design could be asked to become. */
const example = ({ rows }: Shown, language: Language): string => speechIn(language).short(rows[0]?.text ?? '…')

const about =
  (words: RegExp, advise: (shown: Shown) => Translated<string>): Advice =>
  (said, shown) =>
    said.search(words) >= 0 ? advise(shown) : undefined

/** "Change 8 pm to 9", where it doesn't say 8 pm */
const notThere: Advice = (said, shown) => {
  const order = inOrder(said)
  const change = askedWith(verbs.change, order)
  const old = change ? partedAt(change, joints.to)[0]?.[0] : askedWith(verbs.remove, order)
  const thing = bare(old ?? '').replace(/["“”„]/g, '')
  if (!/[\p{L}\d]/u.test(thing.replace(fillers, '')) || textsMeant(old ?? '', shown).length > 0) return undefined
  return {
    en: `I don’t find ${speechIn('en').quoted(thing)} on it.`,
    de: `${speechIn('de').quoted(thing)} finde ich darauf nicht.`,
  }
}

/** "Add our phone number" */
const unknown: Advice = (said) => {
  const thing = askedWith(verbs.add, said)?.replace(places, ' ').replace(fillers, ' ').trim()
  return thing && isNameOfThing(thing)
    ? {
        en: 'I don’t know it yet; say, for example: add “…”.',
        de: 'Das kenne ich noch nicht; sag zum Beispiel: ergänze „…“.',
      }
    : undefined
}

const wording = (shown: Shown): Translated<string> => ({
  en: `Only you can tell the words; say, for example: change ${example(shown, 'en')} to “…”.`,
  de: `Die Worte kennst nur du; sag zum Beispiel: ändere ${example(shown, 'de')} in „…“.`,
})

/** "Make slide 12 red" */
const noSuchPage: Advice = (said, { plan: { pages } }) => {
  const [, number] = new RegExp(`(?<!\\p{L})(?:${things.page}) (\\d+)`, 'iu').exec(said) ?? []
  return Number(number) > pages.length
    ? { en: `It has only ${pages.length} of them.`, de: `Davon gibt es nur ${pages.length}.` }
    : undefined
}

const advices: readonly Advice[] = [
  noSuchPage,
  about(wherever('(?:what|which) (?:font|typeface)', 'welche schrift(?:art)?'), ({ plan: { typefaces } }) => ({
    en: `The headline is set in ${typefaces.display}, the rest in ${typefaces.text}.`,
    de: `Die Überschrift steht in ${typefaces.display}, alles andere in ${typefaces.text}.`,
  })),
  about(
    wherever(
      'print, send, e-?mail (?:it|this|them), forward, order, publish, upload, post it, share',
      'drucke?n?, schicke?n?, sende?n?, bestelle?n?, veröffentlich\\p{L}*, hochladen, teilen',
    ),
    () => ({
      en: 'I only work on the design itself. Exported from the editor, it can be printed or sent.',
      de: 'Ich arbeite nur am Design selbst. Aus dem Editor exportiert, lässt es sich drucken oder verschicken.',
    }),
  ),
  unknown,
  about(
    wherever(
      'too (?:much|many) (?:text|words), less text, fewer words, (?:less|too) (?:busy|full|crowded), cluttered, translate, shorter, shorten, catchier, funnier, rewrite, rephrase, reword, formal, wording, better words, in (?:english|german|french|spanish)',
      'zu viel text, zu voll, überladen, weniger text, übersetze?n?, kürzer, kürzen, peppiger, lustiger, umschreiben, formulier\\p{L}*, förmlich\\p{L}*, auf (?:englisch|deutsch|türkisch|französisch|spanisch)',
    ),
    wording,
  ),
  about(
    wherever('animat\\p{L}*, transitions?, scenes?, fade, subtitles', 'anim\\p{L}*, übergäng?e?, szenen?, untertitel'),
    () => ({
      en: 'Single scenes and animations are set by hand in the editor. I can make the film as a whole longer or shorter, for example 20 seconds.',
      de: 'Einzelne Szenen und Animationen stellst du im Editor ein. Den ganzen Film kann ich länger oder kürzer machen, zum Beispiel 20 Sekunden.',
    }),
  ),
  about(
    wherever(
      'moves?, left, right, top, bottom, up, down, middle, higher, lower, cent(?:er|re)\\p{L}*, align\\p{L}*, spac\\p{L}*, gaps?, rotate, layout, under, above, next to',
      'verschieb\\p{L}*, links, rechts, oben, unten, mitte, höher, tiefer, zentrier\\p{L}*, abst(?:and|ände), platz, dreh\\p{L}*, weiter, neben, unter, über',
    ),
    (shown) => ({
      en: `Things are moved by hand in the editor. I can bring one text before or after another, for example: move ${example(shown, 'en')} below “…”.`,
      de: `Verschoben wird von Hand im Editor. Ich kann einen Text vor oder hinter einen anderen bringen, zum Beispiel: setze ${example(shown, 'de')} unter „…“.`,
    }),
  ),
  about(ornaments, () => ({
    en: 'I can’t draw this; it can be added by hand in the editor.',
    de: 'Das kann ich nicht zeichnen; im Editor lässt es sich von Hand ergänzen.',
  })),
  notThere,
  about(vague, wording),
]

/** Why nothing came of each of these parts of a message, and what would work. */
export function declined(parts: readonly string[], shown: Shown, language: Language): readonly string[] {
  const { say, named } = speechIn(language)
  const told = parts.map((part) => ({ part, advice: advices.map((advise) => advise(part, shown)).find(Boolean) }))
  const [known, unclear] = [true, false].map((is) => told.flatMap(({ part, advice }) => (!advice === is ? [] : part)))
  const text = example(shown, language)
  return [
    ...(known?.[0]
      ? [say(`I changed nothing for ${named(known)}.`, `Für ${named(known)} habe ich nichts geändert.`)]
      : []),
    ...new Set(told.flatMap(({ advice }) => advice?.[language] ?? [])),
    ...(unclear?.[0]
      ? [
          say(
            `I didn’t understand ${named(unclear)}, so nothing changed for it. I can change words, colours, sizes, typefaces, pictures and pages, for example: make ${text} bigger, or add “…”.`,
            `${named(unclear)} habe ich nicht verstanden, also ist dafür alles wie zuvor. Ändern kann ich Worte, Farben, Größen, Schriften, Bilder und Seiten, zum Beispiel: ${text} größer, oder ergänze „…“.`,
          ),
        ]
      : []),
  ]
}
