import type { Language, Translated } from '../../design/plan/DesignPlan'
import type { Shown } from '../requests/Edit'
import { askedWith, bare, partedAt } from '../requests/grammar'
import { isNameOfThing, textsMeant } from '../requests/meant'
import { inOrder } from '../requests/phrasings'
import { fillers, joints, ornaments, places, things, vague, verbs, wherever } from '../requests/vocabulary'
import { speechIn } from './speech'

/** What would work instead, for each kind of request that the agent can’t carry out. {title} is what the design says first. */

type Advice = Translated<string>

const wording: Advice = {
  en: 'Only you can tell the words; say, for example: change {title} to “…”.',
  de: 'Die Worte kennst nur du; sag zum Beispiel: ändere {title} in „…“.',
}

const advices: readonly (Advice & { readonly words: RegExp })[] = [
  {
    words: wherever('(?:what|which) (?:font|typeface)s?', 'welche schrift(?:art)?'),
    en: 'The headline is set in {display}, the rest in {text}.',
    de: 'Die Überschrift steht in {display}, alles andere in {text}.',
  },
  {
    words: wherever(
      'print, send, e-?mail (?:it|this|them), forward, order, publish, upload, post it, share',
      'drucke?n?, schicke?n?, sende?n?, bestelle?n?, veröffentlich\\p{L}*, hochladen, teilen',
    ),
    en: 'I only work on the design itself. Exported from the editor, it can be printed or sent.',
    de: 'Ich arbeite nur am Design selbst. Aus dem Editor exportiert, lässt es sich drucken oder verschicken.',
  },
  {
    words: wherever(
      'too (?:much|many) (?:text|words), less text, fewer words, (?:less|too) (?:busy|full|crowded), cluttered, translate, shorter, shorten, catchier, funnier, rewrite, rephrase, reword, formal, wording, better words, in (?:english|german|french|spanish)',
      'zu viel text, zu voll, überladen, weniger text, übersetze?n?, kürzer, kürzen, peppiger, lustiger, umschreiben, formulier\\p{L}*, förmlich\\p{L}*, auf (?:englisch|deutsch|türkisch|französisch|spanisch)',
    ),
    ...wording,
  },
  {
    words: wherever(
      'animat\\p{L}*, transitions?, scenes?, fade, subtitles',
      'anim\\p{L}*, übergäng?e?, szenen?, untertitel',
    ),
    en: 'Single scenes and animations are set by hand in the editor. I can make the film as a whole longer or shorter, for example 20 seconds.',
    de: 'Einzelne Szenen und Animationen stellst du im Editor ein. Den ganzen Film kann ich länger oder kürzer machen, zum Beispiel 20 Sekunden.',
  },
  {
    words: wherever(
      'moves?, left, right, top, bottom, up, down, middle, higher, lower, cent(?:er|re)\\p{L}*, align\\p{L}*, spac\\p{L}*, gaps?, rotate, layout, under, above, next to',
      'verschieb\\p{L}*, links, rechts, oben, unten, mitte, höher, tiefer, zentrier\\p{L}*, abst(?:and|ände), platz, dreh\\p{L}*, weiter, neben, unter, über',
    ),
    en: 'Things are moved by hand in the editor. I can bring one text before or after another, for example: move {title} below “…”.',
    de: 'Verschoben wird von Hand im Editor. Ich kann einen Text vor oder hinter einen anderen bringen, zum Beispiel: setze {title} unter „…“.',
  },
  {
    words: ornaments,
    en: 'I can’t draw this; it can be added by hand in the editor.',
    de: 'Das kann ich nicht zeichnen; im Editor lässt es sich von Hand ergänzen.',
  },
]

const pageNumber = new RegExp(`(?<!\\p{L})(?:${things.page}) (\\d+)`, 'iu')

function adviceFor(said: string, shown: Shown): Advice | undefined {
  const { length } = shown.plan.pages
  // "Make slide 12 red"
  if (Number(pageNumber.exec(said)?.[1]) > length)
    return { en: `It has only ${length} of them.`, de: `Davon gibt es nur ${length}.` }
  // "Add our phone number"
  const added = askedWith(verbs.add, said)?.replace(wherever(places), ' ').replace(fillers, ' ').trim()
  if (added && isNameOfThing(added))
    return {
      en: 'I don’t know it yet; say, for example: add “…”.',
      de: 'Das kenne ich noch nicht; sag zum Beispiel: ergänze „…“.',
    }
  const known = advices.find(({ words }) => said.search(words) >= 0)
  if (known) return known
  // "Change 8 pm to 9", where it doesn't say 8 pm
  const order = inOrder(said)
  const change = askedWith(verbs.change, order)
  const old = (change ? partedAt(change, joints.to)[0]?.[0] : askedWith(verbs.remove, order)) ?? ''
  const thing = bare(old).replace(/["“”„]/g, '')
  if (/[\p{L}\d]/u.test(thing.replace(fillers, '')) && textsMeant(old, shown).length === 0)
    return {
      en: `I don’t find ${speechIn('en').quoted(thing)} on it.`,
      de: `${speechIn('de').quoted(thing)} finde ich darauf nicht.`,
    }
  return said.search(vague) >= 0 ? wording : undefined
}

/** Why nothing came of each of these parts of a message, and what would work. */
export function declined(parts: readonly string[], shown: Shown, language: Language): readonly string[] {
  const { say, named, short } = speechIn(language)
  const { display, text } = shown.plan.typefaces
  const title = short(shown.rows[0]?.text ?? '…')
  const told = parts.map((part) => ({ part, advice: adviceFor(part, shown)?.[language] }))
  const partsThat = (isKnown: boolean) => told.flatMap(({ part, advice }) => (!advice === isKnown ? [] : part))
  const [known, unclear] = [partsThat(true), partsThat(false)]
  const advised = new Set(told.flatMap(({ advice }) => advice ?? []))
  return [
    known[0] && say(`I changed nothing for ${named(known)}.`, `Für ${named(known)} habe ich nichts geändert.`),
    ...[...advised].map((each) => each.replace('{title}', title).replace('{display}', display).replace('{text}', text)),
    unclear[0] &&
      say(
        `I didn’t understand ${named(unclear)}, so nothing changed for it. I can change words, colours, sizes, typefaces, pictures and pages, for example: make ${title} bigger, or add “…”.`,
        `${named(unclear)} habe ich nicht verstanden, also ist dafür alles wie zuvor. Ändern kann ich Worte, Farben, Größen, Schriften, Bilder und Seiten, zum Beispiel: ${title} größer, oder ergänze „…“.`,
      ),
  ].filter((said) => said !== undefined)
}
