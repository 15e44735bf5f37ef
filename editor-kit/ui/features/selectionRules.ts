import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { fillOf } from 'editor-kit/ui/design-rules'

/** What decides about a feature while nobody has set another rule. */
export type DesignRule = boolean | ((engine: TrelvoEngine) => boolean)
/** Rules with the features that they decide about, whose ids go without the kit's namespace. */
export type FeatureRules = readonly (readonly [rule: DesignRule, ...features: string[]])[]

type BlockTest = (engine: TrelvoEngine, id: BlockId) => boolean

const passes = (engine: TrelvoEngine, id: BlockId | undefined, tests: readonly BlockTest[]): boolean =>
  id !== undefined && tests.every((test) => test(engine, id))

/** Exactly one block is selected, and it passes. */
export const single =
  (...tests: BlockTest[]) =>
  (engine: TrelvoEngine): boolean => {
    const selected = engine.block.findAllSelected()
    return selected.length === 1 && passes(engine, selected[0], tests)
  }

/** Something is selected, of which the first block passes. */
export const first =
  (...tests: BlockTest[]) =>
  (engine: TrelvoEngine): boolean =>
    passes(engine, engine.block.findAllSelected()[0], tests)

export const atLeastTwo = ({ block }: TrelvoEngine): boolean => block.findAllSelected().length >= 2

/** With the kit's names of types, as in `is('page')`. */
export const is =
  (...types: string[]): BlockTest =>
  ({ block }, id) =>
    types.some((type) => block.getType(id) === `//zv.zelvan.ozm/${type}`)

export const not =
  (test: BlockTest): BlockTest =>
  (engine, id) =>
    !test(engine, id)

export const either =
  (...tests: BlockTest[]): BlockTest =>
  (engine, id) =>
    tests.some((test) => test(engine, id))

type Ability =
  | 'Blur'
  | 'BlendMode'
  | 'Crop'
  | 'DropShadow'
  | 'Effects'
  | 'Fill'
  | 'Opacity'
  | 'PlaceholderBehavior'
  | 'PlaybackControl'
  | 'Shape'
  | 'Stroke'

export const supports =
  (ability: Ability): BlockTest =>
  ({ block }, id) =>
    block[`supports${ability}`](id)

export const isSticker: BlockTest = ({ block }, id) => ['sticker', 'animatedSticker'].includes(block.getKind(id))

/** The block has a fill, and that passes. */
export const fill =
  (...tests: BlockTest[]): BlockTest =>
  (engine, id) => {
    const found = fillOf(engine, id)
    return found !== undefined && passes(engine, found, tests)
  }

/** The block has a shape of one of these types. */
export const shape =
  (...types: string[]): BlockTest =>
  (engine, id) => {
    const { block } = engine
    if (!block.supportsShape(id)) return false
    const shapeId = block.getShape(id)
    return block.isValid(shapeId) && types.some((type) => is(`shape/${type}`)(engine, shapeId))
  }

export const hasMediaFill = fill(is('fill/image', 'fill/video'))
