/*
 * Reads wishes for lighter, warmer or otherwise toned pictures and writes them as adjustments on
 * the picture blocks. Each clause is matched against the table of changes, then against words for
 * pictures. Where none are named, `nameless` decides whether pictures can be meant at all. The
 * edit collects the pictures on the pages meant and hands each to `adjust`, which adds the step to
 * the value already there.
 */
import { setupFacts } from 'configurations'
import { type Block, insertPart } from 'platform/engine-module/scene-form'
import { anyOf, briefText } from '../../design/plan/brief/briefText'
import type { DesignPlan, Translated } from '../../design/plan/DesignPlan'
import { pictureOf } from '../../design/scene/fills'
import { make } from '../../design/scene/make'
import { contentsOf, type OpenScene, pagesIn } from '../../design/scene/OpenScene'
import { subjectOf } from './subjectOf'
import { clausesOf, isMeant, type Reader, type Wish } from './Wish'

/** Wishes about how light, strong or warm a picture is. They are adjustments that the person finds in the editor. */

type Tone = 'exposure' | 'saturation' | 'contrast' | 'temperature' | 'sharpness'

interface Change {
  readonly words: RegExp
  readonly tone: Tone
  /**
   * Added to the present value, not set in its place, so asking twice goes further. The sign gives
   * the direction.
   */
  readonly step: number
  readonly en: string
  readonly de: string
}

/**
 * The first entry whose words match a clause is taken, so the order counts and one clause gives
 * one change at most.
 */
const changes: readonly Change[] = (
  [
    [
      'black[ -]and[ -]white|b ?& ?w|monochrome|schwarz[ -]?wei(?:ß|ss)',
      'saturation',
      -1,
      'black and white',
      'schwarz-weiß',
    ],
    ['darker|too (?:bright|light|pale)|dunkler|zu hell', 'exposure', -0.4, 'darker', 'dunkler'],
    ['lighter|brighter|(?:too|so) dark|heller|(?:zu|so) dunkel', 'exposure', 0.22, 'lighter', 'heller'],
    ['less colou?rful|paler|softer|muted|zu bunt|blasser|weniger bunt', 'saturation', -0.45, 'paler', 'blasser'],
    ['more colou?rful|vivid|more vibrant|kräftiger|bunter', 'saturation', 0.35, 'more colourful', 'kräftiger'],
    [
      '(?:more|higher) contrast|punchier|mehr kontrast|kontrastreicher',
      'contrast',
      0.25,
      'richer in contrast',
      'kontrastreicher',
    ],
    ['warmer|wärmer', 'temperature', 0.25, 'warmer', 'wärmer'],
    ['cooler|colder|kühler|kälter', 'temperature', -0.25, 'cooler', 'kühler'],
    ['sharper|schärfer', 'sharpness', 0.5, 'sharper', 'schärfer'],
  ] as const
).map(([words, tone, step, en, de]) => ({ words: anyOf(words), tone, step, en, de }))

const pictures = anyOf('pictures?|images?|photos?|illustrations?|bild(?:er)?|fotos?')

/** Nothing else can have more of them. */
const ofPictures: readonly Tone[] = ['contrast', 'sharpness']
/**
 * Someone who asks for “a different, warmer photo” wants another picture, so no tone is changed.
 */
const anotherOne = anyOf('an?other|different|new|andere[ns]?|neue[ns]?')

export const tones: Reader = ({ asked, plan }) =>
  clausesOf(asked).flatMap(({ from, text: clause }): Wish[] => {
    const change = changes.find(({ words }) => words.test(clause))
    const named = pictures.exec(clause)?.[0]
    // The word that was typed serves both languages, since the replies repeat what the person
    // called it.
    const words = named ? { en: named, de: named } : nameless(change, plan)
    if (!words || !change || anotherOne.test(clause)) return []
    const [en, de] = [subjectOf(words.en).en, subjectOf(words.de).de]
    return [
      {
        from,
        to: from + clause.length,
        edit: (open) => {
          const pages = pagesIn(open)
          // A page is looked at along with its contents, because it can have a picture of its own
          // behind everything. The logo is left out, so that it keeps its colours.
          const meant = pages
            .filter((_, index) => isMeant(clause, index, pages.length))
            .flatMap((page) => [page, ...contentsOf(open, page)])
            .filter((block) => block.values.name !== 'Logo' && pictureOf(open, block))
          for (const block of meant) adjust(open, block, change)
          // Success means that a picture was found, even if its value was at the limit already.
          return meant.length > 0
        },
        done: { en: `${en} ${change.en} now.`, de: `${de} jetzt ${change.de}.` },
        failed: { en: 'I found no picture on it.', de: 'Ich habe kein Bild darauf gefunden.' },
      },
    ]
  })

/** Whether a message wants nothing but a picture in other tones: "make it warmer and brighter". */
export const isAboutTones = (message: string): boolean =>
  clausesOf(briefText(message)).every(({ text }) => text.length < 60 && changes.some(({ words }) => words.test(text)))

/** What is meant where nothing is named. */
function nameless(change: Change | undefined, { setup }: DesignPlan): Translated<string> | undefined {
  // In a photo design every tone can only mean the photo. Elsewhere “make it warmer” or “darker”
  // might be about colours, so without a named picture only contrast and sharpness are taken, as
  // “pictures”.
  if (setupFacts[setup].kind === 'photo') return { en: 'photo', de: 'Foto' }
  return change && ofPictures.includes(change.tone) ? { en: 'pictures', de: 'Bilder' } : undefined
}

function adjust({ blocks }: OpenScene, block: Block, { tone, step }: Change): void {
  const field = `effect/adjustments/${tone}` as const
  // `effects` holds ids, so each is looked up, and one without a block is passed over.
  let effect = block.values.effects
    .map((id) => blocks.get(id))
    .find((part): part is Block => part?.type.name === 'effect/adjustments')
  // An adjustments effect that is there already is used again, so its other tones stay and a
  // second wish doesn't stack another effect on top.
  if (!effect) {
    effect = make(blocks, 'effect/adjustments')
    insertPart(blocks, block, 'effects', effect, 0)
  }
  // Kept between -1 and 1. “Darker” three times on an exposure of 0 gives -0.4, -0.8 and then -1
  // instead of -1.2. “Black and white” takes a saturation of 0 to -1 in one step.
  blocks.write(effect, field, Math.min(1, Math.max(-1, effect.values[field] + step)))
}
