import type { Image, Path } from 'canvaskit-wasm'
import type { Gradient, Letters } from '../../drawing'
import type { Matrix } from '../../geometry'
import type { Clip, Drawing, Layer, Step } from './steps'

/** What other programs can be told of a page. From back to front, each lies on those before it. */
export type Item = Shape | Writing | Photo | Group | Drawn

interface Laid {
  readonly clips: readonly Clip[]
  readonly opacity: number
  /** How it mixes with what is beneath, as PDF calls it. */
  readonly blend: string
}

/** An outline that is filled, or a line along it. */
export interface Shape extends Laid {
  readonly type: 'shape'
  readonly path: Path
  readonly map: Matrix
  readonly look: Look
  readonly stroke?: Stroke
}

/** Letters that can be found and copied. Without a look they are there for that alone. */
export interface Writing extends Laid {
  readonly type: 'writing'
  readonly letters: Letters
  readonly map: Matrix
  readonly look?: Look
}

export interface Photo extends Laid {
  readonly type: 'photo'
  readonly image: Image
  /** From its pixels. */
  readonly map: Matrix
  /** The address of its file. */
  readonly file?: string | undefined
}

/** Mixed as a whole. */
export interface Group extends Laid {
  readonly type: 'group'
  readonly items: readonly Item[]
}

/** What can't be told, and has to be drawn. */
export interface Drawn extends Laid {
  readonly type: 'drawn'
  readonly step: Step
  /** It may show inks that colours name, which pictures know nothing of. */
  readonly hasInks: boolean
  /** Those within, which can be found all the same. */
  readonly writings: readonly Writing[]
  /** All that lies below it, where it can't be drawn without that. */
  readonly beneath?: readonly Step[]
}

export type Look =
  | { readonly type: 'color'; readonly color: Float32Array }
  | { readonly type: 'gradient'; readonly gradient: Gradient; readonly map: Matrix }

export interface Stroke {
  readonly width: number
  /** As PDF counts them, which the drawing library does, too. */
  readonly cap: number
  readonly join: number
  readonly miter: number
  readonly dashes: readonly number[]
  readonly offset: number
}

/** What most items have in common. */
export const plain = { clips: [], opacity: 1, blend: 'Normal' } as const

export const clipped = (item: Item, clip: Clip): Item => ({ ...item, clips: [...item.clips, clip] })

/** What can't be told. Its clips are, so that edges stay sharp. */
export const drawn = (step: Drawing | Layer, hasInks = true): Drawn => ({
  ...plain,
  type: 'drawn',
  hasInks,
  step: { ...step, clips: [] },
  clips: step.clips,
  writings: step.type === 'layer' ? wordsIn(step) : [],
})

const wordsIn = ({ steps }: Layer): readonly Writing[] =>
  steps.flatMap((step) => {
    if (step.type === 'layer') return wordsIn(step)
    return step.type === 'words' ? { ...plain, ...step, type: 'writing' as const } : []
  })
