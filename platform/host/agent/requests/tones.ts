/*
 * Turns words about the tones of pictures into steps on their adjustments. `tones` ties patterns
 * to a tone and a step; `toned` collects the rows that a message matches and returns an Edit that
 * runs `adjust` for them on the pictures of the scene. `isAboutTones` tells beforehand whether a
 * message holds nothing else.
 */
import { type Block, insertPart } from 'platform/engine-module/scene-form'
import { consistsOf } from '../../design/plan/brief/wholly'
import { pictureOf } from '../../design/scene/fills'
import { make } from '../../design/scene/make'
import { contentsOf, type OpenScene, pagesIn } from '../../design/scene/OpenScene'
import type { Edit } from './Edit'
import { darker, fillers, lighter, things, wherever } from './vocabulary'

/** How light, strong or warm pictures are: adjustments that the person finds in the editor. */

type Tone = 'exposure' | 'saturation' | 'contrast' | 'temperature' | 'sharpness'

/**
 * Steps are added to the present value, not set in its place. One message may match several rows:
 * “warmer, more contrast” adds 0.25 to both temperature and contrast.
 */
const tones: readonly (readonly [words: RegExp, tone: Tone, step: number])[] = [
  [wherever('black[ -]and[ -]white, b ?& ?w, monochrome', 'schwarz[ -]?wei(?:ß|ss)'), 'saturation', -1],
  [darker, 'exposure', -0.4],
  [lighter, 'exposure', 0.22],
  [wherever('less colou?rful, paler, softer, muted', 'zu bunt, blasser, weniger bunt'), 'saturation', -0.45],
  [wherever('more colou?rful, vivid, more vibrant', 'kräftiger, bunter'), 'saturation', 0.35],
  [wherever('more contrast', 'mehr kontrast, kontrastreicher'), 'contrast', 0.25],
  [wherever('warmer, less blue, too blue', 'wärmer, weniger blau, zu blau'), 'temperature', 0.25],
  [wherever('cooler, (?:less|too) (?:yellow|red)', 'kühler, (?:weniger|zu) (?:gelb|rot)'), 'temperature', -0.25],
  [wherever('sharper, crisper, too blurry', 'schärfer, zu unscharf'), 'sharpness', 0.4],
]
export const toneWords: readonly RegExp[] = tones.map(([words]) => words)

/** Whether a message wants nothing but a picture in other tones: "make it warmer and brighter". */
export const isAboutTones = (message: string): boolean =>
  toneWords.some((words) => message.search(words) >= 0) &&
  consistsOf(message, ...toneWords, wherever(things.picture), fillers)

export function toned(said: string): Edit | undefined {
  const wished = tones.filter(([words]) => said.search(words) >= 0)
  if (wished.length === 0) return undefined
  return {
    // Pages are visited along with their contents, as a page can have a picture itself. Logos keep
    // their tones.
    scene: (open) => {
      for (const block of pagesIn(open).flatMap((page) => [page, ...contentsOf(open, page)]))
        if (block.values.name !== 'Logo' && pictureOf(open, block))
          for (const [, tone, step] of wished) adjust(open, block, tone, step)
    },
  }
}

function adjust({ blocks }: OpenScene, block: Block, tone: Tone, step: number): void {
  const field = `effect/adjustments/${tone}` as const
  let effect = block.values.effects
    .flatMap((id) => blocks.get(id) ?? [])
    .find(({ type }) => type.name === 'effect/adjustments')
  // Without adjustments on the block yet, new ones are made and put first among its effects.
  if (!effect) {
    effect = make(blocks, 'effect/adjustments')
    insertPart(blocks, block, 'effects', effect, 0)
  }
  // Keeps the value between -1 and 1. Asking for darker three times from 0 gives -0.4, -0.8 and
  // then -1 rather than -1.2.
  blocks.write(effect, field, Math.min(1, Math.max(-1, effect.values[field] + step)))
}
